import { mkdir, writeFile } from 'node:fs/promises'
import { dirname, join } from 'node:path'

import { AndroidConfig, withFinalizedMod } from 'expo/config-plugins'
import type { ConfigPlugin } from 'expo/config-plugins'

const { Manifest } = AndroidConfig

/** The session's secrets, and the attribution service's memory of the installation. */
const rules = `<include domain="sharedpref" path="."/>
<exclude domain="sharedpref" path="SecureStore"/>
<exclude domain="sharedpref" path="appsflyer-data"/>`

const files = {
  // Android 11 and lower
  backup_rules: `<full-backup-content>\n${rules}\n</full-backup-content>`,
  data_extraction_rules: `<data-extraction-rules>
<cloud-backup>\n${rules}\n</cloud-backup>
<device-transfer>\n${rules}\n</device-transfer>
</data-extraction-rules>`,
}

/**
 * Several libraries bring backup rules of their own, and Android refuses to build with more than one set. These
 * replace them all, so they are written once every other plugin is done.
 */
export const withBackupRules: ConfigPlugin = (config) =>
  withFinalizedMod(config, [
    'android',
    async (finished) => {
      const { platformProjectRoot, projectRoot } = finished.modRequest
      const path = await AndroidConfig.Paths.getAndroidManifestAsync(projectRoot)
      const manifest = await Manifest.readAndroidManifestAsync(path)
      AndroidConfig.Manifest.ensureToolsAvailable(manifest)
      Object.assign(Manifest.getMainApplicationOrThrow(manifest).$, {
        'android:fullBackupContent': '@xml/backup_rules',
        'android:dataExtractionRules': '@xml/data_extraction_rules',
        'tools:replace': 'android:fullBackupContent,android:dataExtractionRules',
      })
      await Manifest.writeAndroidManifestAsync(path, manifest)

      for (const [name, content] of Object.entries(files)) {
        const file = join(platformProjectRoot, 'app/src/main/res/xml', `${name}.xml`)
        await mkdir(dirname(file), { recursive: true })
        await writeFile(file, `<?xml version="1.0" encoding="utf-8"?>\n${content}\n`)
      }
      return finished
    },
  ])

export default withBackupRules
