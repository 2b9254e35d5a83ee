import { createElement } from 'react';
import type { Routes } from '../core/Nav';
import { Variables } from '../core/Variables';
import { routes as accounts } from '../features/accounts';
import { routes as home } from '../features/home';
import { routes as legal } from '../features/legal';
import { pagesToCome } from './pagesToCome';

/** Every page that a name opens: feeds, notifications, the module list and the configuration name pages so. */
export const routes: Routes = {
  ...pagesToCome,
  ...accounts,
  ...home,
  ...legal,
  '/coming-soon': async () => {
    const { ComingSoonPage } = await import('../kit/loading/ComingSoonPage');
    return () => createElement(ComingSoonPage, { url: Variables.config?.comingSoon ?? null });
  },
};
