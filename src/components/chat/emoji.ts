/** In the order of the panel. The first one comes twice. */
export const emoji = [...'😄😁😎😉🥺😒😵😓🤗😜😪😦😚😞😟😡🤭😬😮😭😄🥰👋👌👍✌🤝']

/** A text that is as long takes no more of them. */
const longest = 140

export const withEmoji = (text: string, sign: string) => (text.length < longest ? text + sign : text)

/** Takes the last sign off a text, be it of one part or several, as many emoji are. */
export const withoutLast = (text: string) =>
  text.slice(0, [...new Intl.Segmenter().segment(text)].at(-1)?.index ?? 0)
