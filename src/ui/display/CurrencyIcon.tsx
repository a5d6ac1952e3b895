/*
 * Shows the mark of an asset from the first source that has one: an icon of the app, then a logo
 * loaded by its address, then a plain circle. All three take the same `size`, so the layout around
 * them does not shift.
 */
import { useState } from 'react'
import { View } from 'react-native'

import { useAppSelector } from '@/core/state'
import { RoundPicture } from '@/device/RoundPicture'
import { coins } from '@/ui/icons/coins'
import { useTheme } from '@/ui/theme/useTheme'

export interface CurrencyIconProps {
  /** Asset code in any case */
  name: string
  size?: number
  /** For assets that the app has no icon of; else the logo that the server told for the code */
  logoUrl?: string
}

export function CurrencyIcon({ name, size = 32, logoUrl }: CurrencyIconProps) {
  const code = name.toLowerCase()
  // A plain lookup would also find inherited members: the code "constructor" would give a
  // function, which would then be rendered as an icon.
  const Coin = Object.hasOwn(coins, code) ? coins[code] : undefined

  if (Coin) {
    return (
      <View aria-hidden style={{ width: size, height: size }}>
        <Coin width={size} height={size} />
      </View>
    )
  }
  return <Logo code={code} size={size} logoUrl={logoUrl} />
}

function Logo({ code, size, logoUrl }: { code: string; size: number; logoUrl: string | undefined }) {
  const { colors } = useTheme()
  const cachedLogo = useAppSelector((state) => state.assetsStore.assetsCached[code]?.logo)
  // Keeps the address that failed and not a mere flag, so a new address gets its own try without a
  // reset.
  const [broken, setBroken] = useState('')
  // An empty `logoUrl` falls through to the cached logo; an empty code gives no address, whatever
  // `logoUrl` holds.
  const address = (code && (logoUrl || cachedLogo)) || ''

  if (!address || address === broken) {
    const circle = { width: size, height: size, borderRadius: size / 2 }
    return <View aria-hidden style={[circle, { backgroundColor: colors.inputsBorder }]} />
  }
  return (
    <RoundPicture
      uri={address}
      size={size}
      backgroundColor={colors.assetIconBackground}
      onError={() => setBroken(address)}
    />
  )
}
