import { Nav, type Routes } from '../../core/Nav';

export { LegalPage } from './LegalPage';

export const routes: Routes = {
  '/legal': async () => (await import('./CompleteTermsPage')).CompleteTermsPage,
  '/get-started': async () => (await import('./GetStartedPage')).GetStartedPage,
};

/** Opens the complete terms and conditions to read. */
export const openLegal = (): void => void Nav.push('/legal');
