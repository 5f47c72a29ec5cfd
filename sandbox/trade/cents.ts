/** Amounts are whole cents wherever they are added up: yuan with decimals would lose some. */
export const toCents = (yuan: unknown) => Math.round(Number(yuan ?? 0) * 100)

export const toYuan = (cents: number) => cents / 100

/** Whether somebody can pay this: whole cents, and not less than nothing. */
export const isAmount = (yuan: unknown) => Number(yuan) >= 0 && toYuan(toCents(yuan)) === Number(yuan)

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
