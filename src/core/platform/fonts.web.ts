/** In a browser a font file is its address. */
export async function loadFonts(fonts: Record<string, unknown>): Promise<void> {
  const load = async ([family, address]: [string, unknown]) => {
    const face = new FontFace(family, `url(${address})`);
    (document.fonts as unknown as Set<FontFace>).add(face);
    await face.load();
  };
  await Promise.all(Object.entries(fonts).map(load));
}
