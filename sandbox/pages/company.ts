/*
 * Answers for two sites, 'corporate' and 'centers', with the same pair of pages. The route table
 * crosses the site names with the paths, and both pages spread one shared frame into page(), so
 * header and footer stay alike. The search form in that frame leads to /search by GET, where
 * searchPage picks the term up from the query.
 */
import { html } from './html.ts'
import { page, queryValue, type Route, type Visit } from './page.ts'

const kCenters = [
  { name: 'Dallas Outlet Village', place: 'Dallas, TX' },
  { name: 'Lakeside Outlets', place: 'Chicago, IL' },
  { name: 'Harbor Mills', place: 'San Diego, CA' },
]

/** The sites of the company behind the shop, with what they show around their content. */
export const companyRoutes: Route[] = ['corporate', 'centers'].flatMap((site) => [
  { site, path: '/about', answer: aboutPage },
  { site, path: '/search', answer: searchPage },
])

const frame = {
  header: html`<header><span class="word">KVO</span><nav class="links"><a href="/about">About</a><a href="/search">Centers</a></nav></header>
    <form role="search" action="/search" style="padding: 16px"><label>Search<input type="search" name="filter"></label></form>`,
  footer: html`<footer>KVO Group. All sites, all brands, all news.</footer>`,
}

function aboutPage(visit: Visit) {
  return page(visit, {
    ...frame,
    title: 'About KVO',
    main: html`<nav class="breadcrumb quiet" aria-label="Breadcrumb">Home / About</nav>
      <h1>About KVO</h1>
      <p>We run places where people like to shop: 42 outlet centers, and Corvane.</p>`,
  })
}

function searchPage(visit: Visit) {
  // Without a filter this is an empty string, so the && below passes it on and no paragraph is
  // written.
  const filter = queryValue(visit, 'filter')
  return page(visit, {
    ...frame,
    title: 'Centers',
    main: html`<section class="search-results"><h1>Centers</h1>
      ${filter && html`<p class="quiet">${filter}</p>`}
      ${kCenters.map(({ name, place }) => html`<div class="line"><div></div><div>${name}<div class="quiet">${place}</div></div></div>`)}
    </section>`,
  })
}
