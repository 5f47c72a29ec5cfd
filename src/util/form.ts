import { reactive, ref } from 'vue'
import { showToast } from '@/shell'

/** A check of one field and the message for the user when it fails. */
export interface Rule {
  passes: (value: string) => boolean
  message: string
}

export type Rules<Fields> = { [Name in keyof Fields]?: Rule[] }

export const required = (message: string): Rule => ({ passes: value => value.trim() !== '', message })

export const lengthBetween = (least: number, most: number, message: string): Rule => ({
  passes: value => value.length >= least && value.length <= most,
  message,
})

/** The first failing rule's message of every field that fails, in the order of the fields. */
export function failuresOf<Fields extends object>(form: Fields, rules: Rules<Fields>) {
  const failures: { [Name in keyof Fields]?: string } = {}
  for (const name of Object.keys(form) as (keyof Fields)[]) {
    const failing = rules[name]?.find(rule => !rule.passes(String(form[name] ?? '')))
    if (failing) failures[name] = failing.message
  }
  return failures
}

/** The fields of a form with their checks. A field that failed its last check is marked. */
export function useForm<Fields extends Record<string, string>>(fields: Fields, rules: Rules<Fields>) {
  const form = reactive({ ...fields }) as Fields
  const failures = ref<Partial<Record<keyof Fields, string>>>({})

  /** Checks one field, as the user types or leaves it. */
  function check(name: keyof Fields) {
    const message = failuresOf(form, rules)[name]
    failures.value = { ...failures.value, [name]: message }
  }

  /** Checks the whole form and tells the user of the first failure. */
  function validate(): boolean {
    failures.value = failuresOf(form, rules)
    const first = Object.values(failures.value)[0] as string | undefined
    if (first) showToast(first)
    return !first
  }

  /** What binds an input to a field, with the message of its last check: `v-bind="field('mobile')"`. */
  const field = (name: keyof Fields) => ({
    modelValue: form[name],
    'onUpdate:modelValue': (value: string) => Object.assign(form, { [name]: value }),
    failure: failures.value[name],
    onCheck: () => check(name),
  })

  return { form, field, validate }
}
