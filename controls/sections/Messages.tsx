/*
 * Shows the notices and opens toasts, alerts, tooltips and bottom sheets from buttons. The hooks
 * hand out functions that show these, so the component must be rendered below the providers that
 * the page sets up. Each sheet has a small function that passes `showBottomSheet` the name of a
 * sheet and its props; the name 'component' takes a ready element, while 'selector' and
 * 'selectMenu' take lists.
 */
import { useRef } from 'react'

import { UiDialogCard } from '@/ui/alerts/UiDialogCard'
import { useCustomAlert } from '@/ui/alerts/useCustomAlert'
import { UiButton } from '@/ui/controls/UiButton'
import { UiNotification, type NotificationType } from '@/ui/feedback/UiNotification'
import { UiTooltip, type UiTooltipHandle } from '@/ui/feedback/UiTooltip'
import { useError } from '@/ui/feedback/useError'
import { useNotifications } from '@/ui/feedback/useNotifications'
import { Icon } from '@/ui/icons/Icon'
import { UiMenuItem } from '@/ui/lists/UiMenuItem'
import { BottomSheetBlurFlatList } from '@/ui/sheets/BottomSheetBlurFlatList'
import { BottomSheetCommonConfirmation } from '@/ui/sheets/BottomSheetCommonConfirmation'
import { BottomSheetInner } from '@/ui/sheets/BottomSheetInner'
import { BottomSheetDateRangePicker } from '@/ui/sheets/pickers/BottomSheetDateRangePicker'
import { SearchEmpty } from '@/ui/sheets/SearchEmpty'
import { SuccessSection } from '@/ui/sheets/SuccessSection'
import { useBottomSheet } from '@/ui/sheets/useBottomSheet'

import { Samples, Section } from '../Section'

/**
 * Each kind appears twice, as a fixed notice and as a button that shows a toast. The type rejects
 * an unknown name, but it does not notice when a kind is left out.
 */
const kinds: NotificationType[] = ['success', 'error', 'warning', 'info', 'info-alt']
const explanation = 'Turn this on when the recipient should receive the exact amount you enter.'

/**
 * The menu entry takes a component and not an element, so the width is chosen where the icon is
 * drawn and passed on here as the size.
 */
const ShareIcon = ({ width }: { width: number }) => <Icon name="share-2" size={width} color="text" />

export function Messages() {
  // Inside this component the name hides the browser's global `alert`.
  const { alert } = useCustomAlert()
  const { errorAlert } = useError()
  const { showNotification } = useNotifications()
  const { showBottomSheet, hideBottomSheet } = useBottomSheet()
  // Opens the tooltip at the end of the section from a button elsewhere. The ref is null until
  // that tooltip has mounted, hence the optional call. The other tooltip brings its own button and
  // needs no ref.
  const tooltip = useRef<UiTooltipHandle>(null)

  // Submitting only imitates work: after two seconds `setSubmitting(false)` ends the busy state.
  // Nothing here closes the sheet, so it can be submitted again.
  const confirm = () =>
    showBottomSheet('component', {
      component: (
        <BottomSheetCommonConfirmation
          fields={[
            { label: 'Amount', value: '0.125 BTC' },
            { label: 'Withdrawal Fee', value: '0.0005 BTC' },
            { type: 'warning', value: explanation },
          ]}
          onSubmit={({ setSubmitting }) => setTimeout(() => setSubmitting(false), 2000)}
        />
      ),
    })

  const succeed = () =>
    showBottomSheet('component', {
      component: (
        <BottomSheetInner>
          <SuccessSection
            title="Deposit opened"
            description={explanation}
            buttonText="Done"
            onPress={hideBottomSheet}
          />
        </BottomSheetInner>
      ),
    })

  // "Automatic" is marked because its index is 0. The label doubles as the test ID, so the labels
  // have to differ from one another.
  const choose = () =>
    showBottomSheet('selector', {
      title: 'Theme',
      options: ['Automatic', 'Dark', 'Light'].map((label, index) => ({
        label,
        selected: index === 0,
        testID: label,
        // Stores nothing, so "Automatic" is marked again at the next opening.
        onPress: () => {},
      })),
    })

  // Apply and Back both lead to `hideBottomSheet`. The chosen period is not kept in this
  // component, so each opening starts from the same initial dates.
  const choosePeriod = () =>
    showBottomSheet('component', {
      component: (
        <BottomSheetDateRangePicker
          title="Period"
          helper="Up to one year"
          labels={{ from: 'From', to: 'To', apply: 'Apply', back: 'Back', invalid: 'Choose another period' }}
          initialValue={{ from: '2026-09-05', to: '2026-01-01' }}
          onApply={hideBottomSheet}
          onBack={hideBottomSheet}
        />
      ),
    })

  // Here the entries go into `list`, where the selector takes `options`. Share only closes the
  // sheet; the second entry is disabled and so has neither icon nor handler.
  const openMenu = () =>
    showBottomSheet('selectMenu', {
      list: [
        { label: 'Share', icon: ShareIcon, onPress: hideBottomSheet },
        { label: 'Not now', disabled: true },
      ],
    })

  // Forty rows give the list something to scroll. The numbers are the index plus one, from "Row 1"
  // to "Row 40".
  const openLongList = () =>
    showBottomSheet('component', {
      component: (
        <BottomSheetInner title="A long list" withoutBottomInset>
          <BottomSheetBlurFlatList
            data={Array.from({ length: 40 }, (_, index) => index + 1)}
            renderItem={({ item }) => <UiMenuItem title={`Row ${item}`} />}
          />
        </BottomSheetInner>
      ),
    })

  // The error is created at the press and goes straight to `errorAlert`; it is not thrown. The
  // actions of the dialog card are empty, so the card stays where it is.
  return (
    <>
      <Section title="Notices">
        {kinds.map((kind) => (
          <UiNotification key={kind} type={kind} message={explanation} />
        ))}
      </Section>

      <Section title="Toasts, alerts, sheets">
        <Samples>
          {kinds.map((kind) => (
            <UiButton
              key={kind}
              type="secondary"
              size="small"
              onPress={() => showNotification(kind, explanation)}
            >
              {kind}
            </UiButton>
          ))}
        </Samples>
        <Samples>
          <UiButton type="secondary" onPress={() => alert('Remove address?', explanation)}>
            Alert
          </UiButton>
          <UiButton type="secondary" onPress={() => errorAlert(new Error('broken'))}>
            Error
          </UiButton>
          <UiButton type="secondary" onPress={() => tooltip.current?.open()}>
            Tooltip
          </UiButton>
          <UiButton type="secondary" onPress={confirm}>
            Confirmation
          </UiButton>
          <UiButton type="secondary" onPress={succeed}>
            Success
          </UiButton>
          <UiButton type="secondary" onPress={choose}>
            Selector
          </UiButton>
          <UiButton type="secondary" onPress={choosePeriod}>
            Period
          </UiButton>
          <UiButton type="secondary" onPress={openMenu}>
            Menu
          </UiButton>
          <UiButton type="secondary" onPress={openLongList}>
            Long list
          </UiButton>
          <UiTooltip withReferenceButton title="Exact Amount">
            {explanation}
          </UiTooltip>
        </Samples>
        <UiTooltip ref={tooltip} title="Exact Amount">
          {explanation}
        </UiTooltip>
      </Section>

      <Section title="Dialog card, nothing found">
        <UiDialogCard title="Exact Amount" actionLabel="Got it" onAction={() => {}}>
          {explanation}
        </UiDialogCard>
        <SearchEmpty />
      </Section>
    </>
  )
}
