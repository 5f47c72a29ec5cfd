import { useUserStore } from '../store/user'

const holdsRole = (role: string) => useUserStore().roles.some(own => own === 'admin' || own === role)

const holdsPermission = (permission: string) =>
  useUserStore().permissions.some(own => own === '*:*:*' || own === permission)

/** What the signed-in user may do. */
export const $auth = {
  hasRole: holdsRole,
  hasRoleOr: (roles: string[]) => roles.some(holdsRole),
  hasRoleAnd: (roles: string[]) => roles.every(holdsRole),
  hasPermi: holdsPermission,
  hasPermiOr: (permissions: string[]) => permissions.some(holdsPermission),
  hasPermiAnd: (permissions: string[]) => permissions.every(holdsPermission),
}
