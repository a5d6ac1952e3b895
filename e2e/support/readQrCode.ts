/*
 * Takes a screenshot of the element, decodes the PNG into pixels and has jsQR read them; a picture
 * without a code fails.
 */
import assert from 'node:assert/strict'

import jsQR from 'jsqr'
import type { Locator } from 'playwright-core'
import { PNG } from 'pngjs'

/** What a camera would read off the screen. */
export async function readQrCode(picture: Locator): Promise<string> {
  const { data, width, height } = PNG.sync.read(await picture.screenshot())
  const code = jsQR(new Uint8ClampedArray(data), width, height)
  assert.ok(code, 'There is no QR code to be read')
  return code.data
}
