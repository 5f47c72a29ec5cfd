import { computed, onScopeDispose, watch } from 'vue'
import { AiRecordType, AiResult, AiSearch, type AiQuestion } from '@/api/records/chat'
import { idBehind, isPutHere, readable } from '@/components/chat/history'
import { messageSender } from '@/components/chat/messageSender'
import { useChat } from '@/components/chat/useChat'
import { useSending } from '@/components/chat/useSending'
import { $http, quietly } from '@/norvane-df/request'
import { useUserStore } from '@/norvane-df/store'
import { getToken } from '@/norvane-df/token'
import { onEvent, onUnload } from '@/shell'
import {
  ageOf,
  isQuestion,
  isSuggestions,
  noteQuestion,
  patience,
  replaceCopies,
  type AssistantMessage,
} from './assistantHistory'

const limitNum = 30

/**
 * The chat with the assistant. As long as a question is its last message, the answer is awaited, and nothing else can be
 * asked.
 */
export function useAssistant() {
  const chat = useChat<AssistantMessage>({
    async before(messageId, tells) {
      const query = { messageId, limitNum }
      const reply = await $http('deepSeek.getDeepSeekEnter', query, {}, [], false, tells)
      chat.messages = replaceCopies(chat.messages, readable(reply.data))
      return reply
    },
  })
  const pending = computed(() => {
    const last = chat.messages.at(-1)
    return isQuestion(last) ? last : undefined
  })

  /** Suggests what to ask, unless the buyer is in the middle of a talk. */
  function suggest() {
    const last = chat.messages.at(-1)
    if (!isSuggestions(last) && !(last && ageOf(last) <= patience)) addSuggestions()
  }
  const addSuggestions = () => chat.add({ recordId: idBehind(chat.messages), type: 'recommend' })
  watch(
    () => chat.loading,
    (_, before) => before === 'first' && !chat.failed && suggest(),
  )

  let timer = 0
  watch(pending, question => {
    window.clearTimeout(timer)
    if (question) timer = window.setTimeout(addSuggestions, (patience - ageOf(question)) * 1000)
  })
  onScopeDispose(() => window.clearTimeout(timer))

  /** Whoever has logged out is no longer asked who he is. */
  const read = () => void (getToken() && quietly('deepSeek.getDeepSeekClear'))
  onUnload(read)
  onEvent('new_AI_message_received', answer => {
    if (isSuggestions(chat.messages.at(-1))) chat.messages = chat.messages.slice(0, -1)
    chat.takeAnswer(answer)
    read()
  })

  /** The last id, which the app's own copy of a question doesn't tell. */
  async function newestId() {
    const last = chat.messages.findLast(message => !isSuggestions(message))
    if (last && isPutHere(last)) await chat.latest(false)
    return chat.newestId()
  }

  const user = useUserStore()
  const { name, send, settle } = messageSender({
    name: 'assistant',
    async post(question: Omit<AiQuestion, 'buyerId' | 'sessionId'>) {
      const data = idBehind(chat.messages)
      const sessionId = sessionOf(chat.messages)
      await $http('deepSeek.getDeepSeekSend', { ...question, buyerId: user.buyer.id, sessionId })
      return { data }
    },
    latest: chat.latest,
    newestId,
    isOwn: isQuestion,
  })

  const { form, busy, sendNow } = useSending({
    chat,
    name,
    settle,
    onArrived({ recordContent }) {
      if (form.text === recordContent) form.text = ''
    },
    empty: { text: '', type: AiSearch.goods },
  })
  if (!form.text) form.type = AiSearch.goods

  const ask = (recordContent: string, type: AiSearch) =>
    sendNow(async () => {
      const question = {
        recordContent,
        recordType: `${AiRecordType.question}`,
        resultType: `${AiResult.text}`,
        type,
      } as const
      noteQuestion(recordContent)
      chat.add({ ...question, ...(await send(question, recordContent === form.text)) }, true)
    })

  return { chat, form, pending, busy, ask }
}

/** A question goes on with what was talked about last. */
const sessionOf = (messages: AssistantMessage[]) =>
  messages.findLast(({ sessionId }) => sessionId)?.sessionId ?? ''
