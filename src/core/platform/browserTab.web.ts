import type { BrowserTab } from './browserTab';

export const browserTab: BrowserTab | null = null;
