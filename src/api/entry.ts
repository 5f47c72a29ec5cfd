/** The body of every back-end reply. `code` 1 means success; lists carry their items in `rows`. */
export interface ApiResponse<Data = unknown, Row = unknown> {
  code: number
  msg: string
  data: Data
  rows: Row[]
  size: number
  total: number
  pages: number
  lastPage: boolean
}

/** A reply whose payload is `data`. */
export type Reply<Data> = ApiResponse<Data>

/** A reply that is one page of a list. */
export type ListReply<Row> = ApiResponse<unknown, Row>

/** The values that most lists are asked by, page after page. */
export interface PageQuery {
  pageNum: number
  pageSize: number
}

/** The id of a record; as a text where it has come through an address. */
export type Id = string | number

/**
 * What arrives in place of a record: any of the lists in it may be null or missing. Those of a record that many places
 * read are filled where it comes in.
 */
export type Arriving<Item> = Item extends (infer Row)[]
  ? Arriving<Row>[] | null | undefined
  : Item extends object
    ? { [Name in keyof Item]: Arriving<Item[Name]> }
    : Item

declare const noField: unique symbol

/**
 * What a call takes while its entry in the catalogue has no types for it: add them there, as `get` shows. The values of
 * a GET all stand in `data`.
 */
export interface NoFields {
  [noField]?: never
}

type PathValue = string | number

/** The values for the placeholders "{0}" and "{1}" of an address. */
type PathValues = [] | [PathValue] | [PathValue, PathValue]

/** One back-end call. `url` may hold placeholders "{0}", "{1}"; `auth` calls need a login. */
export interface ApiEntry<Response = ApiResponse, Data = object, Params = object, Path = PathValues> {
  url: string
  auth: boolean
  method: Method
  /** These exist in types only: what the call answers, and what `$http` takes as `data`, `params` and `pathVar`. */
  reply?: Response
  data?: Data
  params?: Params
  path?: Path
}

/** A GET sends its `data` as query values. */
export type GetEntry<Response = ApiResponse, Query = object, Path = PathValues> = ApiEntry<
  Response,
  Query,
  NoFields,
  Path
> & { method: 'GET' }

export type Method = 'GET' | 'POST' | 'PUT' | 'DELETE'

interface Settings {
  auth?: boolean
}

type WithOne = `${string}{0}${string}`
type WithTwo = `${string}{1}${string}`

/** One signature for each number of placeholders, since none can be inferred while the other types are given. */
interface Getting {
  <Response = ApiResponse, Query = NoFields>(
    url: WithTwo,
    settings?: Settings,
  ): GetEntry<Response, Query, [PathValue, PathValue]>
  <Response = ApiResponse, Query = NoFields>(
    url: WithOne,
    settings?: Settings,
  ): GetEntry<Response, Query, [PathValue]>
  <Response = ApiResponse, Query = NoFields>(url: string, settings?: Settings): GetEntry<Response, Query, []>
}

interface Sending {
  <Response = ApiResponse, Body = NoFields, Query = NoFields>(
    url: WithTwo,
    settings?: Settings,
  ): ApiEntry<Response, Body, Query, [PathValue, PathValue]>
  <Response = ApiResponse, Body = NoFields, Query = NoFields>(
    url: WithOne,
    settings?: Settings,
  ): ApiEntry<Response, Body, Query, [PathValue]>
  <Response = ApiResponse, Body = NoFields, Query = NoFields>(
    url: string,
    settings?: Settings,
  ): ApiEntry<Response, Body, Query, []>
}

/**
 * A call says in its types what it answers, then what it takes. Without the second type it takes nothing. What its
 * address has placeholders for is seen from the address.
 *
 *     list: get<ListReply<Visit>, PageQuery & { month?: string }>('/account/v1/buyer/visit/list'),
 *     rename: post<ApiResponse, { id: number; name: string }>('/account/v1/buyer/visit/rename'),
 *     detail: get<Reply<Visit>>('/account/v1/buyer/visit/{0}'),
 *
 *     $http('visit.list', { pageNum: 1, pageSize: 20 })
 *     $http('visit.rename', { id: 7, name: '王师傅' })
 *     $http('visit.detail', {}, {}, [7])
 */
export const get: Getting = (url: string, { auth = true }: Settings = {}) => ({ url, auth, method: 'GET' })

const sending =
  (method: Exclude<Method, 'GET'>): Sending =>
  (url: string, { auth = true }: Settings = {}) => ({ url, auth, method })

/** As `get`, with the type of the body. A third type is for query values, which few calls take beside it. */
export const post = sending('POST')
export const put = sending('PUT')
export const del = sending('DELETE')
