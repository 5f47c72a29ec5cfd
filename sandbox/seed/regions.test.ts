/*
 * Walks the tree from 0 through provinces, cities and districts to streets, then checks that no
 * region above the streets is empty and that no id occurs twice across all four levels together.
 */
import { expect, it } from 'vitest'
import { regionsWithin } from './regions'

it('lists regions four levels deep in every branch, each under an id of its own', () => {
  const provinces = regionsWithin(0)
  const cities = provinces.flatMap(({ id }) => regionsWithin(id))
  const districts = cities.flatMap(({ id }) => regionsWithin(id))
  const streets = districts.flatMap(({ id }) => regionsWithin(id))

  expect(provinces).toHaveLength(34)
  expect(districts).toContainEqual({ id: 330784, name: '永康市' })
  expect([...provinces, ...cities, ...districts].filter(({ id }) => !regionsWithin(id).length)).toEqual([])
  const all = [...provinces, ...cities, ...districts, ...streets]
  expect(new Set(all.map(({ id }) => id)).size).toBe(all.length)
})
