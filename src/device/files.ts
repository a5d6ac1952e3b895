import { Directory, File, Paths } from 'expo-file-system'

/** Addresses of directories end with "/". */
export interface Files {
  cacheDirectory: string | null
  documentDirectory: string | null
  /** Also makes those above it. */
  makeDirectory(uri: string): Promise<void>
  /** The names of what lies in a directory. */
  list(uri: string): Promise<string[]>
  writeText(uri: string, text: string): Promise<void>
  /** A file or a directory with all it holds; nothing happens when it is gone already. */
  remove(uri: string): Promise<void>
}

export const files: Files = {
  cacheDirectory: Paths.cache.uri,
  documentDirectory: Paths.document.uri,
  makeDirectory: async (uri) => new Directory(uri).create({ intermediates: true, idempotent: true }),
  list: async (uri) => new Directory(uri).list().map(({ name }) => name),
  writeText: async (uri, text) => new File(uri).write(text),
  async remove(uri) {
    const { exists, isDirectory } = Paths.info(uri)
    if (exists) (isDirectory ? new Directory(uri) : new File(uri)).delete()
  },
}
