import dayjs from 'dayjs'
import { useDictStore } from '../store/dict'

/** A date and time for display; an empty text for none. Tokens: yyyy, MM, dd, hh, mm, ss. */
export function formatDateTime(value?: string | number | null, format = 'yyyy-MM-dd hh:mm:ss'): string {
  if (!value) return ''
  // Slashes, since some systems read a text with dashes as a time in UTC.
  const moment = dayjs(typeof value === 'string' ? value.replaceAll('-', '/') : value)
  return moment.isValid() ? moment.format(toDayjs(format)) : ''
}

const toDayjs = (format: string) => format.replace('yyyy', 'YYYY').replace('dd', 'DD').replace('hh', 'HH')

/** An amount of money with two decimals and thousands separators. */
export function amount(value?: string | number | null): string {
  const number = Number(value ?? 0)
  return number.toLocaleString('zh-CN', { minimumFractionDigits: 2, maximumFractionDigits: 2 })
}

export const toThousandFilter = (value: string | number) => Number(value).toLocaleString('zh-CN')

/** The label of a stored code; the code itself when the dictionary holds none. */
export function dictFilter(value: string | number, type: string): string | number {
  if (!type) {
    console.error('字典类型不能为空')
    return value
  }
  const items = useDictStore().getDictsByType(type)
  return items.find(item => String(item.dictValue) === String(value))?.dictLabel ?? value
}
