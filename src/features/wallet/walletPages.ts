/** Where a way that ends leads back to: the first of these that is open. */
export const walletPages = ['/pursely-main-page', '/pursely-page'] as const;
