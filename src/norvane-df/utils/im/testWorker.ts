import '@vitest/web-worker'

/**
 * Runs the code of workers in tests, and hands over each of their messages in a task of its own, as a browser does:
 * whoever waits for one goes on before the next arrives.
 */
globalThis.Worker = class extends Worker {
  private ended = false

  override dispatchEvent(event: Event) {
    setTimeout(() => this.ended || super.dispatchEvent(event))
    return true
  }

  override terminate() {
    this.ended = true
    super.terminate()
  }
}
