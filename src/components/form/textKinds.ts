import type { FieldProps } from 'vant'
import { mobileOf } from '@/util/mobile'

export type TextKind = 'text' | 'textarea' | 'number' | 'digit' | 'longDigit' | 'mobile' | 'code' | 'password'

/** The kinds of text that forms ask for: each with its keyboard, its limits and what the phone may fill in. */
export const textKinds: Record<TextKind, Partial<FieldProps>> = {
  text: {},
  textarea: { type: 'textarea', rows: 1, autosize: true, showWordLimit: true },
  /** With a decimal point. */
  number: { type: 'number' },
  digit: { type: 'digit' },
  /** Room for a hint that needs two lines. */
  longDigit: {
    type: 'textarea',
    rows: 1,
    autosize: true,
    inputmode: 'numeric',
    formatter: text => text.replace(/\D/g, ''),
  },
  mobile: { type: 'tel', autocomplete: 'tel', formatter: mobileOf },
  code: { type: 'digit', autocomplete: 'one-time-code', maxlength: 6 },
  password: { type: 'password', autocomplete: 'off', maxlength: 64 },
}
