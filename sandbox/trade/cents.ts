/** Amounts are whole cents wherever they are added up: yuan with decimals would lose some. */
export const toCents = (yuan: unknown) => Math.round(Number(yuan ?? 0) * 100)

export const toYuan = (cents: number) => cents / 100

/** Whether somebody can pay this: whole cents, and not less than nothing. What is left out is nothing. */
export function isAmount(yuan: unknown) {
  const cents = toCents(yuan)
  return Number.isSafeInteger(cents) && cents >= 0 && toYuan(cents) === Number(yuan ?? 0)
}

/** Divides an amount in proportion to the weights, to the last cent. */
export function spread(amount: number, weights: number[]): number[] {
  const whole = weights.reduce((sum, weight) => sum + weight, 0)
  let given = 0
  let passed = 0
  return weights.map(weight => {
    passed += weight
    const share = (whole ? Math.round((amount * passed) / whole) : 0) - given
    given += share
    return share
  })
}
