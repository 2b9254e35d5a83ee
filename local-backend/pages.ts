import { type Page, pageTexts } from './pageTexts.ts';
import { html, open, type Route } from './router.ts';

const pages = new Map(Object.entries(pageTexts));

/** The web pages that the edition's configuration points to. */
export const pageRoutes: Route[] = [
  open('GET', '/:name', ({ params }) => {
    const page = pages.get(params.name ?? '');
    return page ? html(draw(page)) : html(draw(missing), 404);
  }),
];

const missing: Page = {
  title: 'This page is not here',
  content: '<p>The address may have changed. Please go back and try again.</p>',
};

export function draw({ title, content }: Page): string {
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
      <h1>${title}</h1>
      ${content.trim()}
    </main>
  </body>
</html>
`;
}

const STYLE = `
      body { margin: 0; background: #fff; color: #0c1e4a; font: 1.125rem/1.6 system-ui, sans-serif; }
      main { max-width: 38rem; margin: 0 auto; padding: 1.5rem 1.25rem 3rem; overflow-wrap: break-word; }
      h1, h2 { color: #003087; line-height: 1.25; }
      h1 { margin: 0 0 1rem; font-size: 1.75rem; }
      h2 { margin: 2rem 0 0.5rem; font-size: 1.25rem; }
      ul, ol { padding-left: 1.5rem; }
      li { margin: 0.5rem 0; }
      a { color: #003087; }
      a:focus-visible { outline: 3px solid #003087; outline-offset: 3px; border-radius: 2px; }
    `;
