import type { CodegenConfig } from '@graphql-codegen/cli'

const documents = (service: string, schema: string) => ({
  [`src/services/${service}/sdk/generated/`]: {
    schema,
    documents: `src/services/${service}/sdk/*.graphql`,
    preset: 'client' as const,
    presetConfig: { fragmentMasking: false },
    config: {
      documentMode: 'string',
      enumsAsTypes: true,
      useTypeImports: true,
      scalars: {
        Decimal: 'string',
        URL: 'string',
        HTML: 'string',
        DateTime: 'string',
        FloatType: 'number',
        IntType: 'number',
      },
    },
  },
})

const config: CodegenConfig = {
  silent: true,
  generates: {
    ...documents('shopify', 'node_modules/@shopify/hydrogen-react/storefront.schema.json'),
    ...documents('dato', 'sandbox/schema/cms.graphql'),
    ...documents('nosto', 'sandbox/schema/recommendations.graphql'),
  },
}

export default config
