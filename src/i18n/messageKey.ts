import type en from './messages/en.json'

type PluralForm = 'one' | 'other'
type Path<Parent extends string, Name extends string> = Parent extends '' ? Name : `${Parent}.${Name}`

/** Every path to a leaf, with the leaf, as a union of pairs. */
type Leaves<Node, Parent extends string = ''> = {
  [Name in keyof Node & string]: Node[Name] extends string | readonly unknown[]
    ? [Path<Parent, Name>, Node[Name]]
    : keyof Node[Name] extends PluralForm
      ? [Path<Parent, Name>, string]
      : Leaves<Node[Name], Path<Parent, Name>>
}[keyof Node & string]

type Leaf = Leaves<typeof en>
type TextKey = Extract<Leaf, [string, string]>[0]

/** The lists of the catalogue by key: texts, or records of texts. */
export type MessageLists = { [Entry in Exclude<Leaf, [string, string]> as Entry[0]]: Entry[1] }
export type MessageListKey = keyof MessageLists

/** One element of a list of texts, or one field of an element of a list of records. */
type ListElementKey = {
  [Key in MessageListKey]: MessageLists[Key] extends readonly string[]
    ? `${Key}.${number}`
    : `${Key}.${number}.${'title' | 'description'}`
}[MessageListKey]

/** Groups whose last name is a value of the server. It may send one that has no text: the lookup is then empty. */
type ServerValueKey = `${
  | 'address-book.status'
  | 'api-errors'
  | 'borrow.credit-line-details.history-types'
  | 'borrow.repayment.fields'
  | 'borrow.statuses'
  | 'card.transactions.details.status-history.event'
  | 'card.wallet-section.types'
  | 'earn.period'
  | 'fiat-account-details'
  | 'payment-names'
  | 'settings-screen.account-type.types'
  | 'statuses'
  | 'verification.status'
  | 'wallet-history-screen.payments.type'
  | 'wallet-history-screen.transactions.type'}.${string}`

/** A key of the message catalogue that yields a text. */
export type MessageKey = TextKey | ListElementKey | ServerValueKey
