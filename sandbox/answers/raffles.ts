/*
 * Answers the raffle calls: open and closed raffles, details, prizes, winners and the draw itself.
 * The lists pass through `rafflesFor`, which splits them by whether they are closed, and are cut
 * into pages before `raffleRecord` shapes each raffle for the buyer. Calls about a single raffle
 * look it up by id and don't ask for a service centre here.
 */
import dayjs from 'dayjs'
import { paged, type Answers } from '../answer'
import type { Buyer } from '../buyer'
import { drawIn, findRaffle, isClosed, raffleRecord, raffles } from '../trade/raffles'

/** Buyers without a service centre have none. */
const rafflesFor = ({ world, profile }: Buyer, closed: boolean) =>
  profile.serviceProviderId ? raffles(world).filter(raffle => isClosed(world, raffle) === closed) : []

export const answers = {
  'raffle.getClientRaffleUnClosedList': ({ buyer, query }) => {
    const page = paged(rafflesFor(buyer, false), query)
    return { data: { ...page, rows: page.rows.map(raffle => raffleRecord(buyer, raffle)) } }
  },
  'raffle.getClientRaffleClosedList': ({ buyer, body, query }) => {
    // A raffle belongs to the month it begins in: one that runs from 30 May to 2 June is listed
    // under May only.
    const ofMonth = rafflesFor(buyer, true).filter(
      ({ begins }) => dayjs(begins).format('YYYY-MM') === body.raffleBeginDateMonth,
    )
    const page = paged(ofMonth, query)
    return { data: { ...page, rows: page.rows.map(raffle => raffleRecord(buyer, raffle)) } }
  },
  'raffle.getClientRaffleDetail': ({ world, buyer, body }) => ({
    data: raffleRecord(buyer, findRaffle(world, body.id)),
  }),
  'raffle.getClientRafflePrizeList': ({ world, body, query }) => ({
    data: paged(findRaffle(world, body.raffleId).prizes, query),
  }),
  'raffle.getWinningParticipantList': ({ world, body, query }) => ({
    data: paged(findRaffle(world, body.clientRaffleId).winners, query),
  }),
  'raffle.prizeDraw': ({ world, buyer, body }) => ({
    data: { id: world.nextId(), ...drawIn(buyer, findRaffle(world, body.clientRaffleId)) },
  }),
} satisfies Answers
