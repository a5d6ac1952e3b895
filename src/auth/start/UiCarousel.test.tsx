import { act, fireEvent, screen } from '@testing-library/react-native'

import type { PagerProps } from '@/device/Pager'
import { phone } from '@/device/preview/phone'
import { renderUi } from '@/ui/testing/renderUi'

import { slides } from './slides'
import { UiCarousel } from './UiCarousel'

let mockPager: PagerProps
const mockReached: number[] = []

jest.mock('@/device/Pager', () => {
  const { Pager } = jest.requireActual('@/device/Pager')
  return {
    Pager(props: PagerProps) {
      mockPager = props
      const onPage = (page: number) => {
        mockReached.push(page)
        props.onPage?.(page)
      }
      return <Pager {...props} onPage={onPage} />
    },
  }
})

const swipeTo = (page: number) => act(async () => mockPager.onPage?.(page))
const seconds = (count: number) => act(async () => jest.advanceTimersByTime(count * 1000))
const told = () => phone.calls({ service: 'analytics' }).map(({ arguments: [, details] }) => details)

beforeEach(async () => {
  jest.useFakeTimers()
  phone.reset()
  mockReached.length = 0
  await renderUi(<UiCarousel slides={slides} auto={5} onPress={() => {}} />)
})
afterEach(() => jest.useRealTimers())

test('the slides come round by themselves, which is no news to anybody', async () => {
  for (let turn = 0; turn < 5; turn++) await seconds(5)
  expect(mockReached).toEqual([0, 1, 2, 3, 0, 1])
  expect(told()).toEqual([])
})

test('a swipe is told, and gives its slide the full time', async () => {
  await seconds(4)
  await swipeTo(1)
  expect(told()).toEqual([expect.objectContaining({ name: 'second', direction: 'forward' })])

  await seconds(4.9)
  expect(mockReached).toEqual([0])
  await seconds(0.1)
  expect(mockReached).toEqual([0, 2])
})

test('the slides keep still under a finger, and a while after a tap', async () => {
  await act(async () => mockPager.onTouchStart?.())
  await seconds(20)
  await act(async () => mockPager.onTouchEnd?.())
  expect(mockReached).toEqual([0])

  await fireEvent.press(screen.getByTestId('start-slide-wallet', { includeHiddenElements: true }))
  await seconds(3)
  await seconds(4.9)
  expect(mockReached).toEqual([0])
  await seconds(0.1)
  expect(mockReached).toEqual([0, 1])
})
