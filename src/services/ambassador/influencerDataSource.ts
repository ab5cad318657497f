import { Config } from '@/config'
import { Base } from './Base'
import { CommissionsMixin } from './CommissionsMixin'
import { EnrollmentMixin } from './EnrollmentMixin'
import { ManageAccountMixin } from './ManageAccountMixin'

class KVOInfluencerDataSource extends EnrollmentMixin(ManageAccountMixin(CommissionsMixin(Base))) {}

export const influencerDataSource = new KVOInfluencerDataSource({
  ...Config.ambassadorResource,
})
