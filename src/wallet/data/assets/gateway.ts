import type { GateConfig } from '../finance/configRecords'

export const PAYMENT_GATEWAYS = {
  SWIFT: 'swift',
  SEPA: 'sepa',
  FPS: 'fps',
  ADV_CASH: 'advcash',
  /** The crypto networks. */
  MANUAL: 'manual',
  ALFABANK: 'alfabank',
  CARD: 'card',
  BANK_CARD: 'bank_card',
} as const
type PaymentGateway = (typeof PAYMENT_GATEWAYS)[keyof typeof PAYMENT_GATEWAYS]

export type FiatPaymentType = 'sepa' | 'swift' | 'fps'

export function isFiatPaymentType(type: string | null | undefined): type is FiatPaymentType {
  return type === 'sepa' || type === 'swift' || type === 'fps'
}

/** One way in or out of an asset: a crypto network or a bank rail. Amounts and fees are decimal texts. */
export interface Gateway {
  /** Also the key of the network's texts in `gatesConfig`. */
  name: string
  type: PaymentGateway | null
  minAmountDeposit: string | null
  minAmountWithdrawal: string | null
  deactivateDeposit: boolean
  deactivateWithdrawal: boolean
  enabledDeposit: boolean
  enabledWithdrawal: boolean
  feeBaseDeposit: string | null
  feeBaseWithdrawal: string | null
  feePercentDeposit: string | null
  feePercentWithdrawal: string | null
  network: { enabled: boolean; default: boolean; code?: string; position?: number }
  withdrawDecimals: number
  /** Confirmations that a deposit needs, and the minutes that they usually take. */
  depositConfirmationTarget: number | null
  depositConfirmationMeanMin: number | null
}

const closedNetwork = { default: false, enabled: false, position: 9999 }

export function readGateway({ name, type, network, deposit, withdraw }: GateConfig): Gateway {
  return {
    name: name ?? '',
    type: type ?? null,
    minAmountDeposit: deposit?.minimal_amount ?? null,
    minAmountWithdrawal: withdraw?.minimal_amount ?? null,
    deactivateDeposit: deposit?.deactivate ?? false,
    deactivateWithdrawal: withdraw?.deactivate ?? false,
    enabledDeposit: deposit?.enabled ?? true,
    enabledWithdrawal: withdraw?.enabled ?? true,
    feeBaseDeposit: deposit?.fee_base ?? null,
    feeBaseWithdrawal: withdraw?.fee_base ?? null,
    feePercentDeposit: deposit?.fee_percent ?? null,
    feePercentWithdrawal: withdraw?.fee_percent ?? null,
    network: network ?? closedNetwork,
    withdrawDecimals: withdraw?.decimals ?? 8,
    depositConfirmationTarget: deposit?.confirmations_target ?? null,
    depositConfirmationMeanMin: deposit?.confirmations_mean_min ?? null,
  }
}
