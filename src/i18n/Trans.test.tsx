/*
 * Draws one message of the catalogue through `Trans`, in English and then in German, with a
 * renderer for only one of its tags.
 */
import { act, render, screen } from '@testing-library/react-native'
import { Text } from 'react-native'

import { setLanguage } from './i18n'
import { Trans } from './Trans'

test('a message is drawn with its links, and again when the language changes', async () => {
  const terms = (text: string) => <Text role="link">{text}</Text>
  await render(
    <Text testID="message">
      <Trans t="sign-up-screen.agreements.terms" components={{ terms }} />
    </Text>,
  )
  expect(screen.getByRole('link')).toHaveTextContent('Terms and Conditions')
  // Without a link of its own the privacy policy is plain text.
  expect(screen.getByTestId('message')).toHaveTextContent(/Privacy Policy/)
  // The marks of a tag have to go even where no renderer takes its text.
  expect(screen.getByTestId('message')).not.toHaveTextContent(/[<>]/)

  // Nothing is rendered anew by hand: the change of language alone has to bring the German text.
  await act(() => setLanguage('de'))
  expect(screen.getByRole('link')).not.toHaveTextContent('Terms and Conditions')
})
