import type { RunningSandbox } from '../../sandbox'
import type { CallKey } from '../../sandbox/answer'
import { pages } from '../../src/pages'
import type { PagePath, PageValues } from '../../src/shell'
import type { Screen } from './screen'

/** What the tour looks at: a page, or something that opens on it. */
export type Stop = { [Path in PagePath]: StopAt<Path> }[PagePath]

interface StopAt<Path extends PagePath> {
  path: Path
  /** The values that the page is opened with. Some only the sandbox knows. */
  query?: PageValues[Path] | ((sandbox: RunningSandbox) => Promise<PageValues[Path]>)
  /** Something on it turns for ever. */
  turns?: boolean
  /** It has no text, as what it is there for is missing here. */
  empty?: boolean
  /** Names what opens on the page, such as an overlay window or a pop-up. */
  showing?: string
  /** The call that the back end refuses here, by its own rules. */
  refused?: CallKey
  /** Turns the sandbox's switches before the page opens. */
  prepare?: (sandbox: RunningSandbox) => Promise<unknown>
  /** Opens what is to be seen, as a user does. */
  show?: (page: Screen) => Promise<unknown>
}

/** Pages that need values, and what opens on pages. A page that needs nothing joins the tour by itself. */
const special = Object.values(
  import.meta.glob<Stop[]>('./stops/*.ts', { eager: true, import: 'stops' }),
).flat()

const opensByItself = ({ path }: Stop) => !special.some(stop => stop.path === path && !stop.showing)

/** Each with the name that its test has. */
export const stops = [...pages.filter(opensByItself), ...special].map(
  (stop: Stop) => [stop.showing ? `${stop.path} with ${stop.showing}` : stop.path, stop] as const,
)
