/** Steps of the app itself within the framework's start. */
export interface AppExtension {
  /** Runs right before the first page opens. */
  beforeHomePage: () => Promise<void>
  /** Follows a link of the app's own scheme that brought the app to the foreground. */
  handlerSchema: () => unknown
  /** Leads whoever has had to log in on to what he wanted. */
  afterLogin: () => unknown
}

export const extension: AppExtension = {
  beforeHomePage: async () => {},
  handlerSchema: () => {},
  afterLogin: () => {},
}
