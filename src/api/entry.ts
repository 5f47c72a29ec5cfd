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

/** One back-end call. `url` may hold placeholders "{0}", "{1}"; `auth` calls need a login. */
export interface ApiEntry<Response = ApiResponse> {
  url: string
  auth: boolean
  method: Method
  /** Exists in types only: what the call answers. */
  reply?: Response
}

export type Method = 'GET' | 'POST' | 'PUT' | 'DELETE'

const entry =
  (method: Method) =>
  <Response = ApiResponse>(url: string, { auth = true } = {}): ApiEntry<Response> => ({ url, auth, method })

export const get = entry('GET')
export const post = entry('POST')
export const put = entry('PUT')
export const del = entry('DELETE')
