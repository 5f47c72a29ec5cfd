import { post, type Id, type ListReply, type NoFields, type PageQuery, type Reply } from './entry'
import type {
  ClientRaffle,
  ClientRafflePrize,
  PrizeDrawResult,
  WinningParticipant,
} from './records/promotion'

/** These lists come in the `data` of their reply. */
type ListInData<Row> = Reply<Pick<ListReply<Row>, 'rows' | 'size' | 'lastPage'> | null>

export const raffle = {
  /** Open raffles of the service centre. */
  getClientRaffleUnClosedList: post<ListInData<ClientRaffle>, NoFields, PageQuery>(
    '/dataanalysis/v1/buyer/mktClientRaffleParticipant/getClientRaffleUnClosedList',
  ),
  /** Draw in a service-centre raffle. */
  prizeDraw: post<Reply<PrizeDrawResult | null>, { clientRaffleId: Id }>(
    '/market/v1/buyer/mktClientRaffleParticipant/prizeDraw',
  ),
  /** Raffles that began in a month ("2026-05") and have closed. */
  getClientRaffleClosedList: post<ListInData<ClientRaffle>, { raffleBeginDateMonth: string }, PageQuery>(
    '/dataanalysis/v1/buyer/mktClientRaffleParticipant/getClientRaffleClosedList',
  ),
  /** Prize pool of a raffle. */
  getClientRafflePrizeList: post<ListInData<ClientRafflePrize>, { raffleId: Id }, PageQuery>(
    '/dataanalysis/v1/buyer/mktClientRaffleParticipant/getClientRafflePrizeList',
  ),
  /** Detail of a raffle. */
  getClientRaffleDetail: post<Reply<ClientRaffle | null>, { id: Id }>(
    '/dataanalysis/v1/buyer/mktClientRaffleParticipant/getClientRaffleDetail',
  ),
  /** Winners of a raffle. */
  getWinningParticipantList: post<ListInData<WinningParticipant>, { clientRaffleId: Id }, PageQuery>(
    '/dataanalysis/v1/buyer/mktClientRaffleParticipant/getWinningParticipantList',
  ),
}
