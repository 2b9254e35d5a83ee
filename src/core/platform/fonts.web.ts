/** The browser fetches a font when a text first asks for it, and shows the text in another one until then. */
export async function loadFonts(fonts: Record<string, unknown>): Promise<void> {
  const faces = Object.entries(fonts).map(
    ([family, address]) => `@font-face { font-family: ${family}; src: url("${address}"); font-display: swap; }`,
  );
  const style = document.createElement('style');
  style.textContent = faces.join('\n');
  document.head.append(style);
}
