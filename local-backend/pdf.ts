import { readFileSync } from 'node:fs';
import { readFont } from './font.ts';

/** One line of text. Positions are in points from the lower left corner. */
export interface PdfText {
  text: string;
  x: number;
  y: number;
  size: number;
}

/** A PNG with a palette. Positions are in points from the lower left corner. */
interface Picture {
  png: Buffer;
  x: number;
  y: number;
  width: number;
  height: number;
}

interface Sheet {
  width: number;
  height: number;
  /** Drawn on every page, with round corners. */
  picture?: Picture;
}

/** The scheme's indigo, as red, green and blue. */
const INDIGO = '0 0.188 0.529 rg';

const FONT = 'node_modules/@expo-google-fonts/lexend/400Regular/Lexend_400Regular.ttf';

export function createPdf({ width, height, picture }: Sheet, ...pages: PdfText[][]): Buffer {
  // Two objects per page follow these six.
  const numberOf = (page: number) => 7 + 2 * page;
  const kids = pages.map((_, page) => `${numberOf(page)} 0 R`).join(' ');
  const font = readFileSync(FONT);
  const { first, widths } = readFont(font);
  return assemble([
    '<< /Type /Catalog /Pages 2 0 R >>',
    `<< /Type /Pages /Kids [${kids}] /Count ${pages.length} /MediaBox [0 0 ${width} ${height}] /Resources << /Font << /Plain 3 0 R >> /XObject << /Picture 6 0 R >> >> >>`,
    `<< /Type /Font /Subtype /TrueType /BaseFont /Lexend /Encoding /WinAnsiEncoding /FirstChar ${first} /LastChar ${first + widths.length - 1} /Widths [${widths.join(' ')}] /FontDescriptor 4 0 R >>`,
    '<< /Type /FontDescriptor /FontName /Lexend /Flags 32 /FontBBox [-200 -250 1200 1000] /ItalicAngle 0 /Ascent 1000 /Descent -250 /CapHeight 700 /StemV 80 /FontFile2 5 0 R >>',
    stream(font.toString('latin1'), `/Length1 ${font.length}`),
    picture ? pictureObject(picture.png) : 'null',
    ...pages.flatMap((texts, page) => {
      const drawing = [picture ? drawPicture(picture) : '', INDIGO, ...texts.map(drawText)].join('\n');
      return [`<< /Type /Page /Parent 2 0 R /Contents ${numberOf(page) + 1} 0 R >>`, stream(drawing)];
    }),
  ]);
}

const stream = (content: string, entries = ''): string =>
  `<< /Length ${content.length} ${entries} >>\nstream\n${content}\nendstream`;

function drawText({ text, x, y, size }: PdfText): string {
  return `BT /Plain ${size} Tf ${x} ${y} Td (${text.replace(/[\\()]/g, '\\$&')}) Tj ET`;
}

const ROUND = 14;

function drawPicture({ x, y, width, height }: Picture): string {
  const [right, top] = [x + width, y + height];
  const frame = [
    `${x + ROUND} ${y} m ${right - ROUND} ${y} l ${right} ${y} ${right} ${y + ROUND} v`,
    `${right} ${top - ROUND} l ${right} ${top} ${right - ROUND} ${top} v`,
    `${x + ROUND} ${top} l ${x} ${top} ${x} ${top - ROUND} v`,
    `${x} ${y + ROUND} l ${x} ${y} ${x + ROUND} ${y} v`,
  ];
  return `q ${frame.join(' ')} W n ${width} 0 0 ${height} ${x} ${y} cm /Picture Do Q`;
}

/** A PDF can embed the compressed pixels of such a PNG unchanged. */
function pictureObject(png: Buffer): string {
  const parts = new Map<string, string>();
  for (let at = 8; at < png.length; at += 12 + png.readUInt32BE(at)) {
    const name = png.toString('latin1', at + 4, at + 8);
    const content = png.toString('latin1', at + 8, at + 8 + png.readUInt32BE(at));
    parts.set(name, (parts.get(name) ?? '') + content);
  }
  const [width, height] = [png.readUInt32BE(16), png.readUInt32BE(20)];
  const palette = Buffer.from(parts.get('PLTE') ?? '', 'latin1');
  return stream(
    parts.get('IDAT') ?? '',
    `/Type /XObject /Subtype /Image /Width ${width} /Height ${height} /BitsPerComponent 8 /ColorSpace [/Indexed /DeviceRGB ${palette.length / 3 - 1} <${palette.toString('hex')}>] /Filter /FlateDecode /DecodeParms << /Predictor 15 /Columns ${width} >>`,
  );
}

/** Numbers the objects and adds the table of their offsets. The text is Latin-1: one character is one byte. */
function assemble(objects: string[]): Buffer {
  let content = '%PDF-1.4\n';
  const starts = objects.map((object, index) => {
    const start = content.length;
    content += `${index + 1} 0 obj\n${object}\nendobj\n`;
    return start;
  });
  const entries = starts.map((start) => `${String(start).padStart(10, '0')} 00000 n \n`).join('');
  const size = objects.length + 1;
  const table = `xref\n0 ${size}\n0000000000 65535 f \n${entries}trailer\n<< /Size ${size} /Root 1 0 R >>\n`;
  return Buffer.from(`${content}${table}startxref\n${content.length}\n%%EOF\n`, 'latin1');
}
