import { fireEvent, screen } from '@testing-library/react-native'
import { Text } from 'react-native'

import { setReporter } from '@/core/reporter'
import { renderUi } from '@/ui/testing/renderUi'

import { FaultBoundary } from './FaultBoundary'

test('a fault in drawing is reported, spares what stands outside, and can be tried again', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {})
  const captureException = jest.fn()
  setReporter({ captureException, captureMessage: jest.fn(), addBreadcrumb: jest.fn() })
  const balance = jest.fn((): string => {
    throw new Error('unreadable')
  })
  const Page = () => <Text>{balance()}</Text>

  await renderUi(
    <>
      <Text>lock</Text>
      <FaultBoundary>
        <Page />
      </FaultBoundary>
    </>,
  )
  screen.getByText('lock')
  expect(captureException).toHaveBeenCalledTimes(1)

  balance.mockReturnValue('0.52 BTC')
  await fireEvent.press(screen.getByRole('button', { name: 'Try Again' }))
  screen.getByText('0.52 BTC')
})
