import { isAvailableAsync, shareAsync } from 'expo-sharing'
import ShareSheet from 'react-native-share'

export interface Share {
  /** Completes when the sheet has closed. Android does not tell whether anything was shared. */
  text(message: string): Promise<void>
  canShareFile(): Promise<boolean>
  file(uri: string, options: { mimeType: string; title: string; type: string }): Promise<void>
  /** Offers the file to the apps that can keep it; a cancel is no failure. */
  fileDialog(uri: string, options: { mimeType: string; name: string }): Promise<void>
}

export const share: Share = {
  async text(message) {
    await ShareSheet.open({ message, failOnCancel: false })
  },
  canShareFile: isAvailableAsync,
  file: (uri, { mimeType, title, type }) => shareAsync(uri, { mimeType, dialogTitle: title, UTI: type }),
  async fileDialog(uri, { mimeType, name }) {
    await ShareSheet.open({ url: uri, type: mimeType, filename: name, failOnCancel: false })
  },
}
