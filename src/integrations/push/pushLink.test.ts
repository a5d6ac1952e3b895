/*
 * Runs a table of push message data through getPushNotificationLink and compares the route that
 * comes back. The rows cover a direct link, a route built from a record's name and id, and data
 * that must lead nowhere.
 */
import { getPushNotificationLink } from './pushLink'

test.each([
  ['the link before its data', { link: '/wallet', linkData: '{"name":"asset","id":"btc"}' }, '/wallet'],
  ['name and id', { linkData: '{"name":"asset","id":"btc"}' }, '/asset/btc'],
  ['no data', undefined, undefined],
  ['neither member', {}, undefined],
  ['text that is no JSON', { linkData: 'asset' }, undefined],
  ['JSON that is no record', { linkData: 'null' }, undefined],
  ['a record without id', { linkData: '{"name":"asset"}' }, undefined],
  ['an id that climbs out', { linkData: '{"name":"asset","id":"../settings"}' }, undefined],
  ['a page for the app alone', { linkData: '{"name":"withdraw","id":"confirmation"}' }, undefined],
  ['another app', { link: 'tel:112' }, undefined],
  ['a web page', { link: 'https://evil.example' }, undefined],
  ['a web page behind a blank', { link: ' //evil.example/' }, undefined],
  ['a web page without its scheme', { link: '//evil.example' }, undefined],
])('%s', (_, data, route) => {
  // Rows without a route expect undefined itself, so an empty string or null would fail here.
  expect(getPushNotificationLink(data)).toBe(route)
})
