import OneTrust from 'react-native-onetrust-cmp'
import type { ConsentService } from './types'

type Configuration = { culture: { DomainData: { Groups: { OptanonGroupId: string }[] } } }

function categoriesOf(response?: string) {
  if (!response) return []
  const { culture }: Configuration = JSON.parse(response)
  return culture.DomainData.Groups.map((group) => group.OptanonGroupId)
}

export const consent: ConsentService = {
  async start({ storageLocation, domainIdentifier, language, parameters }) {
    const answer = await OneTrust.startSDK(storageLocation, domainIdentifier, language, parameters, false)
    // On iOS only these categories tell of their changes.
    OneTrust.setBroadcastAllowedValues(categoriesOf(answer.responseString))
  },
  getStatus: (category) => OneTrust.getConsentStatusForCategory(category),
  onChange(category, listener) {
    OneTrust.listenForConsentChanges(category, (changed, status) => {
      if (changed === category) listener(status)
    })
  },
  showPreferences: () => OneTrust.showPreferenceCenterUI({}),
}
