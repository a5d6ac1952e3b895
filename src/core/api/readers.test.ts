/*
 * Feeds raw values to the readers and checks what comes out. The table goes through tryRead, which
 * turns the unreadable mark into undefined, so an expected undefined means a rejected value. The
 * last test goes through readResult, where the same rejection has to become a thrown UnknownError.
 */
import { UnknownError } from '../errors'
import {
  decimal,
  dictionary,
  identifier,
  json,
  list,
  money,
  nullable,
  oneOf,
  optional,
  orElse,
  readResult,
  record,
  text,
  time,
  tryRead,
  wholeList,
  webAddress,
  type Reader,
} from './readers'

const bitcoin = { asset: 'BTC', amount: '0.10' }

// '0.10' is already in plain digits and comes back untouched, last zero included, while 5e-8 is a
// number and is written out by way of toDecimal.
test.each<[string, Reader<unknown>, unknown, unknown]>([
  ['an amount keeps its digits', decimal, '0.10', '0.10'],
  ['an exponent is written out', decimal, 5e-8, '0.00000005'],
  ['an endless exponent', decimal, '1e999999999', undefined],
  ['no number', decimal, Number.NaN, undefined],
  ['an empty amount is not zero', decimal, '', undefined],
  ['a record is no amount', decimal, {}, undefined],
  ['a counted id', identifier, 7, '7'],
  ['words are no time', time, 'May 5', undefined],
  ['a page', webAddress, 'https://issuer.test/card?id=1', 'https://issuer.test/card?id=1'],
  ['a page of the local back end', webAddress, 'http://localhost/pages/card', 'http://localhost/pages/card'],
  ['a page that anybody on the way could change', webAddress, 'http://issuer.test/card', undefined],
  ['a script for a page', webAddress, ' javascript:alert(1)//https://issuer.test', undefined],
  ['another app', webAddress, 'intent://pay#Intent;scheme=https;end', undefined],
  ['no address', webAddress, 'issuer.test/card', undefined],
  ['an unknown choice', oneOf(['credit', 'debit']), 'loan', undefined],
  ['a list without its broken items', list(money), [null, bitcoin, { asset: 'ETH' }], [bitcoin]],
  ['a list that must be whole', wholeList(money), [bitcoin, null], undefined],
  ['a dictionary without its broken entries', dictionary(decimal), { btc: 1, eth: [] }, { btc: '1' }],
  ['a list is no record', record({}), [], undefined],
  ['JSON that does not parse', json(money), '{"asset', undefined],
  [
    'members that may be missing, and one that nobody described',
    record({ apy: nullable(decimal), memo: optional(text), name: orElse(text, '') }),
    { apy: 'high', name: 4, secret: 1 },
    { apy: null, name: '' },
  ],
])('%s', (_, reader, value, expected) => {
  // Strict, because a member that is undefined differs here from one that is absent: the
  // unreadable memo must leave no key behind.
  expect(tryRead(reader, value)).toStrictEqual(expected)
})

test.each([null, '<html>', {}, { result: null }, { result: { asset: 'BTC' } }])(
  '%j fails its request',
  (answer) => {
    // The first four answers give the money reader undefined or null; the last reaches it as a
    // record without an amount.
    expect(() => readResult(money, answer)).toThrow(UnknownError)
  },
)
