import { money } from '@/util/money'

/** The text of an amount after another key, or why it doesn't take that. A second point does nothing. */
export function withKey(text: string, key: string): { text: string; problem?: string } {
  if (key === '.' && text.includes('.')) return { text }
  if (/\.\d\d$/.test(text)) return { text, problem: '最高两位小数' }
  return { text: text + key }
}

/** A typed amount as it is read: "007" is 7. A point alone is none. */
export const amountIn = (text: string) => (/\d/.test(text) ? money(text).toFixed() : '')
