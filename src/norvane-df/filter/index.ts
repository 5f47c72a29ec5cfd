import dayjs from 'dayjs'
import { useDictStore } from '../store/dict'

/** A date and time for display, in the phone's own zone; an empty text for none. Tokens: yyyy, MM, dd, hh, mm, ss. */
export function formatDateTime(value?: string | number | null, format = 'yyyy-MM-dd hh:mm:ss'): string {
  if (!value) return ''
  const moment = dayjs(typeof value === 'string' ? standardForm(value) : value)
  return moment.isValid() ? moment.format(toDayjs(format)) : ''
}

/** Some phones read a time with a zone only as "2026-05-01T08:00:00+08:00". */
const standardForm = (time: string) =>
  time.replace(/^([\d-]+) /, '$1T').replace(/(:\d\d.*[+-]\d\d)(\d\d)$/, '$1:$2')

const toDayjs = (format: string) => format.replace('yyyy', 'YYYY').replace('dd', 'DD').replace('hh', 'HH')

/** The label of a stored code; the code itself when the dictionary holds none, and an empty text for no code. */
export function dictFilter(value: string | number | null | undefined, type: string): string | number {
  if (!type) {
    console.error('字典类型不能为空')
    return value ?? ''
  }
  const items = useDictStore().getDictsByType(type)
  return items.find(item => String(item.dictValue) === String(value))?.dictLabel ?? value ?? ''
}
