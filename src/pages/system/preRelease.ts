/** Where the pre-release of a package lies: in the folder "pre" beside it. */
export const preReleaseOf = (address: string) => address.replace(/[^/]*$/, 'pre/$&')

/** Gives a listener that runs a step after this many taps in a row, each within a second after the one before. */
export function onTaps(wanted: number, step: () => void) {
  let count = 0
  let last = -Infinity
  return ({ timeStamp }: Pick<Event, 'timeStamp'>) => {
    count = timeStamp - last <= 1000 ? count + 1 : 1
    last = timeStamp
    if (count < wanted) return
    count = 0
    step()
  }
}
