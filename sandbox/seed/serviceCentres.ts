/** The local service centres that attest buyers and serve them. Buyers name theirs by its invitation code. */
export const serviceCentres = [
  { id: 501, invitationCode: '880501', shortName: '永康服务中心', mobile: '0579-87110501', avatarUrl: '' },
  { id: 502, invitationCode: '880502', shortName: '义乌服务中心', mobile: '0579-85110502', avatarUrl: '' },
  { id: 503, invitationCode: '880503', shortName: '唐山服务中心', mobile: '0315-22110503', avatarUrl: '' },
]

export type ServiceCentre = (typeof serviceCentres)[number]
