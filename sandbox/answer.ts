import type { ApiEntry, ApiKey, ApiResponse, ReplyOf } from '../src/api'
import type { annexUpload } from '../src/api/annex'
import type { Buyer } from './buyer'
import type { World } from './world'

/** What an answer is given. */
export interface Call<Body = unknown> {
  world: World
  /** The buyer of the access token. Whoever takes it refuses callers without a valid token. */
  readonly buyer: Buyer
  token: string
  /** A GET has none: the app sends its fields as query values. */
  body: Body
  query: Record<string, string | undefined>
  /** The values of the placeholders "{0}", "{1}" of the address. */
  path: string[]
  files: SentFile[]
}

export interface SentFile {
  field: string
  name: string
  type: string
  content: Buffer
}

/** The calls that can be answered: the catalogue's, and the upload that the app makes without it. */
export type CallKey = ApiKey | 'annexUpload'

type ResponseOf<Key extends CallKey> = Key extends ApiKey ? ReplyOf<Key> : UploadReply

type UploadReply = typeof annexUpload extends ApiEntry<infer Response> ? Response : never

/** What an answer returns: the reply without its `code`, and without `msg` where nothing special is said. */
type Payload<Response> = Plain<
  { msg?: string } & (Response extends ApiResponse<infer Data, infer Row>
    ? Omit<Response, keyof ApiResponse> &
        (unknown extends Data ? { data?: unknown } : { data: Data }) &
        (unknown extends Row ? Partial<Page<unknown>> : Page<Row>)
    : Omit<Response, 'code' | 'msg'>)
>

/** One record out of several, so that a field too many is noticed. */
type Plain<Fields> = { [Name in keyof Fields]: Fields[Name] }

/** Written as a method so that an answer may name the body that it expects: `({ body }: Call<Form>) => …`. */
type Answer<Result> = { answer(call: Call): Result | Promise<Result> }['answer']

/** Answers by catalogue key. Keys that share an endpoint share its answer: one of them is enough. */
export type Answers = { [Key in CallKey]?: Answer<Payload<ResponseOf<Key>>> }

/** A refusal by the rules of the business: the app shows its message. */
export class Refusal extends Error {
  constructor(
    message: string,
    readonly code = -1,
  ) {
    super(message)
  }
}

/** Ends the call with a refusal: `const goods = find(id) ?? refuse('商品已下架')`. */
export function refuse(message: string, code?: number): never {
  throw new Refusal(message, code)
}

export type Page<Row> = Pick<ApiResponse<unknown, Row>, 'rows' | 'total' | 'size' | 'pages' | 'lastPage'>

type PageNumber = string | number | undefined

/** The page values of a query or a body, by either pair of names. Pages count from 1. */
export interface PageQuery {
  pageNum?: PageNumber
  pageSize?: PageNumber
  index?: PageNumber
  size?: PageNumber
}

/** One page of a list, as list calls reply it. */
export function paged<Row>(rows: Row[], query: PageQuery): Page<Row> {
  const size = Math.max(1, Number(query.pageSize ?? query.size) || 20)
  const number = Math.max(1, Number(query.pageNum ?? query.index) || 1)
  const pages = Math.ceil(rows.length / size)
  return {
    rows: rows.slice((number - 1) * size, number * size),
    total: rows.length,
    size,
    pages,
    lastPage: number >= pages,
  }
}
