import { getRandomBytes, randomUUID } from 'expo-crypto'

/** From the system's cryptographic source. */
export interface Random {
  uuid(): string
  bytes(count: number): Uint8Array
}

export const random: Random = { uuid: randomUUID, bytes: getRandomBytes }
