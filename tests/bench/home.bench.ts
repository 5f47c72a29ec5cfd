import { startSandbox } from '../../sandbox'
import { buildPage } from '../build'
import type { OpenPhone } from './phone'
import { median, milliseconds, scrollThrough, timeToSee, type Measure } from './results'

const cards = 1000

/** The page that every buyer sees first. */
export const measure: Measure = async openPhone => {
  const answers = []
  const tasks = []
  for (let round = 0; round < 3; round++) {
    const phone = await openPhone()
    await phone.until(() => document.getElementsByClassName('goods-card').length > 0)
    answers.push(await phone.run(timeOfAnswers))
    tasks.push((await phone.work(() => phone.run(scrollThrough, 'goods-card', cards))).longest)
    await phone.close()
  }
  // Last, since a sandbox that has only just started is slow to answer.
  const goods = await timeToSee(openPhone, '.goods-tile', {})
  const empty = await timeToEmptyPage(openPhone)
  return [
    { what: 'Time to an empty page of the same libraries', measured: milliseconds(empty), goal: '' },
    {
      what: 'Time to the first goods of the home page',
      measured: milliseconds(goods),
      goal: `${milliseconds(1.5 * empty)}, and ${milliseconds(median(answers))} for the answers`,
    },
    {
      what: `Longest task while ${cards} goods are scrolled through, middle of three runs`,
      measured: milliseconds(median(tasks)),
      goal: '50 ms',
    },
  ]
}

async function timeToEmptyPage(openPhone: OpenPhone) {
  const server = await startSandbox({ serve: buildPage('tests/bench/empty') })
  const time = await timeToSee(openPhone, '#shown', { url: server.url })
  await server.close()
  return time
}

/** In the page. Calls run side by side, so their spans are joined before they are added up. */
function timeOfAnswers() {
  const calls = performance.getEntriesByType('resource').filter(({ name }) => name.includes('/api/'))
  let end = 0
  return calls.reduce((sum, { startTime, duration }) => {
    const begin = Math.max(startTime, end)
    end = Math.max(end, startTime + duration)
    return sum + Math.max(0, end - begin)
  }, 0)
}
