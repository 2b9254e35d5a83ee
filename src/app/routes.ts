import { createElement } from 'react';
import { environment } from '../core/platform/environment';
import type { Routes } from '../core/Routes';
import { Variables } from '../core/Variables';
import { routes as authorisations } from '../features/authorisations/routes';
import { routes as banking } from '../features/banking/routes';
import { routes as claims } from '../features/claims/routes';
import { routes as consents } from '../features/consents/routes';
import { routes as credentials } from '../features/credentials/routes';
import { routes as dependants } from '../features/dependants/routes';
import { routes as documents } from '../features/documents/routes';
import { routes as family } from '../features/family/routes';
import { routes as healthRecord } from '../features/health-record/routes';
import { routes as healthScore } from '../features/health-score/routes';
import { routes as healthStory } from '../features/health-story/routes';
import { routes as home } from '../features/home/routes';
import { routes as legal } from '../features/legal/routes';
import { routes as medicalAid } from '../features/medical-aid/routes';
import { routes as medication } from '../features/medication/routes';
import { routes as notifications } from '../features/notifications/routes';
import { routes as partners } from '../features/partners/routes';
import { routes as profile } from '../features/profile/routes';
import { routes as providers } from '../features/providers/routes';
import { routes as questionnaires } from '../features/questionnaires/routes';
import { routes as signIn } from '../features/sign-in/routes';
import { routes as support } from '../features/support/routes';
import { routes as travel } from '../features/travel/routes';
import { routes as wallet } from '../features/wallet/routes';
import { routes as wellness } from '../features/wellness/routes';
import { gallery } from './gallery';

const all = {
  ...authorisations,
  ...banking,
  ...claims,
  ...consents,
  ...credentials,
  ...dependants,
  ...documents,
  ...family,
  ...healthRecord,
  ...healthScore,
  ...healthStory,
  ...home,
  ...legal,
  ...medicalAid,
  ...medication,
  ...notifications,
  ...questionnaires,
  ...partners,
  ...profile,
  ...providers,
  ...signIn,
  ...support,
  ...travel,
  ...wallet,
  ...wellness,
  '/coming-soon': async () => {
    const { ComingSoonPage } = await import('../kit/loading/ComingSoonPage');
    return () => createElement(ComingSoonPage, { url: Variables.config?.comingSoon ?? null });
  },
} satisfies Routes;

/** Makes the compiler check page names. */
declare module '../core/Nav' {
  interface PageNames extends Record<keyof typeof all, unknown> {}
}

/** All pages that can be opened by name: feeds, notifications, the module list and the configuration do so. */
export const routes: Routes = { ...all, ...(environment.isLocalBuild ? gallery : {}) };
