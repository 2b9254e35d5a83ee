import edition from '#edition/appconfig.json';
import { AvatarConfig } from '../../clients/avatar/AvatarConfig';
import { createConfig, type RequestSpec } from '../../clients/avatar/avatar';
import { Config } from '../../core/config/Config';
import { User } from '../../core/models/User';
import { forMember, notifyMemberChange, people } from '../../core/session';
import { Variables } from '../../core/Variables';
import { ownLook, saveLook } from './ownLook';

jest.mock('../../clients/avatar/avatar', () => ({ createConfig: jest.fn() }));

const look = AvatarConfig.fromMap({ gender: 'female' });

test("saves the next member's look while the previous member's is still in flight", async () => {
  Variables.config = Config.fromMap(edition);
  people.setValue([new User()]);
  jest.mocked(createConfig).mockImplementationOnce(() => forMember(() => new Promise(() => {})));
  void saveLook(look, {} as RequestSpec);
  await Promise.resolve();
  notifyMemberChange();
  people.setValue([new User()]);
  jest.mocked(createConfig).mockResolvedValueOnce({ status: 'refused', message: null });
  void saveLook(look, {} as RequestSpec);
  await new Promise(setImmediate);
  expect(ownLook.latest).toMatchObject({ look, failure: { way: 'Try again' } });
});
