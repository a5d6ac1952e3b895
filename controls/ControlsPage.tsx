import { configureStore } from '@reduxjs/toolkit'
import { useLocalSearchParams, useRouter } from 'expo-router'
import { useEffect, useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { Provider } from 'react-redux'

import { applicationReducer, setAppLanguage } from '@/core/applicationSlice'
import { setLanguage } from '@/i18n/i18n'
import { isLanguageCode, languages } from '@/i18n/languages'
import { UiToggleButton } from '@/ui/controls/UiToggleButton'
import { AlertProvider } from '@/ui/feedback/AlertProvider'
import { NotificationsProvider } from '@/ui/feedback/NotificationsProvider'
import { initFonts } from '@/ui/text/fonts'
import { darkTheme, lightTheme } from '@/ui/theme/theme'
import { ThemeProvider } from '@/ui/theme/ThemeProvider'
import { assetsReducer } from '@/wallet/assetsSlice'

import { Buttons } from './sections/Buttons'
import { Charts } from './sections/Charts'
import { Choices } from './sections/Choices'
import { Inputs } from './sections/Inputs'
import { Lists } from './sections/Lists'
import { Texts } from './sections/Texts'
import { Values } from './sections/Values'

const store = configureStore({
  reducer: { applicationStore: applicationReducer, assetsStore: assetsReducer },
})

const themes = ['light', 'dark']
const widths = ['360', '412', '800']

/** Theme, language and width stand in the address, so that any view of the page can be linked. */
export function ControlsPage() {
  const [ready, setReady] = useState(false)
  const { theme = 'light', language = 'en', width = '412' } = useLocalSearchParams<Record<string, string>>()
  const palette = theme === 'dark' ? darkTheme : lightTheme

  useEffect(() => {
    void initFonts().then(() => setReady(true))
  }, [])
  useEffect(() => {
    if (!isLanguageCode(language)) return
    setLanguage(language)
    store.dispatch(setAppLanguage(language))
  }, [language])

  if (!ready) return null
  return (
    <Provider store={store}>
      <ThemeProvider theme={palette}>
        <AlertProvider>
          <NotificationsProvider>
            <ScrollView style={{ backgroundColor: palette.colors.authBackground }}>
              <View style={styles.toolbar}>
                <Choice name="theme" values={themes} value={theme} />
                <Choice name="language" values={languages} value={language} />
                <Choice name="width" values={widths} value={width} />
              </View>
              <View style={[styles.page, { width: Number(width) }]}>
                <Texts />
                <Buttons />
                <Inputs />
                <Choices />
                <Values />
                <Lists />
                <Charts />
              </View>
            </ScrollView>
          </NotificationsProvider>
        </AlertProvider>
      </ThemeProvider>
    </Provider>
  )
}

function Choice({ name, values, value }: { name: string; values: string[]; value: string }) {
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
  toolbar: { flexDirection: 'row', flexWrap: 'wrap', gap: 24, padding: 16 },
  choice: { flexDirection: 'row', gap: 4 },
  page: { padding: 16, alignSelf: 'center' },
})
