import { LogBox } from 'react-native'

// The sheet's library passes them for the browser's sake: a debug build would show this over every sheet.
if (__DEV__) LogBox.ignoreLogs(['[Reanimated] Dependencies should only be used on the web'])
