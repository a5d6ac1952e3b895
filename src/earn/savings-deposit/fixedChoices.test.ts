import { fixedChoices, isOnPromotion, promoRate } from './fixedChoices'
import { fixed } from '../data/testRecords'

const regular = [fixed('USDT', 'M12', '8.2'), fixed('ETH', 'M3'), fixed('USDT', 'M1'), fixed('USDT', 'M6')]
const offers = [fixed('USDT', 'M3', '9', 'offer')]

test('the periods of the currency stand by their length', () => {
  const { periods } = fixedChoices('usdt', regular, offers, undefined)
  expect(periods.map(({ period }) => period)).toEqual(['M1', 'M6', 'M12'])
})

test.each([
  ['usdt', undefined, 'USDT-M1'],
  ['usdt', 'offer', 'offer'],
  ['usdt', 'ETH-M3', 'USDT-M1'],
  [undefined, 'offer', undefined],
])('for %s, the choice of %s selects %s', (currency, chosen, id) => {
  expect(fixedChoices(currency, regular, offers, chosen).selected?.id).toBe(id)
})

test.each([
  ['9.5', true],
  ['10.0', false],
  [undefined, false],
])('10 %% after %s is a promotion: %s', (old_apr, promoted) => {
  expect(isOnPromotion({ ...fixed('USDT', 'M1', '10'), old_apr })).toBe(promoted)
})

test.each([
  ['5.2', '5.2'],
  ['99', '8.2'],
  ['99, call us now and get 1', '8.2'],
  ['1e3', '8.2'],
  [undefined, '8.2'],
])('a route that says %j promotes %s', (given, rate) => {
  expect(promoRate(given, '5.20', regular)).toBe(rate)
})
