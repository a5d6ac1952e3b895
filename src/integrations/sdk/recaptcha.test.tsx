import { act, render } from '@testing-library/react-native'
import type { RecaptchaProps } from 'react-native-recaptcha-that-works'

// The phone's own version, over a library that is played by the test.
import { Captcha } from './recaptcha'

const mockLibrary: { props?: RecaptchaProps } = {}
jest.mock('react-native-recaptcha-that-works', () => (props: RecaptchaProps) => {
  mockLibrary.props = props
  return null
})

test('a close counts only when no token follows it', async () => {
  const heard: string[] = []
  await render(
    <Captcha
      siteKey="key"
      baseUrl="https://velmo.example"
      language="de"
      dark
      background="#000"
      loading={<></>}
      onToken={(token) => heard.push(token)}
      onExpire={() => heard.push('expired')}
      onClose={() => heard.push('closed')}
    />,
  )
  const play = (events: (library: RecaptchaProps) => void) =>
    act(async () => {
      if (mockLibrary.props) events(mockLibrary.props)
      await new Promise((resolve) => setTimeout(resolve, 5))
    })

  await play(({ onClose }) => onClose?.())
  expect(heard).toEqual(['closed'])
  await play(({ onClose, onVerify }) => {
    onClose?.()
    onVerify('token')
  })
  expect(heard).toEqual(['closed', 'token'])
})
