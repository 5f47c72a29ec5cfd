/*
 * Keeps the follow relation of the second-hand market as one list of pairs held in the world's
 * state. The first reading of that list builds it from the seeded people, and the functions below
 * search it or change it in place, so they all have to work on the same array.
 */
import { now, day } from '../clock'
import { worldState, type World } from '../world'
import { fans, otherSellers } from './people'

/** Who follows whom, by their ids, and since when. */
export interface Follow {
  fan: number
  seller: number
  time: number
}

/** The latest first. */
export const follows = worldState('usedFollows', (world): Follow[] => {
  const pairs = [
    ...fans.map(({ id }) => [id, 1001]),
    ...[1002, fans[1].id, fans[4].id, ...otherSellers.slice(0, 6).map(({ id }) => id)].map(id => [1001, id]),
    ...fans.slice(0, 3).map(({ id }) => [id, 1002]),
    ...fans.flatMap(({ id }, index) => otherSellers.slice(index % 9).map(seller => [id, seller.id])),
  ]
  // The place in the list doubles as the age in days: the first pair starts now, the one at index
  // 3 three days earlier, so the seed is already in order.
  return pairs.map(([fan, seller], age) => ({ fan, seller, time: now(world) - age * day }))
})

export const isFollowing = (world: World, fan: number, seller: number) =>
  follows(world).some(follow => follow.fan === fan && follow.seller === seller)

export const fansOf = (world: World, id: number) => follows(world).filter(({ seller }) => seller === id)
export const followedBy = (world: World, id: number) => follows(world).filter(({ fan }) => fan === id)

export function follow(world: World, fan: number, seller: number) {
  // Following again changes nothing, so the first time stays and no pair gets in twice this way.
  if (!isFollowing(world, fan, seller)) follows(world).unshift({ fan, seller, time: now(world) })
}

/** Tells whether he did. */
export function unfollow(world: World, fan: number, seller: number) {
  const list = follows(world)
  const place = list.findIndex(other => other.fan === fan && other.seller === seller)
  if (place >= 0) list.splice(place, 1)
  return place >= 0
}
