/*
 * Stacks the mixins on `Base` into one class and creates the instance that importers share, with
 * the settings from `Config.partnerResource`.
 */
import { Config } from '@/config'
import { Base } from './Base'
import { AccountMixin } from './mixins/AccountMixin'
import { AuthTokenMixin } from './mixins/AuthTokenMixin'
import { CatalogMixin } from './mixins/CatalogMixin'
import { LoyaltyMixin } from './mixins/LoyaltyMixin'
import { PersonalizationMixin } from './mixins/PersonalizationMixin'
import { PushMixin } from './mixins/PushMixin'
import { ReturnsMixin } from './mixins/ReturnsMixin'
import { SearchMixin } from './mixins/SearchMixin'

/**
 * The innermost call is applied first, so a mixin further out would override a method of the same
 * name further in.
 */
const Personal = PushMixin(AuthTokenMixin(PersonalizationMixin(Base)))
const Catalog = CatalogMixin(SearchMixin(Personal))

export class PartnerDataSource extends ReturnsMixin(AccountMixin(LoyaltyMixin(Catalog))) {}

export const partnerDataSource = new PartnerDataSource({
  ...Config.partnerResource,
})
