import { View, StyleSheet, SectionList } from 'react-native'

import { useLocale } from '@/i18n/useLocale'
import { UiButton } from '@/ui/controls/UiButton'
import { PendingPage } from '@/ui/feedback/PendingPage'
import { UiTooltip } from '@/ui/feedback/UiTooltip'
import { PageAction } from '@/ui/layout/PageAction'
import { UiScreenContainer } from '@/ui/layout/UiScreenContainer'
import { ListSeparatorComponent } from '@/ui/lists/ListSeparatorComponent'
import { useScreenScroll } from '@/ui/scroll/useScreenScroll'
import { useBottomSheet } from '@/ui/sheets/useBottomSheet'
import { UiText } from '@/ui/text/UiText'

import { AccountSessionItem } from './AccountSessionItem'
import { type SessionSection, sessionSections } from './sessionSections'
import { useActiveSessions } from './useActiveSessions'

export function SessionsScreen() {
  const { showBottomSheet } = useBottomSheet()
  const { sessions, loading, reload } = useActiveSessions()
  const scroll = useScreenScroll({ headerOffset: true, contentContainerStyle: styles.list })

  if (!sessions) return <PendingPage state={loading ? 'loading' : 'failed'} retry={reload} />
  return (
    <UiScreenContainer testID="settings-sessions-screen">
      <SectionList
        {...scroll}
        sections={sessionSections(sessions)}
        keyExtractor={(session) => session.id}
        renderSectionHeader={({ section }) => <SectionHeading name={section.key} />}
        renderSectionFooter={() => <ListSeparatorComponent offset={16} />}
        renderItem={({ item }) => <AccountSessionItem session={item} onTerminate={reload} />}
        ItemSeparatorComponent={RowGap}
        initialNumToRender={30}
        stickySectionHeadersEnabled={false}
        showsVerticalScrollIndicator={false}
      />
      {sessions.some((session) => !session.is_current) && (
        <PageAction>
          <UiButton
            type="secondary"
            fullWidth
            onPress={() => showBottomSheet('sessionsTerminateAll', { onTerminate: reload })}
            testID="sessions-button-terminate-all"
          >
            settings-screen.sessions.actions.terminate-all
          </UiButton>
        </PageAction>
      )}
    </UiScreenContainer>
  )
}

function RowGap() {
  return <ListSeparatorComponent offset={20} />
}

function SectionHeading({ name }: { name: SessionSection['key'] }) {
  const { t } = useLocale()
  const title = t(`settings-screen.sessions.${name}.title`)
  return (
    <View style={styles.heading}>
      <UiText uppercase color="textGray" role="heading">
        {title}
      </UiText>
      <UiTooltip withReferenceButton subject={title} iconColor="textGray">
        {t('settings-screen.sessions.current-session.info')}
      </UiTooltip>
    </View>
  )
}

const styles = StyleSheet.create({
  list: { paddingHorizontal: 12 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 4, paddingTop: 16, paddingBottom: 12 },
})
