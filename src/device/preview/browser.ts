/** False in Jest, where there is no page: dialogs are not drawn, nothing outlives the test file. */
export const inBrowser = typeof document !== 'undefined'
