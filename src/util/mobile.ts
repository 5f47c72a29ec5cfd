/** Whether a text is a mobile number of the mainland. Every page and every code sender asks here. */
export const isMobile = (text: string) => /^1[3-9]\d{9}$/.test(text)
