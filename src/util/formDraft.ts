import { onScopeDispose, shallowReactive, watch } from 'vue'
import { buyerStorage } from '@/norvane-df/buyerStorage'
import { buildRoute, onEvent, showToast, usePage } from '@/shell'

/** What is changed in a form. */
interface Changes<Form> {
  fields: Partial<Form>
  /** What the record held in their place, as JSON, unless that is a list or a secret. */
  before?: Partial<Record<keyof Form, string>>
}

export interface DraftOptions<Form> {
  /** Where the phone writes it down. Without that it doesn't outlast the app. */
  draft?: string
  /** They would harm their owner in other hands, so they are never written down: those that he has changed are empty then. */
  secrets?: (keyof Form)[]
  /** What the form is to change arrives later, and is handed to `takeRecord`. */
  awaitsRecord?: boolean
}

/**
 * Give what was changed on a page when the login ended, unless the answer that was on its way has accepted it. Somebody
 * else's login starts the app anew, without them.
 */
const interrupted = new Map<string, () => object | undefined>()

/**
 * Keeps what is changed in a form for as long as the page is open. An ended login closes the page, and small phones end the
 * app while its user takes a photo. Whoever opens the form again finds it there, but for what has changed in the record
 * since: what was sold meanwhile must not come back. He is told of that. `settle` tells that the record holds all now.
 */
export function useFormDraft<Form extends object>(
  form: Form,
  { draft: key = '', secrets = [], awaitsRecord = false }: DraftOptions<Form> = {},
) {
  const { row, query } = usePage()
  const place = `${buildRoute(row.path, query)} ${key}`
  const storage = key ? buyerStorage<Changes<Form>>(key, { untilLogOut: true }) : undefined
  const kept = (interrupted.get(place)?.() as Changes<Form> | undefined) ?? storage?.get()
  interrupted.delete(place)

  /** What he had filled in where the record says something else by now. */
  const outdated = shallowReactive(new Map<keyof Form, unknown>())

  /** What the record holds, as JSON. */
  const held = new Map<keyof Form, string | undefined>()
  let isKnown = !awaitsRecord
  const hold = () => entriesOf(form).forEach(([name, value]) => held.set(name, toJson(value)))
  const isChanged = (name: keyof Form) => toJson(form[name]) !== held.get(name)

  function heldBefore(name: keyof Form) {
    if (!isKnown) return kept?.before?.[name]
    const before = held.get(name) ?? ''
    // That there was none is no secret. Lists are of files, whose addresses may be others whenever the record is loaded.
    const isKeptBack = secrets.includes(name) ? !/^(""|null)$/.test(before) : before.startsWith('[')
    return isKeptBack ? undefined : before
  }

  function changes(): Changes<Form> | undefined {
    const changed = entriesOf(form).filter(([name]) => isChanged(name))
    if (!changed.length) return
    return {
      fields: Object.fromEntries(changed) as Partial<Form>,
      before: Object.fromEntries(
        changed.map(([name]) => [name, heldBefore(name)]),
      ) as Changes<Form>['before'],
    }
  }

  function write() {
    const draft = changes()
    for (const name of secrets)
      if (draft && name in draft.fields) Object.assign(draft.fields, { [name]: emptied(form[name]) })
    storage?.set(draft)
  }

  /** Fills in what the record holds, where nothing else has been filled in. */
  function takeRecord(record: Partial<Form>) {
    isKnown = true
    const told = outdated.size
    for (const [name, value] of entriesOf(record)) {
      const now = toJson(value)
      const isKept = kept && toJson(form[name]) === toJson(kept.fields[name])
      const isOutdated = isKept && ![undefined, now].includes(kept.before?.[name])
      // Of a secret that wasn't written down nobody knows whether it was another one.
      const isTold = form[name] || !secrets.includes(name)
      if (isOutdated && isTold && toJson(form[name]) !== now) outdated.set(name, form[name])
      if (!isChanged(name) || isOutdated) form[name] = value!
      held.set(name, now)
    }
    write()
    // It goes by itself: what is said below the fields may lie under it.
    if (outdated.size > told) showToast('部分内容后来有变化，请核对')
  }

  /** Until he fills in something else there. */
  const outdatedOf = (name: keyof Form) => (isChanged(name) ? undefined : outdated.get(name))

  hold()
  const record = { ...form }
  Object.assign(form, kept?.fields)
  if (!awaitsRecord) takeRecord(record)
  // What he has emptied looks like what hasn't been filled in yet.
  else for (const name in kept?.fields) held.delete(name)
  const hasChanges = () => entriesOf(form).some(([name]) => isChanged(name))
  const resumed = hasChanges()

  watch(form, write)
  onEvent('userLogOut', () => void interrupted.set(place, changes))
  // The phone may end the app while he logs in again.
  onScopeDispose(() => interrupted.get(place) === changes || storage?.remove())

  function settle() {
    hold()
    outdated.clear()
    storage?.remove()
  }

  return { resumed, hasChanges, takeRecord, outdatedOf, settle }
}

const entriesOf = <Form extends object>(form: Form) =>
  Object.entries(form) as [keyof Form, Form[keyof Form]][]

const toJson = (value: unknown) => JSON.stringify(value ?? null)

const emptied = (value: unknown) => (typeof value === 'string' ? '' : null)
