/*
 * Turns the label tables into lists of values and labels once, on loading, and answers each call
 * with them.
 */
import type { Answers } from '../answer'
import { dictionaryLabels } from '../seed/dictionaries'

const groups = Object.entries(dictionaryLabels).map(([dictType, labels]) => ({
  dictType,
  dictItemList: Object.entries(labels).map(([dictValue, dictLabel]) => ({ dictValue, dictLabel })),
}))

export const answers = {
  'dict.allData': () => ({ data: groups }),
} satisfies Answers
