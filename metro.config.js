const http = require('node:http')

const { getSentryExpoConfig } = require('@sentry/react-native/metro')
const { getDefaultConfig } = require('expo/metro-config')

// The preview reports no errors. Its id would be told by a stack trace at the head of the script, for which a
// browser reads the whole script a second time.
const unlessPreview = (plugin) => (bundle) =>
  bundle.graph.transformOptions.platform === 'web' ? bundle.premodules : plugin(bundle)

// Expo's configuration, with the ids that match error reports to source maps and without what only web sites use.
const config = getSentryExpoConfig(__dirname, {
  includeWebReplay: false,
  includeWebFeedback: false,
  injectReleaseForWeb: false,
  getDefaultConfig: (root, { unstable_beforeAssetSerializationPlugins: plugins, ...options }) =>
    getDefaultConfig(root, {
      ...options,
      unstable_beforeAssetSerializationPlugins: plugins.map(unlessPreview),
    }),
})

// A module runs when it is first used, so that the launch does not grow with the app.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
})

// A letter outside Latin-1 doubles the room that a browser needs for the script. Some authors' names have one.
config.transformer.minifierConfig.output.comments = false

// Sentry probes for a private file of the router, which is gone. It follows the screens all the same: the root
// layout hands it the router's navigation container.
const { resolveRequest } = config.resolver
config.resolver.resolveRequest = (context, name, platform) =>
  name === 'expo-router/build/global-state/router-store'
    ? { type: 'empty' }
    : resolveRequest(context, name, platform)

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
