import { readFileSync } from 'node:fs';
import { type Page, pageTexts } from './pageTexts.ts';
import { file, html, notFound, open, type Route } from './router.ts';

const pages = new Map(Object.entries(pageTexts));

const fonts = new Map([
  ['regular.ttf', '400Regular/Lexend_400Regular.ttf'],
  ['semibold.ttf', '600SemiBold/Lexend_600SemiBold.ttf'],
]);

/** The web pages that the edition's configuration points to, in the font of the app. */
export const pageRoutes: Route[] = [
  open('GET', '/fonts/:name', ({ params }) => {
    const name = fonts.get(params.name ?? '');
    if (!name) return notFound;
    const { headers, ...font } = file('font/ttf', readFileSync(`node_modules/@expo-google-fonts/lexend/${name}`));
    // The app shows its pages in frames without an origin of their own.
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

/** As it stands in the content of a page. */
export const escaped = (value: unknown): string =>
  String(value).replace(/[&<>"]/g, (character) => `&#${character.charCodeAt(0)};`);

const STYLE = `
      @font-face { font-family: Lexend; src: url(/product/pages/fonts/regular.ttf); font-display: swap; }
      @font-face { font-family: Lexend; src: url(/product/pages/fonts/semibold.ttf); font-display: swap; font-weight: 600 700; }
      body { margin: 0; background: #fff; color: #0c1e4a; font: 1.0625rem/1.53 Lexend, system-ui, sans-serif; }
      main { max-width: 40rem; margin: 0 auto; padding: 1.25rem 20px 3rem; box-sizing: border-box; overflow-wrap: break-word; }
      h1, h2 { margin: 0 0 0.6rem; font-size: 1.375rem; line-height: 1.28; font-weight: 600; }
      h2 { margin-top: 1.9rem; }
      .spoken { position: absolute; clip-path: inset(50%); }
      .spoken + p { margin-top: 0; }
      ul, ol { padding-left: 1.4rem; }
      li { margin: 0.6rem 0; }
      li::marker { color: #003087; }
      li:has(> label) { margin: 0 0 0 -1.4rem; list-style: none; }
      label { display: flex; align-items: center; gap: 15px; min-height: 56px; border-bottom: 1px solid #d3dbe8; }
      input[type=checkbox] { width: 24px; height: 24px; margin: 0; accent-color: #003087; }
      .button { display: block; padding: 13px 20px; border-radius: 28px; background: #003087; color: #fff; font-weight: 600; text-align: center; text-decoration: none; }
      a { color: #003087; }
      a:focus-visible { outline: 3px solid #003087; outline-offset: 3px; border-radius: 2px; }
    `;
