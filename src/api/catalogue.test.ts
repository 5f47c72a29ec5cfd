/*
 * Walks the whole catalogue and reports the keys that hold a second entry object for a method and
 * address another key already has.
 */
import { expect, test } from 'vitest'
import { allEntries, type ApiEntry } from '.'

test('keys of one endpoint share its entry, and so its types', () => {
  const byEndpoint = new Map<string, ApiEntry>()
  const twice = allEntries().filter(([, entry]) => {
    const endpoint = `${entry.method} ${entry.url}`
    if (!byEndpoint.has(endpoint)) byEndpoint.set(endpoint, entry)
    return byEndpoint.get(endpoint) !== entry
  })
  expect(twice.map(([key]) => key)).toEqual([])
})
