import edition from '../../../config/editions/kelo/appconfig.json';
import { Config } from '../../core/config/Config';
import { Variables } from '../../core/Variables';
import { dismissedConsents } from './dismissedConsents';
import { moduleConsents } from './moduleConsents';

test('asks again for a dismissed consent on a page that requires it', async () => {
  const pages = { home: '(NEWS),PRIVACY', claims: 'NEWS,(GYM)' };
  Variables.config = Config.fromMap({ ...edition, moduleConsents: pages });
  await dismissedConsents.add('NEWS');
  expect((await moduleConsents('home'))?.names).toBe('PRIVACY');
  expect((await moduleConsents('claims'))?.names).toBe('NEWS,GYM');
});
