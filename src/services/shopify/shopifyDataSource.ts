/*
 * Assembles the data source from its mixins and creates the shared instance when the module loads.
 */
import { Config } from '@/config'
import { AddressMixin } from './AddressMixin'
import { Base } from './Base'
import { CartApiMixin } from './CartApiMixin'
import { getShopifyConfig } from './config'
import { OrderMixin } from './OrderMixin'
import { ProductMixin } from './ProductMixin'
import { SessionMixin } from './SessionMixin'

/**
 * Mixins apply from the inside out: ProductMixin extends Base first, and OrderMixin comes last.
 */
class ShopifyDataSource extends OrderMixin(AddressMixin(SessionMixin(CartApiMixin(ProductMixin(Base))))) {}

/** The app's one client of the commerce service. */
export const shopifyDataSource = new ShopifyDataSource(getShopifyConfig(Config.shopifyResource))
