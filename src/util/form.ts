import { computed, reactive } from 'vue'
import { showToast } from '@/shell'
import { isMobile } from './mobile'

/** A check of one field and the message for the user when it fails. */
export interface Rule {
  passes: (value: string) => boolean
  message: string
}

export type Rules<Fields> = { [Name in keyof Fields]?: Rule[] }

type Name<Fields> = keyof Fields & string

/** The names of the fields that hold a text. */
type TextName<Fields> = { [Key in Name<Fields>]: Fields[Key] extends string ? Key : never }[Name<Fields>]

export const required = (message: string): Rule => ({ passes: value => value.trim() !== '', message })

export const lengthBetween = (least: number, most: number, message: string): Rule => ({
  passes: value => value.length >= least && value.length <= most,
  message,
})

export const mobileNumber = (message: string): Rule => ({ passes: isMobile, message })

/** The first failing rule's message of every field that fails, in the order of the fields. */
export function failuresOf<Fields extends object>(form: Fields, rules: Rules<Fields>) {
  const failures: Partial<Record<Name<Fields>, string>> = {}
  for (const name of Object.keys(form) as Name<Fields>[]) {
    const failing = rules[name]?.find(rule => !rule.passes(String(form[name] ?? '')))
    if (failing) failures[name] = failing.message
  }
  return failures
}

/**
 * The fields of a form with their checks. What fails is shown after `validate`; with `live` already as the user
 * edits or leaves a field.
 */
export function useForm<Fields extends object>(
  fields: Fields,
  rules: Rules<Fields>,
  { live = false }: { live?: boolean } = {},
) {
  const form = reactive(fields) as Fields
  const failures = computed(() => failuresOf(form, rules))
  const checked = reactive(new Set<string>())

  /** Checks the whole form and tells the user of the first failure. */
  function validate(): boolean {
    Object.keys(form).forEach(name => checked.add(name))
    const [first] = Object.values<string | undefined>(failures.value)
    if (first) showToast(first)
    return !first
  }

  /** What binds a `van-field` to a text of the form: `v-bind="field('mobile')"`. */
  function field(name: TextName<Fields>) {
    const check = () => void (live && checked.add(name))
    return {
      modelValue: form[name] as string,
      'onUpdate:modelValue': (value: string) => {
        Object.assign(form, { [name]: value })
        check()
      },
      onBlur: check,
      errorMessage: checked.has(name) ? failures.value[name] : undefined,
    }
  }

  return { form, field, validate }
}
