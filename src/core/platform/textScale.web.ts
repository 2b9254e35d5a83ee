/** The font size that is set in the browser, relative to the default. */
export const drawnScale = Number.parseFloat(getComputedStyle(document.documentElement).fontSize) / 16 || 1;

export const textScale = (): number => drawnScale;

export const useTextScale = textScale;
