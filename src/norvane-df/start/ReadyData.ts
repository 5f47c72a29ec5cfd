/**
 * Data that the start waits for: loaded once, shared by everybody who asks, loaded anew on request.
 * A failed load stays failed until `reload`.
 */
export class ReadyData<Value> {
  private result?: Promise<Value>

  constructor(
    private readonly load: () => Promise<Value>,
    private readonly firstLoad = load,
  ) {}

  /** The current result. The first call starts the load. */
  ready(): Promise<Value> {
    return this.result ?? this.share(this.firstLoad())
  }

  /** Starts a new load, whose result `ready` gives from now on. */
  reload(): Promise<Value> {
    return this.share(this.load())
  }

  private share(result: Promise<Value>) {
    // Whoever waits hears of a failure; perhaps nobody waits.
    result.catch(() => {})
    return (this.result = result)
  }
}
