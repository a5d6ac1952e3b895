import { useState } from 'react'
import { StyleSheet, useWindowDimensions, View, type StyleProp, type ViewStyle } from 'react-native'

import { SnapList } from '@/device/SnapList'

import { BANNER_GAP, BANNER_INSET, bannerGeometry } from './bannerGeometry'
import { PromoBanner } from './PromoBanner'
import { usePromoBanners } from './usePromoBanners'

/** Small cards that lead to the other areas of the app, each until it is closed. */
export function PromoBannersCarousel({ style }: { style?: StyleProp<ViewStyle> }) {
  const { banners, dismiss } = usePromoBanners()
  const window = useWindowDimensions()
  const [measured, setMeasured] = useState(0)
  if (banners.length === 0) return null

  // A tab that is out of sight measures as nothing.
  const { width, offsets } = bannerGeometry(banners.length, measured || window.width)
  return (
    <View onLayout={({ nativeEvent }) => setMeasured(nativeEvent.layout.width)} style={[styles.box, style]}>
      <SnapList
        data={banners}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => (
          <PromoBanner banner={item} width={width} onClose={() => dismiss(item.id)} />
        )}
        offsets={offsets}
        contentContainerStyle={styles.banners}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  box: { paddingBottom: 16 },
  banners: { gap: BANNER_GAP, paddingHorizontal: BANNER_INSET },
})
