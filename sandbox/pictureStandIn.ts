/**
 * Draws a plain square titled with its path, minus the characters that would break the markup.
 */
export const picture = (path: string) => ({
  type: 'image/svg+xml',
  body: `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 100 100"><title>${path.replace(/[<&]/g, '')}</title><rect width="100" height="100" fill="#dde"/></svg>`,
})
