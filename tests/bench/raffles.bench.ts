import type { Measure } from './results'

/** A draw in a raffle with four prizes, from the tap until the reel has shown the result. */
export const measure: Measure = async ({ openPhone, tell }) => {
  const phone = await openPhone({ at: '/#/pages/module/raffle/index' })
  await phone.see('.draw-button:enabled')
  // Whoever draws has first read what can be won. Meanwhile the start ends what it does in the background.
  await phone.until(() => performance.now() > 5000)
  const { longest } = await phone.work(async () => {
    await buyer.tap('.draw-button:enabled', '.reel')
    while (buyer.sees('.reel').length) await buyer.painted()
  })
  tell('The longest task while the reel slides', 50, longest)
  await phone.close()
}
