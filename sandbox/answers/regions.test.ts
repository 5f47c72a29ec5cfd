/*
 * Walks down the tree of regions from id 0, level by level, and checks its depth and its ids.
 */
import { expect, it } from 'vitest'
import { World } from '../world'
import { regionsWithin } from './regions'

it('lists regions four levels deep in every branch, each under an id of its own', () => {
  const within = regionsWithin(
    new World(
      () => {},
      async () => {},
      () => {},
    ),
  )
  const inside = (id: number) => within.get(id) ?? []
  const provinces = inside(0)
  const cities = provinces.flatMap(({ id }) => inside(id))
  const districts = cities.flatMap(({ id }) => inside(id))
  const streets = districts.flatMap(({ id }) => inside(id))

  expect(provinces).toHaveLength(34)
  expect(districts).toContainEqual({ id: 330784, name: '永康市' })
  // Nothing above the streets may be without children, which is what makes every branch four
  // levels deep.
  expect([...provinces, ...cities, ...districts].filter(({ id }) => !inside(id).length)).toEqual([])
  const all = [...provinces, ...cities, ...districts, ...streets]
  // A set drops repeated ids, so equal sizes mean there are none, even across levels.
  expect(new Set(all.map(({ id }) => id)).size).toBe(all.length)
})
