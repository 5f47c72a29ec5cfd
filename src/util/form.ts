import { computed, inject, provide, reactive, useId, type InjectionKey } from 'vue'
import {
  byKeys,
  hideKeyboard,
  hideToast,
  moveFocus,
  onBeforeLeave,
  showModal,
  showToast,
  stopsOf,
} from '@/shell'
import { useFormDraft, type DraftOptions } from './formDraft'
import { isMobile } from './mobile'
import { useBusy } from './useBusy'

/** What a field has to meet, and what the user is told when it doesn't. */
export interface Rule<Value = unknown, Form = unknown> {
  passes: (value: Value, form: Form) => boolean
  message: string | ((value: Value) => string)
  /** The field has to be filled in, which its label shows. */
  required?: boolean
  /** The message stands below the field while the user fills it in. The form can be sent all the same. */
  advice?: boolean
}

/** The rules of every field. They are checked in this order, and the first one that is broken is told. */
export type Rules<Form> = { [Name in keyof Form]?: Rule<Form[Name], Form>[] }

/** As back ends see it, the text "0" is filled in and the number 0 isn't. */
export const isFilled = (value: unknown) =>
  Boolean(Array.isArray(value) ? value.length : typeof value === 'string' ? value.trim() : value)

export const required = (message: string): Rule => ({ passes: isFilled, message, required: true })

export const lengthBetween = (least: number, most: number, message: string): Rule<string> => ({
  passes: ({ length }) => length >= least && length <= most,
  message,
})

export const mobileNumber = (message: string): Rule<string> => ({ passes: isMobile, message })

/** Makes rules that only advise. */
export const advice = <Value>(...rules: Rule<Value>[]) => rules.map(rule => ({ ...rule, advice: true }))

type Name<Form> = keyof Form & string

/** Every rule that a form breaks, with its field. */
const brokenRules = <Form extends object>(form: Form, rules: Rules<Form>) =>
  (Object.keys(rules) as Name<Form>[]).flatMap(name => {
    // Back ends know no difference between an empty text and none.
    const value = form[name] ?? ('' as Form[typeof name])
    return rules[name]!.filter(({ passes }) => !passes(value, form)).map(({ message, ...rule }) => ({
      ...rule,
      name,
      message: typeof message === 'string' ? message : message(value),
    }))
  })

/** The broken rules that keep a form from being sent. */
const obstaclesOf = <Form extends object>(form: Form, rules: Rules<Form>) =>
  brokenRules(form, rules).filter(({ advice }) => !advice)

/** The first of them. */
export const obstacleOf = <Form extends object>(form: Form, rules: Rules<Form>) =>
  obstaclesOf(form, rules).at(0)

/** What a row shows of its field's rules. */
export interface RowState {
  id?: string
  required?: boolean
  /** The field breaks a rule. */
  failed?: boolean
  /** What is wrong, in words for the user. */
  problem?: string
}

/** Asks before the user leaves what he has filled in and not sent. */
export const askToLeave = () =>
  showModal({
    content: '填写的内容还没有提交，确定离开吗？',
    cancelText: '继续填写',
    confirmText: '离开',
  })

const lock: InjectionKey<() => boolean> = Symbol('lock')

/**
 * Nothing can be changed in the rows of a form while it is being sent: it would be lost, though the user is told that all
 * is saved. A form does so by itself for what it `submit`s.
 */
export const lockRows = (isSending: () => boolean) => provide(lock, isSending)

/** Tells a row whether it is locked. */
export const useRowLock = () => inject(lock, () => false)

interface FormOptions<Form> extends DraftOptions<Form> {
  live?: boolean
  long?: boolean
  /**
   * Loads what a long form changes once more before that is sent: another phone may have changed it, too. Without it
   * nothing is sent.
   */
  latest?: () => Promise<Partial<Form> | undefined>
  /** Asks in a way of its own before a long form is closed, and tells whether it may be. */
  leaves?: (unsent: boolean) => boolean | Promise<boolean>
}

/**
 * A form: its fields, their rules and the way to send them. Fields that break a rule are marked once the user wants
 * to send the form; with `live` already as he fills them in. A `long` form says below each of them what it lacks. It
 * asks before the page is closed with what has been filled in, keeps it open while that is being sent, and has it again
 * after a login that ended meanwhile, with a `draft` also after an app that did: `resumed` tells so. What has been sent in
 * another way than by `submit` is `settle`d.
 */
export function useForm<Form extends object>(
  fields: Form,
  rules: Rules<NoInfer<Form>> = {},
  { live = false, long = false, latest, leaves, ...keeping }: FormOptions<NoInfer<Form>> = {},
) {
  const id = useId()
  const form = reactive(fields) as Form
  const { busy, run } = useBusy()
  lockRows(() => busy.value)
  const broken = computed(() => brokenRules(form, rules))
  const checked = reactive(new Set<string>())

  let unsent = false
  const draft = long ? useFormDraft(form, keeping) : undefined
  const resumed = Boolean(draft?.resumed)
  if (resumed) touch()
  /** Who has taken back what he had typed has nothing to lose. */
  const isUnsent = () => unsent && Boolean(draft?.hasChanges())
  if (long)
    onBeforeLeave((_to, closes) => {
      if (!closes) return true
      // A refusal would find the page closed, and with it what has been filled in.
      return !busy.value && (leaves ? leaves(isUnsent()) : !isUnsent() || askToLeave())
    })
  /** Notes what the user has filled in elsewhere than in a bound row. */
  function touch() {
    unsent = true
  }

  function settle() {
    unsent = false
    draft?.settle()
  }
  const takeRecord = (record: Partial<Form>) => draft?.takeRecord(record)

  let isChecked = !latest
  /** Tells whether what has been filled in may be sent. After a first try the record may have changed by that. */
  async function isLatest() {
    if (isChecked) return true
    const record = await latest?.()
    return (isChecked = Boolean(record && takeRecord(record)))
  }

  /** Tells that the phone had kept something else for a field. Only what he has typed says anything to him. */
  function outdatedText(name: Name<Form>, isTyped: boolean) {
    const before = draft?.outdatedOf(name)
    if (before === undefined) return
    return `这里后来有变化，您填的${isTyped && before && typeof before === 'string' ? `“${before}”` : '内容'}没有保留`
  }

  /** What binds a row that has a control of its own: `v-bind="row('photos')"`. */
  function row(name: Name<Form>, isTyped = false): RowState {
    const mine = checked.has(name) ? broken.value.filter(rule => rule.name === name) : []
    return {
      id: `${id}-${name}`,
      required: rules[name]?.some(rule => rule.required),
      failed: mine.length > 0,
      problem: mine.find(rule => long || rule.advice)?.message ?? outdatedText(name, isTyped),
    }
  }

  /** What binds a row to a field: `v-bind="field('mobile')"`. */
  function field<Key extends Name<Form>>(name: Key) {
    const check = () => void (live && checked.add(name))
    /** What opens above the form takes the focus, too. Nobody has left the field by that. */
    function checkIfLeft() {
      const now = document.activeElement?.closest(`[id^="${id}-"]`)
      if (now && now.id !== `${id}-${name}`) check()
    }
    return {
      ...row(name, true),
      modelValue: form[name],
      'onUpdate:modelValue': (value: Form[Key]) => {
        form[name] = value
        touch()
        check()
      },
      // A message may need two lines. Whoever leaves the field by a tap on another one is to hit that first.
      onFocusout: () => void setTimeout(checkIfLeft, 200),
    }
  }

  /**
   * Checks the whole form, or a part of it by that part's rules. Tells the user what stands in its way, and brings the
   * field into sight.
   */
  function validate(part: Rules<Form> = rules): boolean {
    Object.keys(part).forEach(name => checked.add(name))
    const obstacles = obstaclesOf(form, part)
    const obstacle = obstacles.at(0)
    if (obstacle) {
      // Where each row says what it lacks, the user begins with the first of them on the page.
      const marked = (long ? obstacles : [obstacle]).map(({ name }) => `[id="${id}-${name}"]`)
      const place = document.querySelector<HTMLElement>(marked.join())
      // It would cover the message, so only who goes by keys gets into the field itself.
      hideKeyboard()
      place?.scrollIntoView({ block: 'nearest' })
      place?.setAttribute('tabindex', '-1')
      const start = place && byKeys.value ? stopsOf(place)[0] : place
      start?.focus({ preventScroll: true })
      showToast(obstacle.message, { beside: place, stays: true })
    } else hideToast()
    return !obstacle
  }

  /** Runs a step with a form that is in order, one step at a time. The button shows `busy` meanwhile. */
  const submit = (step: () => unknown) =>
    run(async () => {
      if (!validate()) return
      // He would type on in a locked row.
      hideKeyboard()
      if (!(await isLatest())) return
      await step()
      settle()
      // A form that stays open may be empty again, and that is no mistake.
      checked.clear()
      // Whoever goes by keys writes on where he was.
    }).finally(() => byKeys.value && moveFocus())

  return { form, field, row, touch, validate, submit, busy, resumed, settle, takeRecord, isLatest }
}

/** Binds the rows of a part of a form that is a component of its own. */
export type FieldOf<Form extends object> = ReturnType<typeof useForm<Form>>['field']
