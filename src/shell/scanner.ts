import { shallowReactive } from 'vue'
import { closeOnLeave } from './cover'

/** Kinds of codes, as the browser's reader names them. */
export type CodeFormat = 'qr_code' | 'code_128' | 'code_39' | 'ean_13'

interface Scan {
  /** All kinds when it isn't given. */
  formats?: CodeFormat[]
  answer: (text?: string) => void
}

/** The scanner covers everything while a scan is under way. */
export const scanner = shallowReactive<{ scan?: Scan }>({})

/** Reads a code by camera, or lets the user type what it says. Gives nothing when the user turns back. */
export function scanCode({ formats }: Pick<Scan, 'formats'> = {}): Promise<string | undefined> {
  scanner.scan?.answer()
  return new Promise(resolve => {
    const answer = (text?: string) => {
      scanner.scan = undefined
      stopListening()
      resolve(text)
    }
    const stopListening = closeOnLeave(answer)
    scanner.scan = { formats, answer }
  })
}
