/** One line of text on a page, measured in points from its lower left corner. */
export interface PdfText {
  text: string;
  x: number;
  y: number;
  size: number;
}

/** The scheme's indigo: how much red, green and blue. */
const INDIGO = '0 0.188 0.529';

interface Sheet {
  width: number;
  height: number;
  /** White text on indigo, in place of indigo on white. */
  isCard?: boolean;
}

export function createPdf({ width, height, isCard }: Sheet, ...pages: PdfText[][]): Buffer {
  const background = isCard ? `${INDIGO} rg 0 0 ${width} ${height} re f 1 1 1 rg` : `${INDIGO} rg`;
  // Two objects for each page stand behind these three.
  const numberOf = (page: number) => 4 + 2 * page;
  const kids = pages.map((_, page) => `${numberOf(page)} 0 R`).join(' ');
  return assemble([
    '<< /Type /Catalog /Pages 2 0 R >>',
    `<< /Type /Pages /Kids [${kids}] /Count ${pages.length} /MediaBox [0 0 ${width} ${height}] /Resources << /Font << /Plain 3 0 R >> >> >>`,
    // Viewers that stand in another font for a bold one let its letters run into each other.
    '<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica /Encoding /WinAnsiEncoding >>',
    ...pages.flatMap((texts, page) => {
      const drawing = [background, ...texts.map(drawText)].join('\n');
      return [
        `<< /Type /Page /Parent 2 0 R /Contents ${numberOf(page) + 1} 0 R >>`,
        `<< /Length ${drawing.length} >>\nstream\n${drawing}\nendstream`,
      ];
    }),
  ]);
}

function drawText({ text, x, y, size }: PdfText): string {
  return `BT /Plain ${size} Tf ${x} ${y} Td (${text.replace(/[\\()]/g, '\\$&')}) Tj ET`;
}

/** Numbers the objects and lists where each begins, as readers need it. One character is one byte throughout. */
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
