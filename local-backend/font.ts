/** The letter widths that a PDF needs, from " " to "ÿ", in thousandths of the font size. */
export function readFont(file: Buffer): { first: number; widths: number[] } {
  const tableAt = (name: string): number => file.readUInt32BE(file.indexOf(name, 12, 'latin1') + 8);
  const unit = file.readUInt16BE(tableAt('head') + 18) / 1000;
  const lastMetric = file.readUInt16BE(tableAt('hhea') + 34) - 1;
  const widthOf = (glyph: number) => file.readUInt16BE(tableAt('hmtx') + 4 * Math.min(glyph, lastMetric)) / unit;
  const glyphOf = glyphsIn(file, tableAt('cmap'));
  const first = 32;
  return { first, widths: Array.from({ length: 224 }, (_, place) => Math.round(widthOf(glyphOf(first + place)))) };
}

/** Reads the font's character map. It has ranges of letters, each with an offset to its glyphs or to a list of them. */
function glyphsIn(file: Buffer, cmap: number): (letter: number) => number {
  const records = Array.from({ length: file.readUInt16BE(cmap + 2) }, (_, index) => cmap + 4 + 8 * index);
  const unicode = records.find((at) => file.readUInt32BE(at) === 0x30001) ?? cmap + 4;
  const map = cmap + file.readUInt32BE(unicode + 4);
  const size = file.readUInt16BE(map + 6);
  const [ends, starts, distances, lists] = [14, 16 + size, 16 + 2 * size, 16 + 3 * size].map((at) => map + at) as [
    number,
    number,
    number,
    number,
  ];
  return (letter) => {
    let range = 0;
    while (file.readUInt16BE(ends + range) < letter) range += 2;
    const start = file.readUInt16BE(starts + range);
    if (letter < start) return 0;
    const list = file.readUInt16BE(lists + range);
    const glyph = list === 0 ? letter : file.readUInt16BE(lists + range + list + 2 * (letter - start));
    return (glyph + file.readUInt16BE(distances + range)) % 0x10000;
  };
}
