import type { Routes } from '../../core/Nav';

export const routes: Routes = {
  '/document-library': async () => (await import('./DocumentLibraryPage')).DocumentLibraryPage,
  '/brochures': async () => (await import('./SchemeBrochuresPage')).SchemeBrochuresPage,
  '/pursely-statement-page': async () => (await import('./statements')).PurselyStatementPage,
};
