import edition from '../../../config/editions/kelo/appconfig.json';
import { Config } from '../../core/config/Config';
import { User } from '../../core/models/User';
import { Variables } from '../../core/Variables';
import { getModules } from './ModuleManagement';

test.each([
  ['a member', '004127758', ['/emergency', '/medical-aid', '/users']],
  ['somebody without a membership', '', ['/emergency']],
])('%s sees the services that are meant for her', (_, memberNumber, paths) => {
  const modules = { emergency: true, learning: false, 'medical-aid': true, users: true };
  Variables.config = Config.fromMap({ ...edition, modules, featured: { '/users': {} } });
  Variables.primaryUser = User.fromMap({ id: 42, memberNumber });
  expect(getModules().map(({ path }) => path)).toEqual(paths);
});
