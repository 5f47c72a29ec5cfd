import { vi } from 'vitest'
import './setup'

// The files of a worker share its window and the packages. The app's own modules begin anew with each of them.
vi.resetModules()

vi.mock = () => {
  throw new Error('A test that puts something in place of a module is named "….alone.test.ts".')
}
