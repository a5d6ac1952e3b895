// The package's core. Its other modules add themselves to it, so that a bundle holds only those it imports.
declare module 'node-forge/lib/forge' {
  import forge from 'node-forge'
  export default forge
}
declare module 'node-forge/lib/aes'
declare module 'node-forge/lib/pem'
declare module 'node-forge/lib/rsa'
