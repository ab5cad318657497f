/** What every request to the ambassador service is made with. */
export type Member = { customerId: string; shopifyToken: string }
