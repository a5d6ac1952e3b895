/*
 * Pins down the grouping of the number, the dropping of empty lines and the escaping of the
 * address.
 */
import { cardDetailLines, issuerPageFrame } from './revealTexts'

// Fifteen digits leave a last group of three, with no blank after it.
test('a number is shown in fours and copied without blanks; what is empty has no line', () => {
  const lines = cardDetailLines({
    holder: '',
    number: '378282246310005',
    expiry: '',
    code: '',
    country: 'Peru',
  })
  expect(lines).toMatchObject([
    { shown: '3782 8224 6310 005', value: '378282246310005', secret: true },
    { shown: 'Peru', secret: false },
  ])
})

test("the issuer's address cannot leave its attribute", () => {
  expect(issuerPageFrame('https://issuer.test/?a=1&b="><script>', '#fff')).toContain(
    'src="https://issuer.test/?a=1&#38;b=&#34;&#62;&#60;script&#62;"',
  )
})
