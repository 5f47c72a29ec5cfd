/*
 * Opens two pages that are expected to have no text.
 */
import type { Stop } from '../stops'

export const stops: Stop[] = [
  { path: '/norvane-df/pages/init', empty: true },
  { path: '/norvane-df/pages/webview', empty: true },
]
