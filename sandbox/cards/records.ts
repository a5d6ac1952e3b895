import type { Money, Time } from '../world/state.ts'

interface Limit {
  amount: Money
  frequency: 'DAILY'
}

export interface Card {
  id: string
  status: 'ACTIVE' | 'FROZEN' | 'BLOCKED' | 'DELETED' | 'EXPIRED'
  last4: string
  type: 'VIRTUAL'
  name: string
  /** The asset that pays for it. */
  wallet: string
  /** "08/29" */
  expiry_at: string
  pan: string
  cvc: string
  pin: string | null
  limits: Limit[]
  token_wallets: { wallet: 'APPLE' | 'GOOGLE' }[]
  /** How its number is handed out. */
  reveal: 'encrypted' | 'page'
}

export type CardIntent = Pick<Card, 'name' | 'wallet'>

export interface Application {
  status:
    | 'NEEDS_VERIFICATION'
    | 'COUNTRY_NOT_ALLOWED'
    | 'NOT_NEEDED'
    | 'NEEDS_APPLICATION'
    | 'APPROVED'
    | 'FAILED'
    | 'ACTION_REQUIRED'
    | 'IN_PROGRESS'
  substatus: string
  /** In place of the usual ones. */
  occupations?: { code: string; description: string }[]
  card_result?: { status: 'PENDING' | 'COMPLETED' | 'FAILED' }
  /** In place of the sandbox's own page. */
  application_completion_link?: string
  /** The card that was applied for. */
  card_intent?: CardIntent
}

export interface CardTransaction {
  transaction_id: string
  type: 'PAYMENT' | 'REFUND'
  status: 'PENDING' | 'VOID' | 'DECLINED' | 'CLEARED'
  merchant_name: string
  created_at: Time
  bill_value: Money
  transaction_value: Money
  wallet_value: Money
  fee: Money
  card: { id: string; last4: string }
  decline_reason_message: string
  status_history: { event: string; created_at: Time; bill_value: Money; transaction_value: Money }[]
}
