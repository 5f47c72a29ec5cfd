/** Whether a text is a mobile number of the mainland. Every page and every code sender asks here. */
export const isMobile = (text: string) => /^1[3-9]\d{9}$/.test(text)

/** The number in what was typed or pasted, such as "+86 138 0000 0001". One that is too long stays so, to be seen. */
export const mobileOf = (text: string) => text.replace(/\D/g, '').replace(/^(00)?86(?=1)/, '')
