import type { BackButton } from '@/device/backButton'
import { addBackHandler } from '@/device/preview/backPress'

export const backButton: BackButton = { onPress: addBackHandler }
