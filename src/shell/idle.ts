/** Runs a step between two frames, however busy the phone is after 200 ms at most. */
export const whenIdle = (step: () => void): number =>
  // Not every phone's browser can tell when it is idle.
  'requestIdleCallback' in window
    ? requestIdleCallback(step, { timeout: 200 })
    : (window as Window).requestAnimationFrame(step)

export const cancelIdle = (id: number) =>
  'cancelIdleCallback' in window ? cancelIdleCallback(id) : (window as Window).cancelAnimationFrame(id)
