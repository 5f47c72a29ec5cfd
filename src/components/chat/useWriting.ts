import { provide, toRef, type InjectionKey, type Ref } from 'vue'
import { isSameId } from '@/api/codes'
import type { UploadedAnnex } from '@/api/records/annex'
import { ChatKind, type ChatRecord } from '@/api/records/chat'
import { uploadAll } from '@/util/upload'
import { useOwnPictures } from '@/util/useOwnPictures'
import { takeOut, type Draft } from './keptWriting'
import type { Chat } from './useChat'
import { useSending } from './useSending'

type Content = Pick<
  ChatRecord,
  | 'recordType'
  | 'recordContent'
  | 'annexId'
  | 'goodsObj'
  | 'orderInfoObjSellerBuyer'
  | 'afterSalesOrderInfoObj'
>

/** What the buyer writes to a seller or to the customer service, and the message that it answers. */
type Writing = Content & Pick<ChatRecord, 'referId' | 'referRecord'>

/** The files that are uploaded, but may not have arrived in their chat. */
const uploaded = new WeakMap<File, UploadedAnnex>()

/** The pictures and videos that the buyer has sent from the page of a chat, for its messages. */
export const ownPictures: InjectionKey<ReturnType<typeof useOwnPictures>> = Symbol('own pictures')

interface Sender {
  /** The draft's, as `messageSender` has it. */
  name: string
  /** Several drafts may belong to one. */
  conversation?: string
  /** `isTyped` says that it comes from the field. */
  send: (writing: Writing, isTyped: boolean) => Promise<unknown>
  /** Ends the doubt about a message, as that of `messageSender` does. */
  settle: (message: ChatRecord) => boolean
}

/** Keeps what the buyer is writing, and has it sent. Nothing goes before it has arrived. */
export function useWriting(chat: Chat<ChatRecord>, { send: post, ...sender }: Sender) {
  /** `files` are the pictures and videos that haven't arrived yet. */
  const empty: Draft & { files: File[]; sendsFiles: boolean } = { text: '', files: [], sendsFiles: false }
  const { form, busy, sendNow, sendNext } = useSending({ chat, ...sender, onArrived, empty })
  /** The message that the next one answers. */
  const quoted = toRef(form, 'quoted')
  const own = useOwnPictures()
  provide(ownPictures, own)

  function onArrived({ recordContent, referId }: ChatRecord) {
    if (form.text === recordContent) form.text = ''
    form.files = form.files.filter(file => uploaded.get(file)?.url !== recordContent)
    if (isSameId(referId, quoted.value?.recordId)) quoted.value = undefined
  }

  /** `text` is what leaves the field with it. */
  async function send(content: Content, text = '') {
    const answered = quoted.value
    const writing = { referId: answered?.recordId, referRecord: answered ?? {}, ...content }
    await post(writing, content.recordType === ChatKind.text)
    if (quoted.value === answered) quoted.value = undefined
    takeOut(form, text)
  }

  const sendText = () =>
    sendNow(() => send({ recordType: ChatKind.text, recordContent: form.text }, form.text))

  /** Uploads them all, then sends each. What is uploaded already only needs to be sent. */
  async function sendFiles(files: File[], complaint?: string) {
    form.files = [...new Set([...form.files, ...files])]
    form.sendsFiles = true
    try {
      await sendAll(files, complaint)
    } finally {
      form.sendsFiles = false
    }
  }

  async function sendAll(files: File[], complaint?: string) {
    await sendNext(async () => {
      const missing = files.filter(file => !uploaded.has(file))
      const reply = await uploadAll(missing, 'customer_service', complaint)
      reply.uploaded.forEach((annex, file) => uploaded.set(file, annex))
      form.files = form.files.filter(file => !reply.tooLarge.has(file))
    })
    await Promise.all(files.filter(file => uploaded.has(file)).map(file => sendNext(() => sendFile(file))))
  }

  async function sendFile(file: File) {
    const { id, url, annexType } = uploaded.get(file)!
    own.keep(url, file)
    const recordType = (annexType || file.type).includes('image') ? ChatKind.picture : ChatKind.video
    await send({ recordType, recordContent: url, annexId: id })
    form.files = form.files.filter(other => other !== file)
  }

  /** Sends what the chat was opened for. Its card goes at once. */
  function sendCard(card: Ref<unknown>, content: Content, text?: string) {
    if (busy.value) return
    card.value = undefined
    return sendNow(() => send(content, text))
  }

  return { form, quoted, busy, sendText, sendFiles, sendCard }
}
