import assert from 'node:assert/strict'

import { journey } from './support/journey.ts'
import { emailOf, entranceOf, nameOf, prepareWorld } from '../e2e/tour/screen.ts'
import { screensOf, visitors } from '../e2e/tour/screens.ts'
import { isGarbled, wordsOf } from '../e2e/tour/words.ts'

for (const user of visitors) {
  journey(
    `opens the screens of ${user}`,
    { signedInAs: emailOf(user), timeout: 600_000 },
    async ({ start, open, sandbox, device }) => {
      await prepareWorld(sandbox, user)
      const ground = user === 'nobody' ? 'start-screen' : 'tab-home'
      const phone = user === 'nobody' ? start() : await open()
      await phone.find(ground)

      for (const screen of screensOf(user)) {
        const { shows, via } = screen
        phone.link(`velmo:/${entranceOf(screen)}`)
        await phone.idle()
        for (const step of via?.steps ?? []) {
          await ('tap' in step ? phone.tap(step.tap) : phone.type(step.type, step.text))
          await phone.idle()
        }
        await phone.find(typeof shows === 'string' ? shows : wordsOf(shows.text))
        await phone.idle()
        await phone.until(() => !phone.sees('skeleton'), `${nameOf(screen)} has loaded`)
        assert.deepEqual([...phone.texts().filter(isGarbled), ...device.alerts], [], nameOf(screen))

        await phone.until(
          async () => {
            if (phone.sees(ground)) return true
            phone.back()
            await phone.idle()
            return false
          },
          `the way back from ${nameOf(screen)}`,
        )
      }
    },
  )
}
