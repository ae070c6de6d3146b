const env = import.meta.env

/** What differs between one installation and the next; `.env.example` explains each. */
export const settings = {
  /** A development build. */
  dev: env.DEV as boolean,
  gateway: env.VITE_GATEWAY as string,
  mobileHost: env.VITE_MOBILE as string,
  webHost: env.VITE_WEB as string,
  searchHost: env.VITE_SEARCH as string,
  fileHost: env.VITE_FILES as string,
  geocoder: env.VITE_GEOCODER as string,
  geocoderKey: env.VITE_GEOCODER_KEY as string,
  /** The web service that finds the position of an address. */
  placeFinder: env.VITE_PLACE_FINDER as string,
  placeFinderKey: env.VITE_PLACE_FINDER_KEY as string,
  /** The key of the maps in the web build. */
  webMapKey: env.VITE_WEB_MAP_KEY as string,
  aes: {
    vector: env.VITE_AES_IV as string,
    textKey: env.VITE_AES_TEXT_KEY as string,
    idKey: env.VITE_AES_ID_KEY as string,
    loginKey: env.VITE_AES_LOGIN_KEY as string,
    shopKey: env.VITE_AES_SHOP_KEY as string,
  },
  /** The line offered where a membership is required. */
  hotline: env.VITE_HOTLINE as string,
  /** The customer-service line. */
  serviceLine: env.VITE_SERVICE_LINE as string,
  /** The phone number for spot orders that are too large for the app. */
  spotDesk: env.VITE_SPOT_DESK as string,
  miniProgramId: env.VITE_MINI_PROGRAM_ID as string,
  agentsMiniProgramId: env.VITE_AGENTS_MINI_PROGRAM_ID as string,
  serviceCorpId: env.VITE_SERVICE_CORP_ID as string,
  /** The customer-service desk in the messaging app. */
  serviceDeskUrl: env.VITE_SERVICE_DESK_URL as string,
  serviceChatUrl: env.VITE_SERVICE_CHAT_URL as string,
  /** A word in the address of the outside online chat, by which its pages are recognised. */
  chatDomain: env.VITE_CHAT_DOMAIN as string,
  /** The payee's name on the payment pages. */
  payee: env.VITE_PAYEE as string,
  /** The account for bank transfers that pay goods, and the phone number that confirms their receipt. */
  tradingAccount: { name: env.VITE_TRADING_ACCOUNT_NAME as string, number: env.VITE_TRADING_ACCOUNT as string, bank: env.VITE_TRADING_BANK as string },
  tradingLine: env.VITE_TRADING_LINE as string,
  /** The account for bank transfers that pay memberships. */
  serviceAccount: { name: env.VITE_PAYEE as string, number: env.VITE_SERVICE_ACCOUNT as string, bank: env.VITE_SERVICE_BANK as string },
  /** The contact of the Vietnam office. */
  vietnamContact: env.VITE_VIETNAM_CONTACT as string,
  vietnamPhone: env.VITE_VIETNAM_PHONE as string,
  /** The site that shows live broadcasts, without a "/" at the end. */
  liveWatchBase: env.VITE_LIVE_WATCH as string,
  /** The address of the membership agreement's text. */
  membershipContractUrl: env.VITE_MEMBERSHIP_CONTRACT_URL as string,
  agreementUrl: env.VITE_AGREEMENT_URL as string,
  privacyUrl: env.VITE_PRIVACY_URL as string,
}
