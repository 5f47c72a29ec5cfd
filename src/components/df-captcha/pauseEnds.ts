/** When the next SMS code of each type may be asked for. Closing the page and coming back doesn't shorten the wait. */
export const pauseEnds = new Map<string, number>()
