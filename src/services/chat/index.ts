export { ChatDataSource, chatDataSource } from './ChatDataSource'
export type { ChatExchange, ChatResponse } from './chatNormalizers'
