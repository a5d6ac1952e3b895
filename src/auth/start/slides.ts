import type { ComponentType } from 'react'
import type { SvgProps } from 'react-native-svg'

import type { MessageKey } from '@/i18n/i18n'
import CardPicture from '@assets/illustrations/onboarding-card.svg'
import ExchangePicture from '@assets/illustrations/onboarding-exchange.svg'
import SavingsPicture from '@assets/illustrations/onboarding-savings.svg'
import WalletPicture from '@assets/illustrations/onboarding-wallet.svg'

export interface Slide {
  name: string
  /** Square */
  Picture: ComponentType<SvgProps>
  title: MessageKey
  text: MessageKey
}

/** What the app is for, in the order in which a stranger gets to know it. */
export const slides: readonly Slide[] = [
  {
    name: 'wallet',
    Picture: WalletPicture,
    title: 'start-screen.slides.wallet.title',
    text: 'start-screen.slides.wallet.description',
  },
  {
    name: 'savings',
    Picture: SavingsPicture,
    title: 'start-screen.slides.savings.title',
    text: 'start-screen.slides.savings.description',
  },
  {
    name: 'exchange',
    Picture: ExchangePicture,
    title: 'start-screen.slides.exchange.title',
    text: 'start-screen.slides.exchange.description',
  },
  {
    name: 'card',
    Picture: CardPicture,
    title: 'start-screen.slides.card.title',
    text: 'start-screen.slides.card.description',
  },
]
