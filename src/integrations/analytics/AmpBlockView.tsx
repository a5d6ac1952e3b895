import { ReplayMask, type ReplayMaskProps } from '@/integrations/sdk/amplitude'

interface AmpBlockViewProps extends Omit<ReplayMaskProps, 'mask'> {
  /** Leaves the whole view out of the recording, not only its texts. */
  block?: boolean
}

/** Put it around whatever a session replay must not show: amounts, addresses, personal data, typed text. */
export function AmpBlockView({ block = false, ...props }: AmpBlockViewProps) {
  return <ReplayMask {...props} mask={block ? 'amp-block' : 'amp-mask'} />
}
