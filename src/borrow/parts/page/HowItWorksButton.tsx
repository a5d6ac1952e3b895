import { navigateToCreditLineHowItWork } from '@/shell/navigation'
import { InfoNavigationButton } from '@/ui/display/InfoNavigationButton'

export function HowItWorksButton() {
  return <InfoNavigationButton iconSize={24} onPress={() => navigateToCreditLineHowItWork()} />
}
