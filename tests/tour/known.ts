/**
 * Faults that pages still have, each by how the tour begins to tell it. Strike out what has been mended; nothing is
 * ever added.
 */
export const known: Record<string, string[]> = {}
