import { Config } from '@/config'

function describeLogin({ baseURL, clientId, authScopes, returnUrl }: typeof Config.payPalLoginResource) {
  if (!baseURL || !clientId || !authScopes || !returnUrl || !URL.canParse(returnUrl)) return undefined
  const end = new URL(returnUrl)
  return {
    // The settings hold these values as they stand in a query.
    connectUrl: `${baseURL}/connect?flowEntry=static&client_id=${clientId}&scope=${authScopes}&redirect_uri=${returnUrl}`,

    /** Its page may be on a site that no other page of the app leads to. */
    returnOrigin: end.origin,

    /** Nothing for any page but the one that the login returns to. */
    readReturn(address: string): { code: string | null } | undefined {
      if (!URL.canParse(address)) return undefined
      const { protocol, host, pathname, searchParams } = new URL(address)
      const isReturn = protocol === end.protocol && host === end.host && pathname === end.pathname
      return isReturn ? { code: searchParams.get('code') } : undefined
    },
  }
}

/** PayPal's login page; absent when one of its settings is. */
export const payPalLogin = describeLogin(Config.payPalLoginResource)
