import { AvatarConfig } from '../../clients/avatar/AvatarConfig';
import { createConfig, type RequestSpec } from '../../clients/avatar/avatar';
import { User } from '../../core/models/User';
import { forMember, notifyMemberChange, people } from '../../core/session';
import { ownLook, saveLook } from './ownLook';

jest.mock('../../clients/avatar/avatar', () => ({ createConfig: jest.fn() }));

const look = AvatarConfig.fromMap({ gender: 'female' });

test("saves the next member's look while the previous member's is still in flight", async () => {
  people.setValue([new User()]);
  jest.mocked(createConfig).mockImplementationOnce(() => forMember(() => new Promise(() => {})));
  void saveLook(look, {} as RequestSpec);
  await Promise.resolve();
  notifyMemberChange();
  people.setValue([new User()]);
  jest.mocked(createConfig).mockResolvedValueOnce({ success: false, message: null });
  void saveLook(look, {} as RequestSpec);
  await new Promise(setImmediate);
  expect(ownLook.latest).toEqual({ look, isUnsaved: true });
});
