/** Where the factories' carriers start from. */
const homeProvince = 330000

/** What express costs in cents, by the weight in kilograms: a price for the first, another for each further one. */
export function freightOf(weight: number, provinceId: number): number {
  if (!weight) return 0
  const [first, further] = provinceId === homeProvince ? [600, 120] : [1000, 300]
  // Weights are sums of decimals: a gram too many is none.
  return first + further * Math.max(0, Math.ceil(weight - 1 - 1e-6))
}
