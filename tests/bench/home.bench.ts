import { startSandbox } from '../../sandbox'
import { buildPage } from '../build'
import type { OpenPhone } from './phone'
import { timeToSee, type Measure } from './results'

/** The page that every buyer sees first. */
export const measure: Measure = async ({ openPhone, tell }) => {
  const phone = await openPhone()
  await phone.see('.goods-card')
  const { longest } = await phone.work(() => buyer.scrollThrough('goods-card', 300))
  tell('Longest task while 300 goods of the home page are scrolled through', 50, longest)
  await phone.close()

  const empty = await timeToEmptyPage(openPhone)
  tell('An empty page of the same libraries', '', empty)
  // Last, since a sandbox that has only just started is slow to answer.
  const goods = await timeToSee(openPhone, '.goods-tile')
  tell('The first goods of the home page, less the answers', 1.5 * empty, goods)
}

async function timeToEmptyPage(openPhone: OpenPhone) {
  const server = await startSandbox({ serve: buildPage('tests/bench/empty') })
  const time = await timeToSee(openPhone, '#shown', { url: server.url })
  await server.close()
  return time
}
