import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'

import { useIsInFront } from '@/core/hooks/useIsInFront'
import { useAppDispatch, useAppSelector } from '@/core/state'
import { SnapList, type SnapListRef } from '@/device/SnapList'
import { screenNames } from '@/integrations/analytics/vocabulary'
import { UiSkeleton } from '@/ui/display/UiSkeleton'

import { CARD_GAP, cardShape, STRIP_INSET, stripGeometry } from './cardGeometry'
import { CardItem } from './CardItem'
import type { CardOut } from '../data/cardRecords'
import { selectSelectedCardIndex, selectVisibleCards } from '../data/cardSelectors'
import { setSelectedCard } from '../data/cardSlice'
import { openFundingSource } from '../parts/openFundingSource'

export function CardCarousel({ isLoading }: { isLoading: boolean }) {
  const { width } = useWindowDimensions()
  const cards = useAppSelector(selectVisibleCards)
  const [first] = cards

  if (cards.length > 1 && !isLoading) {
    // With other cards the strip opens anew: what is in view has to be the selected card.
    return <CardStrip key={`${width}:${cards.map(({ id }) => id).join()}`} cards={cards} />
  }
  return (
    <View style={cards.length > 1 ? styles.inset : styles.single}>
      <UiSkeleton loading={isLoading} height="auto" style={cardShape}>
        {first && <Card card={first} />}
      </UiSkeleton>
    </View>
  )
}

function CardStrip({ cards }: { cards: CardOut[] }) {
  const dispatch = useAppDispatch()
  const focused = useIsInFront()
  const { stripWidth, itemWidth, interval } = stripGeometry(useWindowDimensions().width)
  const selectedIndex = useAppSelector(selectSelectedCardIndex)
  const [firstIndex] = useState(selectedIndex)
  const list = useRef<SnapListRef>(null)

  // A press on the badge of a neighbour selects that card and leaves: on return it has to be the one in view.
  const showSelected = useEffectEvent(() => list.current?.scrollToIndex(selectedIndex))
  useEffect(() => {
    if (focused) showSelected()
  }, [focused])

  // A strip under another screen must not change the card that that screen acts on.
  function select([card]: CardOut[]) {
    if (card && focused) dispatch(setSelectedCard(card.id))
  }

  return (
    <View style={[styles.strip, { width: stripWidth }]}>
      <SnapList
        ref={list}
        testID="card-strip"
        data={cards}
        extraData={selectedIndex}
        keyExtractor={({ id }) => id}
        offsets={cards.map((_, index) => index * interval)}
        getItemLayout={(_, index) => ({ index, length: interval, offset: index * interval })}
        initialScrollIndex={firstIndex}
        onVisible={select}
        contentContainerStyle={styles.inset}
        renderItem={({ item, index }) => (
          <View style={{ width: itemWidth, marginEnd: index < cards.length - 1 ? CARD_GAP : 0 }}>
            <Card
              card={item}
              onPress={index === selectedIndex ? undefined : () => list.current?.scrollToIndex(index)}
            />
          </View>
        )}
      />
    </View>
  )
}

function Card({ card, onPress }: { card: CardOut; onPress?: () => void }) {
  const dispatch = useAppDispatch()
  const { status, last4, balance } = useAppSelector((state) => state.cardStore.cardDetails[card.id]) ?? card

  function changeFundingSource() {
    dispatch(setSelectedCard(card.id))
    openFundingSource(card.id, screenNames.card)
  }

  return (
    <CardItem
      status={status}
      last4={last4 || card.last4}
      fundingAsset={(balance ?? card.balance)?.asset}
      onFundingSourcePress={changeFundingSource}
      onPress={onPress}
    />
  )
}

const styles = StyleSheet.create({
  single: { paddingHorizontal: 4 },
  strip: { alignSelf: 'center' },
  inset: { paddingHorizontal: STRIP_INSET },
})
