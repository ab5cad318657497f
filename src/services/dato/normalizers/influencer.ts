/*
 * Turns the brand ambassador query's answer into the content of the influencer explainer.
 * influencerExplainer first checks that both records came, then sends each bullet list through the
 * mapper for its kind. The three mappers share bulletTexts, so an unwritten title or description
 * becomes an empty string in every list.
 */
import type {
  CollabWithUsBullet,
  HowItWorksBullet,
  InfluencerExplainerContent,
  ProgramAdvantageBullet,
} from '@/types'
import type { BrandAmbassadorQuery } from '../sdk/generated/graphql'
import { cmsImage } from './cards'
import { faqItem } from './texts'

type Explainer = NonNullable<BrandAmbassadorQuery['brandAmbassador']>
type Bullet<List extends keyof Explainer> = NonNullable<Explainer[List]>[number]

/**
 * Typed by the plainest bullet; the other two kinds can be passed in because they carry the same
 * id, title and description.
 */
const bulletTexts = ({ id, title, description }: Bullet<'howItWorksBullets'>) => ({
  id,
  title: title ?? '',
  description: description ?? '',
})

export const howItWorksBullet = (bullet: Bullet<'howItWorksBullets'>): HowItWorksBullet => bulletTexts(bullet)

export const programAdvantageBullet = (
  bullet: Bullet<'programAdvantageBullets'>,
): ProgramAdvantageBullet => ({
  ...bulletTexts(bullet),
  iconKey: bullet.iconImageKey ?? '',
})

export const collabWithUsBullet = (bullet: Bullet<'collabWithUsBullets'>): CollabWithUsBullet => ({
  ...bulletTexts(bullet),
  splashImage: cmsImage(bullet.splashImage),
})

/** Null when one of the two records is missing: half an explanation helps nobody. */
export function influencerExplainer(answer: BrandAmbassadorQuery): InfluencerExplainerContent | null {
  const { brandAmbassador, influencerFaq } = answer
  if (!brandAmbassador || !influencerFaq) return null
  // A bullet list that is null becomes an empty one, while faq stays undefined when its record has
  // no items.
  return {
    howItWorksBullets: (brandAmbassador.howItWorksBullets ?? []).map(howItWorksBullet),
    programAdvantageBullets: (brandAmbassador.programAdvantageBullets ?? []).map(programAdvantageBullet),
    collabWithUsBullets: (brandAmbassador.collabWithUsBullets ?? []).map(collabWithUsBullet),
    faq: influencerFaq.items?.map(faqItem),
  }
}
