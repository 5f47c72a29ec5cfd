import type { ApiEntry, ApiKey, ApiResponse, EntryOf, GetEntry } from '../src/api'
import type { annexUpload } from '../src/api/annex'
import type { Buyer } from './buyer'
import type { World } from './world'

/** What an answer is given. */
export interface Call<Body = unknown, Query = unknown, Path = unknown[]> {
  world: World
  /** The buyer of the access token. Whoever takes it refuses callers without a valid token. */
  readonly buyer: Buyer
  token: string
  /** A GET has none: the app sends its fields as query values. */
  body: Body
  query: Texts<Query>
  /** The values of the placeholders "{0}", "{1}" of the address. */
  path: { [Place in keyof Path]: string }
  files: SentFile[]
}

/** Query values arrive as texts, if at all. */
type Texts<Query> = { [Name in keyof Query]?: string }

export interface SentFile {
  field: string
  name: string
  type: string
  content: Buffer
}

/** The calls that can be answered: the catalogue's, and the upload that the app makes without it. */
export type CallKey = ApiKey | 'annexUpload'

type Entry<Key extends CallKey> = Key extends ApiKey ? EntryOf<Key> : typeof annexUpload

/** What the answer to a key is given, with the body, the query and the path that its entry tells. */
export type CallOf<Key extends CallKey> =
  Entry<Key> extends GetEntry<infer _, infer Query, infer Path>
    ? Call<undefined, Query, Path>
    : Entry<Key> extends ApiEntry<infer _, infer Body, infer Query, infer Path>
      ? Call<Body, Query, Path>
      : never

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

type Answer<Key extends CallKey, Result = Payload<NonNullable<Entry<Key>['reply']>>> = (
  call: CallOf<Key>,
) => Result | Promise<Result>

/** Answers by catalogue key. Keys that share an endpoint share its answer: one of them is enough. */
export type Answers = { [Key in CallKey]?: Answer<Key> }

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
