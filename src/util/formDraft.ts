import { onScopeDispose, shallowReactive, watch } from 'vue'
import { buyerStorage } from '@/norvane-df/buyerStorage'
import { buildRoute, onEvent, showToast, usePage } from '@/shell'

/** What is changed in a form. */
interface Changes<Form> {
  fields: Partial<Form>
  /** What the record held in their place, as JSON, unless that is a secret. */
  before?: Partial<Record<keyof Form, string>>
}

export interface DraftOptions<Form> {
  /** Where the phone writes it down. Without that it doesn't outlast the app. */
  draft?: string
  /** They would harm their owner in other hands, so they are never written down: those that he has changed are empty then. */
  secrets?: (keyof Form)[]
  /** What the form is to change arrives later, and is handed to `takeRecord`. */
  awaitsRecord?: boolean
  /** Fields that make sense only together, as a street and its town. */
  together?: (keyof Form)[]
  /** The field that tells how far he is in the form. By itself it is nothing to lose. */
  progress?: keyof Form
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
  { draft: key = '', secrets = [], awaitsRecord = false, together = [], progress }: DraftOptions<Form> = {},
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
  let isKnown = false
  const hold = () => entriesOf(form).forEach(([name, value]) => held.set(name, toJson(value)))
  const isChanged = (name: keyof Form) => toJson(form[name]) !== held.get(name)
  const hasChanges = () => entriesOf(form).some(([name]) => name !== progress && isChanged(name))

  /** What the record held when he began to change it, if anybody knows. */
  const heldBefore = (name: keyof Form) => (isKnown ? held.get(name) : kept?.before?.[name])

  function changes(): Changes<Form> | undefined {
    if (!hasChanges()) return
    const changed = entriesOf(form).filter(([name]) => isChanged(name))
    const names = [...changed.map(([name]) => name), ...together]
    return {
      fields: Object.fromEntries(changed) as Partial<Form>,
      before: Object.fromEntries(names.map(name => [name, heldBefore(name)])) as Changes<Form>['before'],
    }
  }

  function write() {
    const draft = changes()
    for (const name of secrets)
      if (draft && name in draft.fields) {
        Object.assign(draft.fields, { [name]: emptied(form[name]) })
        // That there was none is no secret.
        if (!/^(""|null)$/.test(heldBefore(name) ?? '')) delete draft.before![name]
      }
    storage?.set(draft)
  }

  /**
   * Fills in what the record holds, but for what he has changed here. Where that has changed elsewhere, too, the record
   * counts, and he is told. Gives whether all that he has changed is still there.
   */
  function takeRecord(record: Partial<Form>): boolean {
    const hasMoved = (name: keyof Form) => ![undefined, toJson(record[name])].includes(heldBefore(name))
    // What he has typed before the record came isn't about an older one.
    const isOld = (name: keyof Form) =>
      isChanged(name) && (isKnown || toJson(form[name]) === toJson(kept?.fields[name]))
    const isOutdated = (name: keyof Form) => {
      const names = together.includes(name) ? together : [name]
      return names.some(isOld) && names.some(hasMoved)
    }
    const lost = entriesOf(record).flatMap(([name]) => (isOutdated(name) ? name : []))
    let isComplete = true
    for (const [name, value] of entriesOf(record)) {
      const isLost = lost.includes(name)
      // Of a secret that wasn't written down nobody knows whether it was another one.
      const isTold = form[name] || !secrets.includes(name)
      if (isLost && isTold && isChanged(name) && toJson(form[name]) !== toJson(value)) {
        outdated.set(name, form[name])
        isComplete = false
      }
      if (isLost || !isChanged(name)) form[name] = value!
      held.set(name, toJson(value))
    }
    const isResumed = kept && !isKnown && hasChanges()
    isKnown = true
    write()
    // It goes by itself: what is said below the fields may lie under it.
    if (!isComplete) showToast('部分内容后来有变化，请核对')
    // After some days he takes it for what the record holds.
    else if (isResumed) showToast('已恢复上次填写的内容，请核对')
    return isComplete
  }

  /** Until he fills in something else there. */
  const outdatedOf = (name: keyof Form) => (isChanged(name) ? undefined : outdated.get(name))

  hold()
  const record = { ...form }
  Object.assign(form, kept?.fields)
  if (!awaitsRecord) takeRecord(record)
  // What he has emptied looks like what hasn't been filled in yet.
  else for (const name in kept?.fields) held.delete(name)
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

/** A file is known by its id: its address may be another one whenever the record is loaded. */
function withoutAddress(_: string, value: unknown) {
  const { annexId, id = annexId, url } = Object(value) as Record<string, unknown>
  return id === undefined || url === undefined ? value : String(id)
}

const toJson = (value: unknown) => JSON.stringify(value ?? null, withoutAddress)

const emptied = (value: unknown) => (typeof value === 'string' ? '' : null)
