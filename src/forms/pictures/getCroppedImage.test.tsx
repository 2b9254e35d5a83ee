import { User } from '../../core/models/User';
import { Nav } from '../../core/Nav';
import { pickers } from '../../core/platform/pickers';
import { notifyMemberChange } from '../../core/session';
import { Variables } from '../../core/Variables';
import { getCroppedImage } from './getCroppedImage';

jest.mock('../../core/platform/pickers', () => ({ pickers: { picture: jest.fn() } }));

test('a picture that one member has chosen is not shown to the next one', async () => {
  const push = jest.spyOn(Nav, 'push').mockResolvedValue(null);
  jest.mocked(pickers.picture).mockImplementation(async () => {
    notifyMemberChange();
    return { name: 'me.jpg', uri: 'file:///me.jpg' };
  });
  Variables.primaryUser = new User({ id: 42 });
  void getCroppedImage();
  await new Promise(setImmediate);
  expect(push).not.toHaveBeenCalled();
});
