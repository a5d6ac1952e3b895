export interface WhitelistingChange {
  mode: 'enable' | 'disable'
  /** Hours that new addresses are going to wait; 0 when whitelisting is switched off. */
  period: number
}
