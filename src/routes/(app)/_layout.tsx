import { hydrateProducts } from '@/home/data/storedProducts'
import { sheets } from '@/sheets'
import { AppLayout } from '@/shell/AppLayout'

export default function Layout() {
  return <AppLayout sheets={sheets} hydrateProducts={hydrateProducts} />
}
