/** A line below the picture: what somebody says or, without a message, that he has come. */
export interface Said {
  name: string
  message?: string
}
type CommentLine = Said & { id: number }

/** How many pixels somebody may have scrolled back before new lines wait. */
const near = 80

/** More than anybody reads. A show can have a hundred thousand. */
const most = 500

function putFirst(lines: CommentLine[], ...news: CommentLine[]) {
  lines.unshift(...news)
  if (lines.length > most) lines.length = most
}

/** The latest of what is said in a live room, the newest first. Whoever reads older lines isn't disturbed: new ones wait. */
export class CommentLines {
  messageList: CommentLine[] = []
  messageStaging: CommentLine[] = []
  /** How many have come since he was last told that there are new ones. */
  messageCount = 0
  private scrollY = 0
  private made = 0

  add(said: Said): CommentLine {
    const line = { ...said, id: ++this.made }
    if (this.scrollY >= -near) {
      putFirst(this.messageList, line)
    } else {
      putFirst(this.messageStaging, line)
      this.messageCount++
    }
    return line
  }

  /** One that waits stays: nobody has seen it yet. */
  remove(line: CommentLine) {
    const place = this.messageList.indexOf(line)
    if (place >= 0) this.messageList.splice(place, 1)
  }

  /** Hears how far the newest line is: 0, or less the further back somebody reads. Tells whether lines have joined. */
  scrollList(offset: number) {
    this.scrollY = Math.min(0, offset)
    if (offset < 0 || !this.messageStaging.length) return false
    putFirst(this.messageList, ...this.messageStaging.splice(0))
    this.messageCount = 0
    return true
  }

  /** He knows that there are new ones, and is on the way there. */
  toDown() {
    this.messageCount = 0
  }
}

/** Lines that are drawn together: a new one leaves the groups before it alone, however many there are. */
export function inGroups(lines: CommentLine[]) {
  const groups: { number: number; lines: CommentLine[] }[] = []
  for (const line of lines) {
    const number = Math.floor(line.id / 30)
    if (groups.at(-1)?.number !== number) groups.push({ number, lines: [] })
    groups.at(-1)!.lines.push(line)
  }
  return groups
}

/** Names are mobile numbers: their middle is nobody's business. */
export const maskName = (name: string) =>
  Array.from(name, (sign, place) => (place >= 3 && place < 7 ? '*' : sign)).join('')
