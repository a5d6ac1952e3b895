import type { BiometricType } from '@/session/biometrics'
import { Icon } from '@/ui/icons/Icon'
import type { Color } from '@/ui/theme/theme'

interface BiometricIconProps {
  type: BiometricType
  size: number
  color: Color
}

const icons = {
  faceId: 'scan-face',
  devicePasscode: 'grip',
  fingerprint: 'fingerprint-pattern',
  touchId: 'fingerprint-pattern',
} as const

export function BiometricIcon({ type, size, color }: BiometricIconProps) {
  // The keys of the pad are too small for an outline.
  const fill = type === 'devicePasscode' ? color : undefined
  return <Icon name={icons[type]} size={size} color={color} fill={fill} />
}
