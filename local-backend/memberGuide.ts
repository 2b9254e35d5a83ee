import { createPdf, type PdfText } from './pdf.ts';
import { file, open } from './router.ts';

const chapters = [
  ['Your cover', 'What your plan pays for, and how much'],
  ['Claims', 'Send the account within four months'],
  ['Hospital', 'Ask us before you go, but in an emergency'],
  ['Medicine', 'Use a pharmacy of the network and pay less'],
  ['Staying well', 'A check-up each year is free'],
];
const PAGES_PER_CHAPTER = 20;

const pages = chapters.flatMap(([title = '', text = ''], chapter) =>
  Array.from({ length: PAGES_PER_CHAPTER }, (_, index): PdfText[] => [
    { text: title, x: 50, y: 760, size: 30 },
    { text, x: 50, y: 720, size: 17 },
    { text: `Page ${chapter * PAGES_PER_CHAPTER + index + 1}`, x: 50, y: 50, size: 15 },
  ]),
);

/** A PDF of a hundred pages, for testing long documents. */
export const memberGuide = open('GET', '/product/documents/member-guide.pdf', () =>
  file('application/pdf', createPdf({ width: 595, height: 842 }, ...pages)),
);
