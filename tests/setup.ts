import { ensureBrowser } from './browser'
import { buildApp } from './build'

/** The journeys run the production build in a real browser. */
export default function setup() {
  ensureBrowser()
  buildApp()
}
