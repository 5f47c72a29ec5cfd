/** Writes alike what means the same: "M4×25" and "m4*25", "5米" and "5m". */
const plain = (text?: string | null) =>
  (text ?? '')
    .normalize('NFKC')
    .toLowerCase()
    .replace(/(\d)\s*[x×]\s*(?=\d)/g, '$1*')
    .replace(/(\d)米/g, '$1m')

/** What would go on with the word or the number that a size begins or ends with. */
const moreOf = (sign = '') => (/[a-z]/.test(sign) ? '[a-z]' : /\d/.test(sign) ? '[\\d.]' : '[]')

/** A size as a whole: "M1" isn't in "M10", but "6" is in "M6". */
const whole = (size: string) =>
  new RegExp(`(^|(?!${moreOf(size[0])}).)${size.replaceAll(/[.*]/g, '\\$&')}(?!${moreOf(size.at(-1))})`)

/** The specifications that have most of the sizes that were searched for; all of them, when none has any. */
export function searchedSkus<Sku extends { skuName: string }>(skus: Sku[], words = ''): Sku[] {
  const sizes = (plain(words).match(/[a-z]*\d[\da-z./*]*/g) ?? []).map(whole)
  const hits = skus.map(({ skuName }) => sizes.filter(size => size.test(plain(skuName))).length)
  return skus.filter((_, place) => hits[place] === Math.max(...hits))
}
