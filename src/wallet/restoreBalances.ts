export async function restoreBalances(): Promise<void> {}
