import type { BackButton } from '@/device/backButton'
import { addBackHandler, backPressIsTaken } from '@/device/preview/backPress'
import { inBrowser } from '@/device/preview/browser'

export const backButton: BackButton = { onPress: addBackHandler }

// Android takes a keyboard's Escape for the button too. Here it closes what lies over a page, but leaves none.
if (inBrowser) window.addEventListener('keyup', ({ key }) => key === 'Escape' && backPressIsTaken())
