/*
 * Shows the products by section and lets the user change which of them are pinned. One call of
 * `useExploreProducts` gives the whole page its lists, its edit state and its actions, so the
 * tiles, the edit button and the question on leaving act on the same edit. A press on a badge
 * changes that edit alone; the saved list stays as it was until `saveEditing` runs, from the
 * button or from the sheet.
 */
import { usePreventRemove } from 'expo-router'

import { visibleExploreProducts } from '@/core/constants'
import { useLocale } from '@/i18n/useLocale'
import { useRouteInactive } from '@/shell/guards'
import { UiButton } from '@/ui/controls/UiButton'
import { Icon } from '@/ui/icons/Icon'
import { UiScreenContainer } from '@/ui/layout/UiScreenContainer'
import { UiScrollViewContainer } from '@/ui/layout/UiScrollViewContainer'
import { BottomSheetCommonConfirmation } from '@/ui/sheets/BottomSheetCommonConfirmation'
import { useBottomSheet } from '@/ui/sheets/useBottomSheet'

import { ProductsSection } from './ProductsSection'
import { useExploreProducts } from './useExploreProducts'
import { useOpenProduct } from './useOpenProduct'

/**
 * The switch is checked out here so that `Catalogue`, with its hooks and its hold on leaving,
 * isn't mounted at all while the products are hidden.
 */
export function ProductsScreen() {
  useRouteInactive(!visibleExploreProducts)
  return visibleExploreProducts ? <Catalogue /> : null
}

function Catalogue() {
  const products = useExploreProducts()
  const { sections, pinnedSectionList, isEditing, hasFreeSlot } = products
  const openProduct = useOpenProduct()
  // The pinned section is known by its place, the first, and `saveEditing` writes to that same
  // place. Without any sections `pinned` is undefined and no pinned part is drawn.
  const [pinned, ...others] = sections
  // A list without products is never saved.
  const emptied = isEditing && pinnedSectionList.length === 0
  // Unpin one of six products and leaving is held, as the titles differ. Unpin all six and it's
  // let go: the save button is gone too, and the edit is dropped without a question.
  useHeldLeaving(products.hasUnsavedChanges && !emptied, products.saveEditing, products.cancelEditing)

  return (
    <UiScreenContainer testID="products-screen">
      <UiScrollViewContainer withHeaderOffset>
        <UiScreenContainer.ContentRow column offset={32} offsetTop={16} offsetLeft={16} offsetRight={16}>
          {pinned && (
            <ProductsSection
              forceVisible
              section={isEditing ? { ...pinned, list: pinnedSectionList } : pinned}
              editing={isEditing}
              onPressProduct={openProduct}
              getBadge={() => 'remove'}
              onBadgePress={products.removePinnedProduct}
              emptySlotsCount={products.emptySlotsCount}
              showSlotsFullMessage={!hasFreeSlot}
              titleRight={
                !emptied && (
                  <ProductsEditButton
                    editing={isEditing}
                    onPress={isEditing ? products.saveEditing : products.startEditing}
                  />
                )
              }
            />
          )}
          {others.map((section) => (
            <ProductsSection
              key={section.title}
              section={section}
              editing={isEditing}
              onPressProduct={openProduct}
              getBadge={(product) => (hasFreeSlot && !products.isProductPinned(product) ? 'add' : undefined)}
              onBadgePress={products.addPinnedProduct}
            />
          ))}
        </UiScreenContainer.ContentRow>
      </UiScrollViewContainer>
    </UiScreenContainer>
  )
}

/**
 * The children are message keys, not finished texts: the button shows "Save" or "Edit".
 */
function ProductsEditButton({ editing, onPress }: { editing: boolean; onPress: () => unknown }) {
  return (
    <UiButton
      size="small"
      type={editing ? 'primary' : 'secondary'}
      haptic
      leftIcon={!editing && <Icon name="pencil" size={16} color="text" />}
      onPress={onPress}
    >
      {editing ? 'explore-products.save' : 'explore-products.edit'}
    </UiButton>
  )
}

/** While `held`, every way off the page first asks what is to become of the changes. */
function useHeldLeaving(held: boolean, save: () => Promise<void>, discard: () => void) {
  const { t } = useLocale()
  const { showBottomSheet, hideBottomSheet } = useBottomSheet()

  // `leave` repeats the very navigation that was held back, so the user ends up where they were
  // going.
  usePreventRemove(held, ({ repeat: leave }) => {
    async function saveAndLeave() {
      // Leaving waits for the save. If it rejects, the two calls below don't run and the user is
      // still on the page with the edit.
      await save()
      hideBottomSheet()
      leave()
    }
    function discardAndLeave() {
      discard()
      leave()
    }
    showBottomSheet('component', {
      component: (
        <BottomSheetCommonConfirmation
          title={t('explore-products.unsaved.title')}
          description={t('explore-products.unsaved.message')}
          submitButtonLabel="explore-products.unsaved.save"
          cancelButtonLabel="explore-products.unsaved.discard"
          onSubmit={() => void saveAndLeave()}
          onCancel={discardAndLeave}
        />
      ),
    })
  })
}
