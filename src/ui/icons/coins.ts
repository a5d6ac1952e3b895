import type { FC } from 'react'
import type { SvgProps } from 'react-native-svg'

import OneInch from '@assets/coins/1inch.svg'
import Aave from '@assets/coins/aave.svg'
import Ada from '@assets/coins/ada.svg'
import Btc from '@assets/coins/btc.svg'
import Doge from '@assets/coins/doge.svg'
import Dot from '@assets/coins/dot.svg'
import Eth from '@assets/coins/eth.svg'
import Eur from '@assets/coins/eur.svg'
import Gbp from '@assets/coins/gbp.svg'
import Link from '@assets/coins/link.svg'
import Ltc from '@assets/coins/ltc.svg'
import Matic from '@assets/coins/matic.svg'
import Mkr from '@assets/coins/mkr.svg'
import Paxg from '@assets/coins/paxg.svg'
import Sol from '@assets/coins/sol.svg'
import Trx from '@assets/coins/trx.svg'
import Uni from '@assets/coins/uni.svg'
import Usd from '@assets/coins/usd.svg'
import Usdc from '@assets/coins/usdc.svg'
import Usdt from '@assets/coins/usdt.svg'
import Wbtc from '@assets/coins/wbtc.svg'
import Xrp from '@assets/coins/xrp.svg'

/** Logos by asset code. Assets that are not here bring a logo from the server. */
export const coins: Readonly<Partial<Record<string, FC<SvgProps>>>> = {
  '1inch': OneInch,
  aave: Aave,
  ada: Ada,
  btc: Btc,
  doge: Doge,
  dot: Dot,
  eth: Eth,
  eur: Eur,
  gbp: Gbp,
  link: Link,
  ltc: Ltc,
  matic: Matic,
  mkr: Mkr,
  paxg: Paxg,
  sol: Sol,
  trx: Trx,
  uni: Uni,
  usd: Usd,
  usdc: Usdc,
  usdt: Usdt,
  wbtc: Wbtc,
  xrp: Xrp,
}
