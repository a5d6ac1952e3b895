import { formatTotpSecretForDisplay, getTotpSecretClipboardValue } from './totpSecret'

test.each([
  ['JBSWY3DPEH', 'JBSW Y3DP EH', 'JBSWY3DPEH'],
  [' JB SWY\n3DP ', 'JBSW Y3DP', 'JBSWY3DP'],
  [' \n', '', ''],
])('the secret %j is shown as %j and copied as %j', (secret, shown, copied) => {
  expect(formatTotpSecretForDisplay(secret)).toBe(shown)
  expect(getTotpSecretClipboardValue(secret)).toBe(copied)
})
