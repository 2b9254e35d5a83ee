import { Nav } from '../../core/Nav';
import { pickers } from '../../core/platform/pickers';
import { memberChanges } from '../../core/session';
import { getCroppedImage } from '.';

jest.mock('../../core/platform/pickers', () => ({ pickers: { picture: jest.fn() } }));

test('a picture that one member has chosen is not shown to the next one', async () => {
  const push = jest.spyOn(Nav, 'push').mockResolvedValue(null);
  jest.mocked(pickers.picture).mockImplementation(async () => {
    memberChanges();
    return { name: 'me.jpg', uri: 'file:///me.jpg' };
  });
  expect(await getCroppedImage()).toBeNull();
  expect(push).not.toHaveBeenCalled();
});
