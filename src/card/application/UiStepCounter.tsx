import { UiText } from '@/ui/text/UiText'

export function UiStepCounter({ currentStep, totalSteps }: { currentStep: number; totalSteps: number }) {
  return (
    <UiText size={16}>
      {currentStep}
      <UiText size={16} color="textGray">{`/${totalSteps}`}</UiText>
    </UiText>
  )
}
