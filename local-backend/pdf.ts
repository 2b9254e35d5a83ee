import PDFDocument from 'pdfkit';

/** One line of text. Positions are in points from the lower left corner. */
export interface PdfText {
  text: string;
  x: number;
  y: number;
  size: number;
}

/** A PNG. Positions are in points from the lower left corner. */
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

/** The scheme's colour. */
const INDIGO = '#003087';

const FONT = 'node_modules/@expo-google-fonts/lexend/400Regular/Lexend_400Regular.ttf';

export function createPdf({ width, height, picture }: Sheet, ...pages: PdfText[][]): Buffer {
  const pdf = new PDFDocument({ size: [width, height], margin: 0, font: FONT, autoFirstPage: false });
  for (const texts of pages) {
    pdf.addPage().fillColor(INDIGO);
    if (picture) drawPicture(pdf, picture);
    for (const { text, x, y, size } of texts)
      pdf.fontSize(size).text(text, x, height - y, { baseline: 'alphabetic', lineBreak: false });
  }
  pdf.end();
  return pdf.read();
}

function drawPicture(pdf: PDFKit.PDFDocument, { png, x, y, width, height }: Picture): void {
  const top = pdf.page.height - y - height;
  pdf.save().roundedRect(x, top, width, height, 14).clip().image(png, x, top, { width, height }).restore();
}
