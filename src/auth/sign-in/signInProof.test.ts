import { getK, hex, mmh } from './signInProof'

test('the checksum weighs each unit by its place', () => {
  expect(getK('a')).toBe(0)
  expect(getK('abc')).toBe(295)
})

test('a byte below 16 has one digit, others the digits of their UTF-8 form', () => {
  expect(hex('\t€')).toBe('9e282ac')
})

// Published values of the algorithm, with every length of the last block.
test.each([
  ['', 0, 0],
  ['', 1, 0x514e28b7],
  ['test', 0, 0xba6bd213],
  ['Hello, world!', 0x9747b28c, 0x24884cba],
  ['aaa', 0x9747b28c, 0x283e0130],
  ['aa', 0x9747b28c, 0x5d211726],
  ['a', 0x9747b28c, 0x7fa09ea6],
])('the hash of "%s" with seed %i', (text, seed, hash) => {
  expect(mmh(text, seed)).toBe(hash)
})
