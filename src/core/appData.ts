import { reactive } from 'vue'
import { baseUrl } from './endpointBases'
import { settings } from './settings'

export interface SelectedCity { city: string, cityId: string }

/** Values that all pages share until the app is closed. */
export const appData = reactive({
  selectedCity: { city: '东莞', cityId: '74' } as SelectedCity,
  /** Height of a page's own navigation bar, status bar included. */
  navHeight: 0,
  /** Prices for Vietnam, from the page that computes them to the page that shows them. */
  previewPriceList: null as object[] | null,
  appId: settings.miniProgramId,
  url: baseUrl,
})
