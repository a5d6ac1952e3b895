/** How a card is named wherever its number is not asked for. */
export const maskedNumber = (last4: string) => `•••• ${last4}`
