import { Config } from '@/config'
import { device } from '@/platform/device'
import { type Agreed, KvoError, type ProductRecord, type VariantRecord } from '@/types'
import { createHttpClient, type HttpClient } from '@/utils/http'
import { type FitPredictorWidgetResponse, fitPredictorWidget } from './normalizers'
import { addToCartQuery, authToken, widgetQuery } from './queries'

export class FitPredictorDataSource {
  client: HttpClient

  constructor({ baseURL }: { baseURL: string }) {
    this.client = createHttpClient({ baseURL })
  }

  async widget(
    product: ProductRecord,
    customerId?: Agreed<string>,
    size?: string,
    availableSizes?: string[],
  ): Promise<FitPredictorWidgetResponse> {
    try {
      const id = encodeURIComponent(await device.uniqueId())
      const path = device.isIOS ? `ios/widget?vendor_id=${id}` : `android/widget?device_id=${id}`
      const url = `${path}&${widgetQuery(product, customerId, size, availableSizes)}`
      const response = await this.client.request({ method: 'GET', url })
      return fitPredictorWidget(response.data)
    } catch (cause) {
      throw new KvoError('fitPredictorWidget', { cause })
    }
  }

  async addToCart({ sku }: Agreed<VariantRecord>, quantity: number): Promise<void> {
    try {
      const id = encodeURIComponent(await device.uniqueId())
      const url = `events?vendor_id=${id}&${authToken()}`
      await this.client.request({ method: 'POST', url, data: { events: addToCartQuery(sku, quantity) } })
    } catch (cause) {
      throw new KvoError('fitPredictorAddToCart', { cause })
    }
  }
}

export const fitPredictorDataSource = new FitPredictorDataSource(Config.fitPredictorResource)
