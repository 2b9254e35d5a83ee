import { readFileSync } from 'node:fs';
import { forMembership } from './administrator.ts';
import { claimsOfMonth, inRand, paidOf } from './claims.ts';
import { createPdf, type PdfText } from './pdf.ts';
import { below, file, forMembers, json, notFound, open, type Reply, type Route } from './router.ts';
import type { World } from './world.ts';

/** The member's certificates and statements, and the scheme's brochures. */
export const documents: Route[] = [
  ...below('/administrator', [
    forMembership('GET', '/certificates/member', ({ world }) =>
      letter(world, 'Certificate of membership', covered(world)),
    ),
    forMembership('GET', '/certificates/tax/:year', ({ world, params: { year = '' } }) => {
      // A tax year ends in February.
      const isOver = year >= world.membership.start.slice(0, 4) && new Date() >= new Date(Number(year), 2);
      return isOver ? letter(world, `Tax certificate ${year}`, ['Contributions: R 58 320.00']) : notFound;
    }),
    forMembership('GET', '/statements/member/:period', ({ world, params }) =>
      statement(world, params.period, (month) => claimLines(world, month)),
    ),
    forMembership('GET', '/statements/pursely/:period', ({ world, params }) =>
      statement(world, params.period, () => ['Into your savings wallet: R 300.00']),
    ),
  ]),
  ...below('/product', [
    forMembers('GET', '/v1/documents/library/:scheme', ({ origin }) =>
      json(
        library.map(({ name, title, summary }) => ({
          title,
          year: String(new Date().getFullYear()),
          document_summary: summary,
          tags: '',
          pdf: `${origin}/product/files/${name}.pdf`,
          response_code: 200,
        })),
      ),
    ),
    open('GET', '/files/membership-card.png', () => file('image/png', cardPicture())),
    open('GET', '/files/:name.pdf', ({ params }) => {
      const found = library.find(({ name }) => name === params.name);
      return found ? page(found.title, [found.summary, ...found.text]) : notFound;
    }),
  ]),
];

export const cardPicture = (): Buffer => readFileSync('local-backend/membership-card.png');

const library = [
  {
    name: 'benefit-guide',
    title: 'Benefit guide',
    summary: 'What your plan covers, and what to do first',
    text: ['Visits to a doctor or dentist need no authorisation.', 'Ask us before you go to hospital.'],
  },
  {
    name: 'medicine-list',
    title: 'Medicine list',
    summary: 'The medicine that we pay in full',
    text: ['Ask your pharmacist for what stands on this list.'],
  },
  {
    name: 'contributions',
    title: 'Contributions',
    summary: 'What each plan costs a month',
    text: ['Flexi 240: R 4 860 for a family of three.'],
  },
  {
    name: 'scheme-rules',
    title: 'Rules of the scheme',
    summary: 'What members and the scheme owe each other',
    text: ['The rules hold for every member and every dependant.'],
  },
];

const covered = ({ people }: World): string[] =>
  people.map(({ code, firstName, lastName }) => `${code}  ${firstName} ${lastName}`);

function claimLines(world: World, month: string): string[] {
  const lines = claimsOfMonth(world, month).map(
    (claim) => `${claim.day}  ${claim.practice.name}: ${inRand(paidOf(claim)).replaceAll('\u00A0', ' ')}`,
  );
  return lines.length > 0 ? lines : ['No claims in this month'];
}

/** For past months of the membership. `period` has no leading zero: "2026-3". */
function statement(world: World, period = '', linesOf: (month: string) => string[]): Reply {
  const month = period.replace(/-(\d)$/, '-0$1');
  const thisMonth = new Date().toLocaleDateString('sv-SE').slice(0, 7);
  const isOver = world.membership.start.slice(0, 7) <= month && month < thisMonth;
  return isOver ? letter(world, `Statement ${month}`, linesOf(month)) : notFound;
}

const letter = ({ membership }: World, title: string, lines: string[]): Reply =>
  page(title, [`Member number ${membership.number}, ${membership.plan.name}`, '', ...lines]);

function page(title: string, lines: string[]): Reply {
  const text = lines.map((line, index): PdfText => ({ text: line, x: 30, y: 490 - index * 24, size: 14 }));
  return file(
    'application/pdf',
    createPdf({ width: 420, height: 594 }, [{ text: title, x: 30, y: 530, size: 24 }, ...text]),
  );
}
