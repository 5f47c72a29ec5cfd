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

/** A code of the back end. It comes as a number or as its text, so compare the value: `String(code) === '4'`. */
export type Code = string | number

declare const noField: unique symbol

/**
 * What a call takes while its entry in the catalogue has no types for it: add them there, as `get` shows. The values of
 * a GET all stand in `data`.
 */
export interface NoFields {
  [noField]?: never
}

/** One back-end call. `url` may hold placeholders "{0}", "{1}"; `auth` calls need a login. */
export interface ApiEntry<Response = ApiResponse, Data = object, Params = object> {
  url: string
  auth: boolean
  method: Method
  /** These exist in types only: what the call answers, and what `$http` takes as `data` and `params`. */
  reply?: Response
  data?: Data
  params?: Params
}

/** A GET sends its `data` as query values. */
export type GetEntry<Response = ApiResponse, Query = object> = ApiEntry<Response, Query, NoFields> & {
  method: 'GET'
}

export type Method = 'GET' | 'POST' | 'PUT' | 'DELETE'

/**
 * A call says in its types what it answers, then what it takes. Without the second type it takes nothing.
 *
 *     list: get<ListReply<Visit>, PageQuery & { month?: string }>('/account/v1/buyer/visit/list'),
 *     rename: post<ApiResponse, { id: number; name: string }>('/account/v1/buyer/visit/rename'),
 *
 *     $http('visit.list', { pageNum: 1, pageSize: 20 })
 *     $http('visit.rename', { id: 7, name: '王师傅' })
 */
export const get = <Response = ApiResponse, Query = NoFields>(
  url: string,
  { auth = true } = {},
): GetEntry<Response, Query> => ({ url, auth, method: 'GET' })

const sending =
  (method: Exclude<Method, 'GET'>) =>
  <Response = ApiResponse, Body = NoFields, Query = NoFields>(
    url: string,
    { auth = true } = {},
  ): ApiEntry<Response, Body, Query> => ({ url, auth, method })

/** As `get`, with the type of the body. A third type is for query values, which few calls take beside it. */
export const post = sending('POST')
export const put = sending('PUT')
export const del = sending('DELETE')
