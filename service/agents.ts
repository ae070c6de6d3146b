import type { SupplierQuote } from '../src/pages/gyList/api'
import { spotQuotes } from './areas/quotes'
import { companies, type Company } from './companies'
import { type Grade, grades } from './materials'

/** A grade that an agent sells for its producer, with his quote. */
export interface AgentOffer { agent: Company, grade: Grade, quote: SupplierQuote }

export function agentOffers(): AgentOffer[] {
  const agents = companies().filter(({ agentOf }) => agentOf)
  return grades.flatMap((grade) => {
    const own = agents.filter(({ agentOf }) => agentOf === grade.manufacturerName)
    return own.flatMap((agent) => {
      const quote = spotQuotes(grade).find(({ userId }) => userId === agent.id)
      return quote ? [{ agent, grade, quote }] : []
    })
  })
}

/** The agents of these offers, the one with the most offers first. */
export const agentsIn = (offers: AgentOffer[]) => [...new Set(offers.map(({ agent }) => agent))]
  .map(agent => ({ agent, offers: offers.filter(offer => offer.agent === agent) }))
  .sort((a, b) => b.offers.length - a.offers.length)
