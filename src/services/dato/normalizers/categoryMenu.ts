/*
 * Builds the category menu from the tree of menus in the CMS. A top entry is checked and may be
 * dropped, while everything below it is mapped by recursion and stays, even without a title or
 * handle. Of each path only the last segment is kept.
 */
import type { CategoryMenuChild, CategoryMenuEntry } from '@/types'
import type { CategoryCardsQuery } from '../sdk/generated/graphql'
import { cardList, given } from './cards'

type MenuItem = NonNullable<NonNullable<CategoryCardsQuery['categoryMenu']>['menuItems']>[number]
type Menu = { id: string; title: string | null; destinationApp: string | null; items?: Menu[] | null }

/**
 * `/shop/pindex/women` gives `women`; a path that ends in a slash, or none at all, gives an empty
 * string.
 */
const lastSegment = (path?: string | null) => path?.split('/').at(-1) ?? ''

const menuChild = (menu: Menu): CategoryMenuChild => ({
  id: menu.id,
  accessibilityLabel: given(menu.title),
  title: given(menu.title),
  handle: lastSegment(menu.destinationApp),
  children: menu.items?.map(menuChild),
})

/** Nothing for an entry that names no category: a press could not open anything. */
export function categoryMenuItem(item: MenuItem): CategoryMenuEntry | undefined {
  const { menu, cardImage, headerImage, nostoSlotApp } = item
  const url = lastSegment(menu?.destinationApp)
  if (!menu || !url) return undefined
  return {
    accessibilityLabel: given(menu.title),
    title: given(menu.title),
    url,
    children: menu.items?.map(menuChild),
    cardImage: { uri: given(cardImage?.url) },
    headerImage: { uri: given(headerImage?.url) },
    nostoSlotId: given(nostoSlotApp),
  }
}

/**
 * Without a menu the result is undefined, not an empty list.
 */
export const categoryMenu = ({ categoryMenu: menu }: CategoryCardsQuery) =>
  menu?.menuItems ? cardList(menu.menuItems, categoryMenuItem) : undefined
