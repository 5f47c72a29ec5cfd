import { AppPermission, type CheckResult } from './app'
import { permissionScopes, type ScopeKey } from './scopes'

/** Asks the user for a permission of the phone; go on only when the answer tests as true. */
export class Permission {
  constructor(private readonly authType: ScopeKey) {}

  /**
   * @param purpose why the app wants it; each scope has a text of its own
   * @param closeAfter a refusal for good is taken in silence
   */
  async check(purpose = '', closeAfter = false): Promise<CheckResult> {
    // A key can come from outside the compiler's sight.
    if (!(this.authType in permissionScopes)) return false
    return new AppPermission(this.authType).checkAuth(purpose, closeAfter)
  }
}
