import { TabLayout } from '@/shell/tabs/TabLayout'
import { webBuild } from '@/shell/web/webBuild'

export default webBuild?.TabLayout ?? TabLayout

export const unstable_settings = { anchor: 'home' }
