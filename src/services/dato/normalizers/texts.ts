/*
 * Turns the smaller answers of the CMS, mostly texts and links, into app content: questions and
 * answers, assistant prompts, app settings, addresses and the livestream spotlight. Each function
 * stands alone, but faqItem also serves the influencer explainer.
 */
import { formatDate, translate } from '@/i18n'
import type { AppConfigContent, FaqItem, LivestreamSpotlightContent, UrlConfigContent } from '@/types'
import type {
  AppConfigQuery,
  LivestreamSpotlightQuery,
  RewardsFaqQuery,
  ShoppingAssistantQuery,
  UrlConfigQuery,
} from '../sdk/generated/graphql'
import { given } from './cards'

/**
 * The parameter is described by its shape and not by a query's type, so that items from different
 * queries fit.
 */
export const faqItem = ({
  id,
  title,
  body,
}: {
  id: string
  title: string | null
  body: string | null
}): FaqItem => ({
  id,
  title: title ?? '',
  bodyMarkdown: body ?? '',
})

export const rewardsFaq = (answer: RewardsFaqQuery) => answer.rewardsFaq?.items?.map(faqItem)

/**
 * Prompts that are null or empty are skipped.
 */
export const assistantPrompts = (answer: ShoppingAssistantQuery) =>
  answer.allShoppingAssistantPrompts?.flatMap(({ text }) => (text ? [text] : []))

export const appConfig = ({ appConfig: record }: AppConfigQuery): AppConfigContent => {
  // Held as unknown so that its shape is checked at run time. Anything but an array gives an empty
  // list, and entries that aren't strings are dropped: ['a', 3] becomes ['a'].
  const origins: unknown = record?.webviewWhitelist
  return {
    minSupportedVersion: given(record?.minSupportedVersion),
    webviewWhitelist: Array.isArray(origins) ? origins.filter((origin) => typeof origin === 'string') : [],
  }
}

/**
 * A missing record still gives an object, so readers check single fields and not the whole.
 */
export const urlConfig = ({ urlConfig: record }: UrlConfigQuery): UrlConfigContent => ({
  facebookUrl: given(record?.facebookUrl),
  influencerSupportEmail: given(record?.influencerSupportEmail),
  instagramUrl: given(record?.instagramUrl),
  pinterestUrl: given(record?.pinterestUrl),
  privacyPolicyUrl: given(record?.privacyPolicyUrl),
  refundPolicyUrl: given(record?.refundPolicyUrl),
  returnPolicyUrl: given(record?.returnPolicyUrl),
  shippingPolicyUrl: given(record?.shippingPolicyUrl),
  supportEmail: given(record?.supportEmail),
  termsOfServiceUrl: given(record?.termsOfServiceUrl),
  tiktokUrl: given(record?.tiktokUrl),
  webFaqUrl: given(record?.webFaqUrl),
})

/**
 * Null without a picture address. A date that formats to an empty string becomes null, and the
 * translated label steps in when cta is null.
 */
export function livestreamSpotlight(answer: LivestreamSpotlightQuery): LivestreamSpotlightContent | null {
  const spotlight = answer.livestreamSpotlight
  if (!spotlight?.image?.url) return null
  return {
    title: given(spotlight.title),
    description: given(spotlight.description),
    image: { uri: spotlight.image.url },
    datetime: formatDate(spotlight.datetime, 'MMMM d, yyyy h:mm a') || null,
    cta: spotlight.cta ?? translate('livestream.watchCta'),
  }
}
