/** "IRIS109" for iris@example.com with the id 100109. */
export const referralCode = (id: string, email: string): string =>
  (email.split('@')[0] ?? '').toUpperCase() + id.slice(-3)
