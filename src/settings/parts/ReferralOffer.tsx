import { UiSkeleton } from '@/ui/display/UiSkeleton'
import { UiRow } from '@/ui/layout/UiRow'
import { UiText } from '@/ui/text/UiText'
import { flexAlignCenter } from '@/ui/theme/tokens'

interface ReferralOfferProps {
  rewardLabel: string | null
  loading: boolean
  size?: 'small' | 'large'
}

const sizes = {
  small: { headline: 14, skeleton: 20, text: 12, gap: 8, maxWidth: undefined },
  large: { headline: 24, skeleton: 58, text: 14, gap: 12, maxWidth: 343 },
}

export function ReferralOffer({ rewardLabel, loading, size = 'large' }: ReferralOfferProps) {
  const { headline, skeleton, text, gap, maxWidth } = sizes[size]
  return (
    <UiRow column offset={gap} styleContainer={flexAlignCenter}>
      <UiSkeleton loading={loading} height={skeleton}>
        <UiText
          tx="settings-screen.referrals.refer-a-friend.offer.title"
          txOptions={{ reward: rewardLabel ?? '' }}
          size={headline}
          font="medium"
          center
        />
      </UiSkeleton>
      <UiText
        tx="settings-screen.referrals.refer-a-friend.offer.description"
        size={text}
        center
        style={{ maxWidth }}
      />
    </UiRow>
  )
}
