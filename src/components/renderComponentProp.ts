import { type ComponentType, createElement, isValidElement, type Key, type ReactElement } from 'react'

/** A property that lets the caller give a component or an element that is already finished. */
export type ComponentProp<Props extends object = object> = ComponentType<Props> | ReactElement | null

export const renderComponentProp = (component?: ComponentProp) => renderComponentPropWithProps(component, {})

export function renderComponentPropWithProps<Props extends object>(
  component: ComponentProp<Props> | undefined,
  props: Props,
  key?: Key,
): ReactElement | null {
  if (!component || isValidElement(component)) return component ?? null
  return createElement(component, { ...props, key })
}
