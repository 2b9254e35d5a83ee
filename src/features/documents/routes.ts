import type { Routes } from '../../core/Routes';

export const routes = {
  '/document-library': async () => (await import('./DocumentLibraryPage')).DocumentLibraryPage,
  '/brochures': async () => (await import('./SchemeBrochuresPage')).SchemeBrochuresPage,
  '/pursely-statement-page': async () => (await import('./statements')).PurselyStatementPage,
} satisfies Routes;
