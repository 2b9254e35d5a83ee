/** Settings of a build, from `.env`. The bundler only replaces names that are written out in full. */
export const environment = {
  /** Base address of the product back end. If it starts with "/", it is relative to the web page. */
  baseUrl: process.env.EXPO_PUBLIC_BASE_URL ?? '',
  /** Base address of the legacy back end, ending in "/kelo/v2". */
  legacyUrl: process.env.EXPO_PUBLIC_LEGACY_URL ?? '',
  /** Base address of the avatars' back end, the same for staging and production. */
  avatarBaseUrl: process.env.EXPO_PUBLIC_AVATAR_BASE_URL ?? '',
  /** The identity service's sign-in with a token of the product back end. A real one needs `?key=…` at the end. */
  identityUrl: process.env.EXPO_PUBLIC_IDENTITY_URL ?? '',
  /** Host of the administrator's extension and identifier addresses. */
  adminExtensionBase: process.env.EXPO_PUBLIC_ADMIN_EXTENSION_BASE ?? '',
  /** Host of the administrator's own lists, such as the banks. */
  adminDataSystemBase: process.env.EXPO_PUBLIC_ADMIN_DATA_SYSTEM_BASE ?? '',
  /** Host of the register with the number of every doctor and hospital. */
  practitionerRegisterBase: process.env.EXPO_PUBLIC_PRACTITIONER_REGISTER_BASE ?? '',
  /** Host of the register with the billing number of every practice. */
  practiceNumberSystemBase: process.env.EXPO_PUBLIC_PRACTICE_NUMBER_SYSTEM_BASE ?? '',
  /** The site of the chat bots. Only pages below this address learn who the member is. */
  botUrl: process.env.EXPO_PUBLIC_BOT_URL ?? '',
  /** The chat's web socket, for the bot and the agents. */
  chatSocketUrl: process.env.EXPO_PUBLIC_CHAT_SOCKET_URL ?? '',
  /** Where the chat bot takes files. */
  chatApiUrl: process.env.EXPO_PUBLIC_CHAT_API_URL ?? '',
  /** The bot that editions in development talk to. */
  devBotId: process.env.EXPO_PUBLIC_DEV_BOT_ID ?? '',
  devBotTemplateId: process.env.EXPO_PUBLIC_DEV_BOT_TEMPLATE_ID ?? '',
  devBotSubscriptionId: process.env.EXPO_PUBLIC_DEV_BOT_SUBSCRIPTION_ID ?? '',
  /** The gateway to the scheme's departments, ending in "/mag/service.asmx/", and the app's own login there. */
  messagingUrl: process.env.EXPO_PUBLIC_MESSAGING_URL ?? '',
  messagingUser: process.env.EXPO_PUBLIC_MESSAGING_USER ?? '',
  messagingPassword: process.env.EXPO_PUBLIC_MESSAGING_PASSWORD ?? '',
  /** Keys of the services that turn a position into an address, and that find places. */
  geocodingKey: process.env.EXPO_PUBLIC_GEOCODING_KEY ?? '',
  placesKey: process.env.EXPO_PUBLIC_PLACES_KEY ?? '',
  /** For testing without a medicine pack: a scan returns one of a few barcodes. Off in releases. */
  simulatedBarcode: process.env.EXPO_PUBLIC_SIMULATED_BARCODE === 'true',
  /** A build for the browser that the local back end serves. */
  isLocalBuild: process.env.EXPO_PUBLIC_BASE_URL?.startsWith('/') ?? false,
};
