import { createElement } from 'react';
import type { Routes } from '../core/Nav';
import { environment } from '../core/platform/environment';
import { Variables } from '../core/Variables';
import { routes as accounts } from '../features/accounts';
import { routes as home } from '../features/home';
import { routes as legal } from '../features/legal';
import { pagesToCome } from './pagesToCome';

/** The gallery of all controls, in local builds only. */
const gallery: Routes = {
  '/gallery': async () => {
    const [{ GalleryPage }, { formExamples }] = await Promise.all([
      import('../kit/gallery/GalleryPage'),
      import('../forms/gallery'),
    ]);
    return () => createElement(GalleryPage, { more: { Forms: formExamples } });
  },
};

/** Every page that a name opens: feeds, notifications, the module list and the configuration name pages so. */
export const routes: Routes = {
  ...pagesToCome,
  ...accounts,
  ...home,
  ...legal,
  ...(environment.isLocalBuild ? gallery : {}),
  '/coming-soon': async () => {
    const { ComingSoonPage } = await import('../kit/loading/ComingSoonPage');
    return () => createElement(ComingSoonPage, { url: Variables.config?.comingSoon ?? null });
  },
};
