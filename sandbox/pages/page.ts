import { refuse } from '../check.ts'
import type { Answer, Sandbox, SandboxRequest } from '../types.ts'
import { type Html, html } from './html.ts'
import { formScript, frameScript } from './pageScript.ts'
import { style } from './style.ts'

/** Somebody asks for a page. */
export type Visit = {
  sandbox: Sandbox
  request: SandboxRequest
  /** What stands in the address for the pieces of the path that begin with ":". */
  params: Record<string, string>
}

export type Route = {
  /** The site's name, such as "shop". */
  site: string
  method?: 'POST'
  /** A piece that begins with ":" stands for any text, "*" for every path. */
  path: string
  answer(visit: Visit): Answer
}

type PageContent = { title: string; main: Html; header?: Html; footer?: Html; status?: number }

const kHeaders = {
  // Any port, so that a development server can show the pages too.
  'Content-Security-Policy': 'frame-ancestors http://localhost:*',
  'Cache-Control': 'no-store',
}

export function page({ sandbox }: Visit, { title, main, header, footer, status = 200 }: PageContent): Answer {
  const document = html`<!doctype html>
<html lang="en">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${title}</title>
<link rel="icon" href="data:,">
${frameScript(sandbox)}${formScript}${style}
</head>
<body>${header}<main>${main}</main>${footer}</body>
</html>`
  return { status, headers: kHeaders, body: document.html }
}

/** Where a form that was sent by script leads. */
export const goTo = (url: string): Answer => ({ headers: kHeaders, body: { url } })

/** The sites are whole ones: what does not exist has a page that says so. */
export const missingPage = (visit: Visit) =>
  page(visit, {
    title: 'Page not found',
    status: 404,
    main: html`<h1>Page not found</h1><p>This address leads nowhere.</p>`,
  })

export function queryValue({ request }: Visit, name: string): string {
  const value = request.query[name]
  return (Array.isArray(value) ? value.at(-1) : value) ?? ''
}

export function formField({ request }: Visit, name: string): string {
  const value = request.body?.[name] ?? ''
  return typeof value === 'string' ? value.trim() : refuse(`The field ${name} must be a text`)
}
