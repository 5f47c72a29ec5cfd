/** The local service centres that attest buyers and serve them. */
export const serviceCentres = [
  { id: 501, shortName: '永康服务中心', mobile: '0579-87110501', avatarUrl: '' },
  { id: 502, shortName: '义乌服务中心', mobile: '0579-85110502', avatarUrl: '' },
  { id: 503, shortName: '唐山服务中心', mobile: '0315-22110503', avatarUrl: '' },
]
