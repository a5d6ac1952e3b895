/*
 * Checks that the explanation texts carry the server's terms unchanged and that their messages
 * leave no placeholder open in any language.
 */
import { i18n } from '@/i18n/i18n'
import { languageCodes } from '@/i18n/languages'

import { fixedTexts, flexibleTexts, stakingTexts } from './explanationTexts'
import { fixed, flex, pool } from '../data/testRecords'

/**
 * The trailing zero of `0.010` matters: turning the amount into a number would lose it.
 */
const pools = [pool('TRX', '1'), pool('SOL', '0.010')]

test('the terms are named as the server gave them', () => {
  expect(stakingTexts(pools, 'en').values).toMatchObject({
    min_deposits: 'TRX — 1 TRX and SOL — 0.010 SOL',
    unbonding_periods: 'TRX ~2–3 days and SOL ~2–3 days',
  })
})

test.each(languageCodes)('every page reads whole in %s', (locale) => {
  const pages = [
    flexibleTexts([flex('BTC', '1')], locale),
    fixedTexts([fixed('BTC', 'M1')], locale),
    stakingTexts(pools, locale),
  ]
  for (const { introduction, steps, rate, values } of pages) {
    const keys = [introduction, ...[...steps, rate].flatMap(({ title, description }) => [title, description])]
    // The pattern wants at least one character and no braces, so an empty message or an unfilled
    // placeholder fails.
    for (const key of keys) expect(i18n.t(key, { ...values, locale })).toMatch(/^[^{}]+$/)
  }
})
