export { TabLayout as default } from '@/shell/tabs/TabLayout'

export const unstable_settings = { anchor: 'home' }
