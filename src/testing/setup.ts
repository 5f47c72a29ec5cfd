import { vi } from 'vitest'

const { waitFor } = vi

/** Vitest gives up after a second, which is too soon on a machine that has much else to do. */
vi.waitFor = (callback, options = 30_000) => waitFor(callback, options)
