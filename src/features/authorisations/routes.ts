import type { Routes } from '../../core/Routes';

export const routes = {
  authorisations: async () => (await import('./AuthorisationsPage')).AuthorisationsPage,
  '/authorisations-options-page': async () => (await import('./AuthorisationsOptionsPage')).AuthorisationsOptionsPage,
  '/authorisation-page': async () => (await import('./AuthorisationsPageV3')).AuthorisationsPageV3,
  '/authorisations-page-v2': async () => (await import('./AuthorisationsPageV2')).AuthorisationsPageV2,
  '/request-hospital-authorisations': async () =>
    (await import('./hospital/RequestAuthorisationsPage')).RequestAuthorisationsPage,
  '/hospital-documents': async () => (await import('./hospital/HospitalDocumentsPage')).HospitalDocumentsPage,
  '/chronic-authorisations-select-dependant': async () =>
    (await import('./chronic/ChronicAuthorisationsPage')).ChronicAuthorisationsPage,
  '/chronic-authorisations-conditions': async () =>
    (await import('./chronic/ChronicConditionsDisclaimerPage')).ChronicConditionsDisclaimerPage,
  '/request-chronic-authorisations': async () =>
    (await import('./chronic/RequestChronicAuthorisationsPage')).RequestChronicAuthorisationsPage,
} satisfies Routes;
