const http = require('node:http')

const { getDefaultConfig } = require('expo/metro-config')

const config = getDefaultConfig(__dirname)

// Pictures are components: `import Success from '@assets/illustrations/success.svg'`.
config.transformer.babelTransformerPath = require.resolve('react-native-svg-transformer/expo')
config.resolver.assetExts = config.resolver.assetExts.filter((ext) => ext !== 'svg')
config.resolver.sourceExts = [...config.resolver.sourceExts, 'svg']

// With hot reload the preview finds its back end on its own origin too, as in the built preview.
const sandboxPort = process.env.SANDBOX_PORT
if (sandboxPort) {
  config.server.enhanceMiddleware = (metro) => (request, response, next) => {
    if (request.url === '/phone') request.url = '/phone.html'
    if (!/^\/(api|sandbox)\//.test(request.url)) return metro(request, response, next)
    const { method, headers, url: path } = request
    const forwarded = http.request({ port: sandboxPort, method, headers, path }, (answer) => {
      response.writeHead(answer.statusCode, answer.headers)
      answer.pipe(response)
    })
    forwarded.on('error', () => response.writeHead(502).end())
    request.pipe(forwarded)
  }
}

module.exports = config
