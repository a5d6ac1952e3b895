import { parseScannedCode } from './parseScannedCode'

test.each([
  ['bc1qabc', { value: 'bc1qabc' }],
  ['bitcoin:bc1qabc?amount=0.1&label=Rent', { value: 'bc1qabc', amount: '0.1' }],
  ['bitcoin:bc1qabc?label=to:bc1qother', { value: 'bc1qabc' }],
  ['bitcoin:bc1qabc?amount=&label=Rent', { value: 'bc1qabc' }],
  ['BITCOIN:BC1QABC?amount=0.1', { value: 'bc1qabc', amount: '0.1' }],
  ['GABC2', { value: 'GABC2' }],
  ['bitcoin:?amount=1', undefined],
  ['bitcoin:', undefined],
  ['', undefined],
])('reads the code "%s"', (code, result) => expect(parseScannedCode(code)).toEqual(result))
