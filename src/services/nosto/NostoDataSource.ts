/*
 * Stacks session handling and events on the base client, and builds the app's shared instance from
 * the configuration when the module loads.
 */
import { Config } from '@/config'
import { EventMixin } from './EventMixin'
import { NostoBase } from './NostoBase'
import { SessionMixin } from './SessionMixin'

export class NostoDataSource extends EventMixin(SessionMixin(NostoBase)) {}

const { uri, token, isPreview } = Config.nostoResource

export const nostoDataSource = new NostoDataSource({
  domain: uri,
  token,
  isPreview,
})
