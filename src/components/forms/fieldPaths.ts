type RowField<Name extends string, Value> = Value extends readonly (infer Row extends object)[]
  ? `${Name}.${number}.${keyof Row & string}`
  : never

/** The name of a value, or a field in a list of rows: "accounts.0.link". */
export type FieldName<Values> = {
  [Name in keyof Values & string]: Name | RowField<Name, Values[Name]>
}[keyof Values & string]

export const valueAt = (values: object, path: string): unknown =>
  path.split('.').reduce<any>((part, step) => part?.[step], values)

/** A copy in which one field is changed. */
export function withValueAt<Values>(values: Values, path: string, value: unknown): Values {
  const [step = '', ...rest] = path.split('.')
  const copy: any = Array.isArray(values) ? [...values] : { ...values }
  copy[step] = rest.length > 0 ? withValueAt(copy[step], rest.join('.'), value) : value
  return copy
}

export const fieldPaths = (values: object): string[] =>
  Object.entries(values).flatMap(([name, value]) => [
    name,
    ...(Array.isArray(value) ? value : []).flatMap((row, index) =>
      Object.keys(row).map((field) => `${name}.${index}.${field}`),
    ),
  ])
