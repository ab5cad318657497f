// In a browser, all that this file reaches and the start does not is one script of its own, fetched later.
export * as modals from '@/modals'
export * as screens from '@/screens'
