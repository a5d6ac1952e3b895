import assert from 'node:assert/strict'
import { randomBytes } from 'node:crypto'

import { describeBuild, type BuildName } from './builds.ts'
import { newDevice } from './device.ts'
import { keepRemoteValues } from './serviceNatives.ts'
import { startApp, type Phone, type Start } from './startApp.ts'

export interface Setup {
  /** Default "development", whose bundle also has React's warnings. */
  build?: BuildName
  /** E-mail address of the user whose session lies on the phone. */
  signedInAs?: string
}

/** A sum of money, as the first screen of a signed-in user shows one. */
export const anAmount = /[€$£][\d,]*\d/

/** A new phone with the app installed, and a world of its own on the sandbox server. */
export async function setUp(url: string, { build = 'development', signedInAs }: Setup) {
  const world = randomBytes(16).toString('hex')
  const device = newDevice()
  let running: Phone | undefined

  /** Works the sandbox server in this world: `sandbox('GET', 'mail?to=cara@example.com')`. */
  async function sandbox<Answer = unknown>(method: string, path: string, body?: unknown): Promise<Answer> {
    const headers = { Cookie: `world=${world}`, 'Content-Type': 'application/json' }
    const answer = await fetch(`${url}/sandbox/${path}`, { method, headers, body: JSON.stringify(body) })
    assert.ok(answer.ok, `${method} ${path}: ${answer.status} ${await answer.clone().text()}`)
    return answer.json()
  }

  const stop = () => running?.stop()

  /** Starts the app; one that runs is ended first. */
  function start(how?: Start): Phone {
    stop()
    running = startApp({ build: describeBuild(build), device, server: { url, world } }, how)
    return running
  }

  /** As after an earlier run. Without them a feature's page leads home, unless their answer happens to come first. */
  async function rememberSwitches() {
    const values = await sandbox<Record<string, string>>('GET', 'remote-configuration')
    if (build === 'development') device.storage.sandboxRemoteConfig = JSON.stringify(values)
    else keepRemoteValues(device, values)
  }

  /** Starts the signed-in app and, once its first screen stands, follows a link to the path. */
  async function open(path?: string): Promise<Phone> {
    await rememberSwitches()
    const phone = start()
    await phone.find('profile-button')
    if (path) phone.link(`velmo:/${path}`)
    return phone
  }

  if (signedInAs) {
    await sandbox('POST', 'sessions', { user: signedInAs, id: world })
    device.secureStorage['x-vl-sid'] = world
  }
  return { device, sandbox, start, open, stop }
}

export type Handset = Awaited<ReturnType<typeof setUp>>
