export { CardLayout as default } from '@/card/stack/CardLayout'

export const unstable_settings = { anchor: 'index' }
