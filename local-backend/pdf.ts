/** One line of text on a page, measured in points from its lower left corner. */
export interface PdfText {
  text: string;
  x: number;
  y: number;
  size: number;
  bold?: boolean;
}

/** A PDF of one coloured page with white text. */
export function createPdf(
  page: { width: number; height: number; colour: [red: number, green: number, blue: number] },
  texts: PdfText[],
): Buffer {
  const background = `${page.colour.join(' ')} rg 0 0 ${page.width} ${page.height} re f 1 1 1 rg`;
  const drawing = [background, ...texts.map(drawText)].join('\n');
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    '<< /Type /Pages /Kids [3 0 R] /Count 1 >>',
    `<< /Type /Page /Parent 2 0 R /MediaBox [0 0 ${page.width} ${page.height}] /Contents 4 0 R /Resources << /Font << /Plain 5 0 R /Bold 6 0 R >> >> >>`,
    `<< /Length ${drawing.length} >>\nstream\n${drawing}\nendstream`,
    font('Helvetica'),
    font('Helvetica-Bold'),
  ];
  return assemble(objects);
}

function drawText({ text, x, y, size, bold }: PdfText): string {
  return `BT /${bold ? 'Bold' : 'Plain'} ${size} Tf ${x} ${y} Td (${text.replace(/[\\()]/g, '\\$&')}) Tj ET`;
}

function font(name: string): string {
  return `<< /Type /Font /Subtype /Type1 /BaseFont /${name} /Encoding /WinAnsiEncoding >>`;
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
