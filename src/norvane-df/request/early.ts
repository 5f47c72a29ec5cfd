import type { ApiResponse } from '@/api'
import { getToken } from '../token'

type Answer = Promise<ApiResponse | undefined>

/** Answers to calls that were made before the page that needs them is there. */
const answers = new Map<string, Answer>()

/** Another buyer may get another answer. */
const nameOf = (key: string, data: object) => JSON.stringify([getToken(), key, data])

export function keepEarly(key: string, data: object, answer: Answer) {
  const name = nameOf(key, data)
  // Whoever takes a failure over makes the call anew.
  answers.set(
    name,
    answer.catch(() => undefined),
  )
  // Perhaps nobody comes, and it gets old.
  setTimeout(() => answers.delete(name), 10_000)
}

/** The answer to an equal call. It counts once. */
export function takeEarly(key: string, data: object): Answer | undefined {
  if (!answers.size) return
  const name = nameOf(key, data)
  const answer = answers.get(name)
  answers.delete(name)
  return answer
}
