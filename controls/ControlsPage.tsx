/*
 * Shows samples of the app's controls under the app's providers, so that sheets, alerts,
 * notifications and the store can be used as on a real screen. The route parameters are the source
 * of truth: they pick the palette, the language and the sections to draw, and the rows of buttons
 * at the top write back to them. Nothing appears until the fonts have loaded.
 */
import { useLocalSearchParams, useRouter } from 'expo-router'
import { useEffect, useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { GestureHandlerRootView } from 'react-native-gesture-handler'
import { Provider } from 'react-redux'

import { setLanguage } from '@/i18n/i18n'
import { isLanguageCode, languageCodes } from '@/i18n/languages'
import { sheets } from '@/sheets'
import { store } from '@/store'
import { AlertProvider } from '@/ui/alerts/AlertProvider'
import { UiToggleButton } from '@/ui/controls/UiToggleButton'
import { NotificationsProvider } from '@/ui/feedback/NotificationsProvider'
import { BottomSheetProvider } from '@/ui/sheets/BottomSheetProvider'
import { initFonts } from '@/ui/text/fonts'
import { darkTheme, lightTheme } from '@/ui/theme/theme'
import { ThemeProvider } from '@/ui/theme/ThemeProvider'
import { flex1 } from '@/ui/theme/tokens'

import { Buttons } from './sections/Buttons'
import { Charts } from './sections/Charts'
import { Choices } from './sections/Choices'
import { Fields } from './sections/Fields'
import { Inputs } from './sections/Inputs'
import { Messages } from './sections/Messages'
import { Screens } from './sections/Screens'
import { Slides } from './sections/Slides'
import { Texts } from './sections/Texts'
import { Values } from './sections/Values'

/**
 * Each key does three jobs: the text of a button, the value of `show` and the React key. The order
 * here is the order on the page.
 */
const sections = { Texts, Buttons, Inputs, Fields, Choices, Values, Charts, Slides, Messages, Screens }

/** Theme, language and section stand in the address, so that any view of the page can be linked. */
export function ControlsPage() {
  const [ready, setReady] = useState(false)
  // The defaults stand in only for a missing parameter. A `show` that matches no key draws no
  // section, and any theme other than `dark` gets the light palette.
  const { theme = 'light', language = 'en', show = 'all' } = useLocalSearchParams<Record<string, string>>()
  const palette = theme === 'dark' ? darkTheme : lightTheme

  useEffect(() => {
    void initFonts().then(() => setReady(true))
  }, [])
  // The address can hold any string, so the code is checked before it is applied; an unknown one
  // leaves the language as it was.
  useEffect(() => {
    if (isLanguageCode(language)) setLanguage(language)
  }, [language])

  // This return has to stay below the hooks, which must run in the same order at every render.
  if (!ready) return null
  return (
    <Provider store={store}>
      <ThemeProvider theme={palette}>
        <GestureHandlerRootView style={[flex1, { backgroundColor: palette.colors.authBackground }]}>
          <AlertProvider>
            <NotificationsProvider>
              <BottomSheetProvider contents={sheets}>
                <ScrollView contentContainerStyle={styles.page}>
                  <Choice name="theme" values={['light', 'dark']} value={theme} />
                  <Choice name="language" values={languageCodes} value={language} />
                  <Choice name="show" values={['all', ...Object.keys(sections)]} value={show} />
                  {Object.entries(sections).map(
                    ([name, Controls]) => (show === 'all' || show === name) && <Controls key={name} />,
                  )}
                </ScrollView>
              </BottomSheetProvider>
            </NotificationsProvider>
          </AlertProvider>
        </GestureHandlerRootView>
      </ThemeProvider>
    </Provider>
  )
}

/**
 * Keeps no state: a press sets the parameter called `name`, the page renders again and the new
 * `value` marks the active button. With `name` "theme", pressing "dark" sets `theme=dark`.
 */
function Choice({ name, values, value }: { name: string; values: readonly string[]; value: string }) {
  const router = useRouter()
  return (
    <View style={styles.choice}>
      {values.map((option) => (
        <UiToggleButton
          key={option}
          type="secondary"
          size="small"
          active={option === value}
          onPress={() => router.setParams({ [name]: option })}
        >
          {option}
        </UiToggleButton>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  page: { width: '100%', maxWidth: 800, alignSelf: 'center', padding: 16 },
  choice: { flexDirection: 'row', flexWrap: 'wrap', gap: 4, paddingBottom: 12 },
})
