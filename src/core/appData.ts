import { reactive } from 'vue'
import { baseUrl } from './endpointBases'
import { settings } from './settings'

export interface SelectedCity { city: string, cityId: string }

/** What lives as long as the app and every page can reach. */
export const appData = reactive({
  selectedCity: { city: '东莞', cityId: '74' } as SelectedCity,
  /** Height of a page's own navigation bar, status bar included. */
  navHeight: 0,
  /** Prices made for Vietnam, on their way to the page that shows them. */
  previewPriceList: null as object[] | null,
  appId: settings.miniProgramId,
  url: baseUrl,
})
