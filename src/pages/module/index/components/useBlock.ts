import { onBeforeMount, shallowReactive } from 'vue'

/**
 * What one block of a home channel shows. It is asked for when the channel is placed, and again by `reload`; only
 * the answer to the latest call counts, and a failure leaves what is there. `waiting` holds until the first answer
 * or failure, so that the block can keep its place meanwhile.
 */
export function useBlock<Content>(load: (previous?: Content) => Promise<Content>) {
  const block = shallowReactive({ content: undefined as Content | undefined, waiting: true, reload })
  let latest = 0

  async function reload({ clear = false } = {}) {
    const mine = ++latest
    if (clear) Object.assign(block, { content: undefined, waiting: true })
    try {
      const content = await load(block.content)
      if (mine === latest) block.content = content
    } finally {
      if (mine === latest) block.waiting = false
    }
  }

  onBeforeMount(() => reload())
  return block
}

export type Block<Content> = ReturnType<typeof useBlock<Content>>
