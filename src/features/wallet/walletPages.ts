/** A finished flow returns to the first of these pages that is open. */
export const walletPages = ['/pursely-main-page', '/pursely-page'] as const;
