import { parseScannedCode } from './parseScannedCode'

const ethereum = '0x0123456789abcdef0123456789ABCDEF01234567'

test.each([
  ['bc1qabc', { value: 'bc1qabc' }],
  ['bitcoin:bc1qabc?amount=0.1&label=Rent', { value: 'bc1qabc', amount: '0.1' }],
  ['bitcoin:bc1qabc?label=to:bc1qother', { value: 'bc1qabc' }],
  ['bitcoin:bc1qabc?amount=&label=Rent', { value: 'bc1qabc' }],
  ['bitcoin:bc1qabc?amount=1e999', { value: 'bc1qabc' }],
  ['bitcoin:bc1qabc?amount=1.E+3', { value: 'bc1qabc' }],
  ['BITCOIN:BC1QABC?amount=0.1', { value: 'bc1qabc', amount: '0.1' }],
  [`ethereum:${ethereum}@0x1?value=1e18`, { value: ethereum }],
  [`ethereum:${ethereum}@1/transfer?address=0x1`, { value: `${ethereum}@1/transfer` }],
  ['GABC2', { value: 'GABC2' }],
  ['bitcoin:?amount=1', undefined],
  ['bitcoin:', undefined],
  ['', undefined],
])('reads the code "%s"', (code, result) => expect(parseScannedCode(code)).toEqual(result))
