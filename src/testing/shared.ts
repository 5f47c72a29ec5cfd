import { vi } from 'vitest'
import './setup'

/** Test files take over the app's modules from one another, so none can put something in their place. */
vi.mock = () => {
  throw new Error('A test that replaces a module is named "….mock.test.ts".')
}
