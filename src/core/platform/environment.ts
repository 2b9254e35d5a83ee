/** Settings of a build, from `.env`. Only names written out in full are put into the bundle. */
export const environment = {
  /** Base address of the product back end. One that begins with "/" is on the page's own address. */
  baseUrl: process.env.EXPO_PUBLIC_BASE_URL ?? '',
  /** Base address of the legacy back end, ending in "/kelo/v2". */
  legacyUrl: process.env.EXPO_PUBLIC_LEGACY_URL ?? '',
  /** Base address of the avatars' back end, the same for trials and for good. */
  avatarBaseUrl: process.env.EXPO_PUBLIC_AVATAR_BASE_URL ?? '',
  /** Where the identity service lets in whoever brings a token of the product back end; a real one wants `?key=…` behind it. */
  identityUrl: process.env.EXPO_PUBLIC_IDENTITY_URL ?? '',
  /** Host under which the administrator's extension and identifier addresses live. */
  adminExtensionBase: process.env.EXPO_PUBLIC_ADMIN_EXTENSION_BASE ?? '',
  /** Host under which the administrator's own lists live, such as that of the banks. */
  adminDataSystemBase: process.env.EXPO_PUBLIC_ADMIN_DATA_SYSTEM_BASE ?? '',
  /** Host of the register in which every doctor and hospital has a number. */
  practitionerRegisterBase: process.env.EXPO_PUBLIC_PRACTITIONER_REGISTER_BASE ?? '',
  /** Host of the register in which every practice has its billing number. */
  practiceNumberSystemBase: process.env.EXPO_PUBLIC_PRACTICE_NUMBER_SYSTEM_BASE ?? '',
  /** The site of the chat bots: only pages below this address are told who the member is. */
  botUrl: process.env.EXPO_PUBLIC_BOT_URL ?? '',
  /** Web socket of the chat: the bot's and the agents'. */
  chatSocketUrl: process.env.EXPO_PUBLIC_CHAT_SOCKET_URL ?? '',
  /** Base addresses of the chat bot's platform: where files go, and where conversations are kept. */
  chatApiUrl: process.env.EXPO_PUBLIC_CHAT_API_URL ?? '',
  chatInformationUrl: process.env.EXPO_PUBLIC_CHAT_INFORMATION_URL ?? '',
  /** The bot that editions in development talk to. */
  devBotId: process.env.EXPO_PUBLIC_DEV_BOT_ID ?? '',
  devBotTemplateId: process.env.EXPO_PUBLIC_DEV_BOT_TEMPLATE_ID ?? '',
  devBotSubscriptionId: process.env.EXPO_PUBLIC_DEV_BOT_SUBSCRIPTION_ID ?? '',
  /** The gateway to the scheme's departments, ending in "/mag/service.asmx/", and the app's own login there. */
  messagingUrl: process.env.EXPO_PUBLIC_MESSAGING_URL ?? '',
  messagingUser: process.env.EXPO_PUBLIC_MESSAGING_USER ?? '',
  messagingPassword: process.env.EXPO_PUBLIC_MESSAGING_PASSWORD ?? '',
  /** Keys of the services that name a position, and that find places. */
  geocodingKey: process.env.EXPO_PUBLIC_GEOCODING_KEY ?? '',
  placesKey: process.env.EXPO_PUBLIC_PLACES_KEY ?? '',
  /** For trials without a pack at hand: a scan brings one of a few barcodes. Off in releases. */
  simulatedBarcode: process.env.EXPO_PUBLIC_SIMULATED_BARCODE === 'true',
  /** A build for the browser that the local back end serves. */
  isLocalBuild: process.env.EXPO_PUBLIC_BASE_URL?.startsWith('/') ?? false,
};
