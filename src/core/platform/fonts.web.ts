import { waitAtMost } from '../utils';

/**
 * How long the first page waits for its fonts, in milliseconds. A later font replaces the browser's own when it
 * arrives.
 */
const TIMEOUT = 1000;

export async function loadFonts(fonts: Record<string, unknown>): Promise<void> {
  const faces = Object.entries(fonts).map(
    ([family, address]) => `@font-face { font-family: ${family}; src: url("${address}"); font-display: swap; }`,
  );
  const style = document.createElement('style');
  style.textContent = faces.join('\n');
  document.head.append(style);
  // Without this a browser fetches a font only when a text uses it.
  await waitAtMost(TIMEOUT, Promise.all(Object.keys(fonts).map((family) => document.fonts.load(`1em ${family}`))));
}
