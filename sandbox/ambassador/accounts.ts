import { refuse, requireBody } from '../check.ts'
import { sandboxConfig } from '../config.ts'
import type { Routes } from '../routes.ts'
import type { Ambassador, Sandbox } from '../types.ts'
import { makeAmbassador } from '../world/makeCustomer.ts'
import { forCustomer, forMember, type MemberCall } from './caller.ts'

type SocialLink = Ambassador['socialLinks'][number]

const kChannels = ['facebook', 'instagram', 'pinterest', 'snapchat', 'tiktok', 'twitter', 'youtube']
const kSocialLink = { link: 'text', channel: 'text' } as const
const kDone = { status: 204 }

export const accountRoutes: Routes = {
  'GET /accounts/:id': forMember((call) => ({ body: enrollment(call) })),

  'POST /accounts/:id': forCustomer((call) => {
    const { request, customer } = call
    requireBody(request.body, { ambassadorId: 'text', socialLinks: [kSocialLink] })
    const socialLinks: SocialLink[] = request.body.socialLinks
    if (request.body.ambassadorId !== `${customer.id}`) refuse('ambassadorId must be the number in the path')
    if (customer.ambassador) refuse(`Customer ${customer.id} is enrolled already`, 409)
    if (socialLinks.length === 0) refuse('body.socialLinks must not be empty')
    if (new Set(socialLinks.map(({ channel }) => channel)).size < socialLinks.length)
      refuse('body.socialLinks names a channel twice')
    socialLinks.forEach(checkSocialLink)
    customer.ambassador = makeAmbassador({ socialLinks })
    return { body: enrollment({ ...call, member: customer.ambassador }) }
  }),

  'PUT /accounts/:id/terms': forMember(({ request, member }) => {
    requireBody(request.body, { cashTermsOfUse: 'boolean' })
    if (!request.body.cashTermsOfUse) refuse('body.cashTermsOfUse must be true')
    member.terms = true
    return kDone
  }),

  'PUT /accounts/:id/socials/:channel': forMember(({ request, segments, member }) => {
    requireBody(request.body, kSocialLink)
    const social: SocialLink = request.body
    if (social.channel !== segments.channel) refuse('body.channel must be the one in the path')
    checkSocialLink(social)
    const place = member.socialLinks.findIndex(({ channel }) => channel === social.channel)
    member.socialLinks = place < 0 ? [...member.socialLinks, social] : member.socialLinks.with(place, social)
    return kDone
  }),

  'DELETE /accounts/:id/socials/:channel': forMember(({ segments, member }) => {
    checkChannel(segments.channel!)
    member.socialLinks = member.socialLinks.filter(({ channel }) => channel !== segments.channel)
    return kDone
  }),

  'POST /accounts/:id/links': forMember(({ request, sandbox }) => {
    requireBody(request.body, { link: 'text' })
    const target = URL.parse(request.body.link)
    if (target?.origin !== sandbox.site('shop')) refuse('body.link is not an address of the shop')
    const code = `s${sandbox.world.shortLinks.size + 1}`
    return { body: { shortLink: shortLink(sandbox, code, target.href) } }
  }),

  'GET /accounts/:id/withdrawals': forMember(({ member }) => ({
    body: member.paypal ? [payPalAccount(member.paypal)] : [],
  })),

  'PUT /accounts/:id/withdrawals/paypal/authorization': forMember(
    ({ request: { body }, sandbox, customer, member }) => {
      requireBody(body, { code: 'text', scope: 'text' })
      if (body.scope !== sandboxConfig(sandbox.port).PAYPAL_LOGIN_SCOPES) refuse('Unknown scope')
      if (!sandbox.world.paypalCodes.delete(body.code)) refuse('Unknown or used code')
      member.paypal = customer.email
      return { body: payPalAccount(member.paypal) }
    },
  ),

  'DELETE /accounts/:id/withdrawals/paypal': forMember(({ member }) => {
    member.paypal = undefined
    return kDone
  }),
}

function enrollment({ sandbox, customer: { id, firstName }, member }: MemberCall) {
  const shop = sandbox.site('shop')
  return {
    cashTermsOfUse: member.terms,
    socialLinks: member.socialLinks,
    homepageLink: shortLink(sandbox, `home-${id}`, `${shop}/`),
    siteTitle: `${firstName}’s Picks`,
    ...(member.storefront && {
      storefront: { id },
      vanityUrl: shortLink(sandbox, `store-${id}`, `${sandbox.site('ambassador')}/storefront`),
    }),
  }
}

function shortLink({ world, site }: Sandbox, code: string, target: string) {
  world.shortLinks.set(code, target)
  return `${site('links')}/${code}`
}

const payPalAccount = (name: string) => ({
  accountType: 'PayPal',
  accountDisplayName: name,
  defaultAccount: true,
})

function checkChannel(channel: string) {
  if (!kChannels.includes(channel)) refuse(`Unknown channel ${channel}`)
}

function checkSocialLink({ channel, link }: SocialLink) {
  checkChannel(channel)
  if (!/^\S+$/.test(link)) refuse(`invalid ${channel} handle`)
}
