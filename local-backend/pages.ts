import { readFileSync } from 'node:fs';
import { type Page, pageTexts } from './pageTexts.ts';
import { file, html, notFound, open, type Route } from './router.ts';

const pages = new Map(Object.entries(pageTexts));

const fonts = new Map([
  ['regular.ttf', '400Regular/Lexend_400Regular.ttf'],
  ['semibold.ttf', '600SemiBold/Lexend_600SemiBold.ttf'],
]);

/** The web pages that the edition's configuration links to. */
export const pageRoutes: Route[] = [
  open('GET', '/fonts/:name', ({ params }) => {
    const name = fonts.get(params.name ?? '');
    if (!name) return notFound;
    const { headers, ...font } = file('font/ttf', readFileSync(`node_modules/@expo-google-fonts/lexend/${name}`));
    // The app embeds its pages in sandboxed frames, which have no origin.
    return { ...font, headers: { ...headers, 'access-control-allow-origin': '*' } };
  }),
  open('GET', '/:name', ({ params }) => {
    const page = pages.get(params.name ?? '');
    return page ? html(draw(page)) : html(draw(missing), 404);
  }),
];

const missing: Page = {
  title: 'This page is not here',
  content: '<p>The address may have changed. Please go back and try again.</p>',
};

export function draw({ title, content, isTitled }: Page): string {
  return `<!doctype html>
<html lang="en-ZA">
  <head>
    <meta charset="utf-8">
    <meta name="viewport" content="width=device-width, initial-scale=1">
    <title>${title}</title>
    <style>${STYLE}</style>
  </head>
  <body>
    <main>
      <h1${isTitled ? ' class="spoken"' : ''}>${title}</h1>
      ${content.trim()}
    </main>
  </body>
</html>
`;
}

/** Escapes a value for HTML. */
export const escaped = (value: unknown): string =>
  String(value).replace(/[&<>"]/g, (character) => `&#${character.charCodeAt(0)};`);

const PETAL = 'M0 -5.2C4.6 -9.2 4.6 -16.6 0 -21.4C-4.6 -16.6 -4.6 -9.2 0 -5.2Z';
const petals = [0, 45, 90, 135, 180, 225, 270, 315].map((turn) => `<path d='${PETAL}' transform='rotate(${turn})'/>`);
const FLOWER = `<svg xmlns='http://www.w3.org/2000/svg' viewBox='-22 -22 44 44' fill='%23003087'>${petals.join('')}</svg>`;

const STYLE = `
      @font-face { font-family: Lexend; src: url(/product/pages/fonts/regular.ttf); font-display: swap; }
      @font-face { font-family: Lexend; src: url(/product/pages/fonts/semibold.ttf); font-display: swap; font-weight: 600 700; }
      body { margin: 0; background: #fff; color: #0c1e4a; font: 1.0625rem/1.53 Lexend, system-ui, sans-serif; }
      main { max-width: 40rem; margin: 0 auto; padding: 1.25rem 20px 3rem; box-sizing: border-box; overflow-wrap: break-word; }
      h1, h2 { margin: 0 0 0.6rem; font-size: 1.375rem; line-height: 1.28; font-weight: 600; }
      h2 { margin-top: 1.9rem; }
      .spoken { position: absolute; clip-path: inset(50%); }
      ul, ol { padding-left: 1.4rem; }
      li { margin: 0.6rem 0; }
      li::marker { color: #003087; }
      li:has(> label) { margin: 0 0 0 -1.4rem; list-style: none; }
      label { display: flex; align-items: center; gap: 15px; min-height: 56px; border-bottom: 1px solid #d3dbe8; }
      input[type=checkbox] { width: 24px; height: 24px; margin: 0; accent-color: #003087; }
      .button { display: block; padding: 13px 20px; border-radius: 28px; background: #003087; color: #fff; font-weight: 600; text-align: center; text-decoration: none; }
      .amount { margin: 0; font-size: min(1.875rem, 11vw); line-height: 1.2; font-weight: 600; }
      .amount + p { margin-top: 0; }
      .tag { width: fit-content; margin: 0.6rem 0; padding: 4px 12px; border-radius: 24px; font-size: 0.9375rem; font-weight: 600; }
      .tag + h2 { margin-top: 1.25rem; }
      .spoken + * { margin-top: 0; }
      .good { background: #e7f4ec; color: #14713f; }
      .bad { background: #fceeed; color: #b3261e; }
      .open { background: #fff4dc; color: #8a5300; }
      dl { margin: 0; font-variant-numeric: tabular-nums; }
      dl div { display: flex; flex-wrap: wrap; justify-content: space-between; column-gap: 15px; padding: 10px 0; border-bottom: 1px solid #d3dbe8; }
      dt { color: #4f5d75; }
      dd { margin: 0; font-weight: 600; }
      .track { display: flex; flex-wrap: wrap; margin: 1.25rem 0; padding: 0; list-style: none; }
      .track li { flex: 1; min-width: max-content; margin: 0; padding-right: 10px; box-sizing: border-box; color: #4f5d75; --line: linear-gradient(#d3dbe8, #d3dbe8); }
      .track li:has(+ .reached) { --line: linear-gradient(#003087, #003087); }
      .track li:last-child { flex: none; padding: 0; --line: linear-gradient(#0000, #0000); }
      .track li::before { content: ''; display: block; height: 24px; margin-bottom: 2px; background: radial-gradient(circle at 7px, #fff 5px, #003087 5.5px 7px, #0000 7.5px), var(--line) 19px / 100% 2px no-repeat; }
      .track .reached { color: #0c1e4a; font-weight: 600; }
      .track .reached::before { background: url("data:image/svg+xml,${FLOWER}") 0 / 24px no-repeat, var(--line) 29px / calc(100% - 34px) 2px no-repeat; }
      /* With large letters the stops stand one under the other, and a value under its name. */
      @media (max-width: 17rem) {
        dl div { flex-direction: column; }
        .track { flex-direction: column; gap: 5px; }
        .track li { display: flex; align-items: center; }
        .track li::before { width: 19px; margin: 0 15px 0 0; }
        .track .reached::before { width: 24px; margin-right: 10px; }
      }
      a { color: #003087; }
      a:focus-visible { outline: 3px solid #003087; outline-offset: 3px; border-radius: 2px; }
    `;
