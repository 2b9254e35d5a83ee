/** The size of letters that is set in the browser, against the usual one. */
export const drawnScale = Number.parseFloat(getComputedStyle(document.documentElement).fontSize) / 16 || 1;

export const useTextScale = (): number => drawnScale;
