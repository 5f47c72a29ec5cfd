/**
 * When the next SMS code of a kind may be sent to a number. A number that was typed wrong doesn't hold up the right one,
 * and closing the page doesn't shorten the wait.
 */
export const pauseEnds = new Map<string, number>()
