import { act, render, screen } from '@testing-library/react-native';
import edition from '../../../config/editions/kelo/appconfig.json';
import { Config } from '../../core/config/Config';
import { notifyMemberChange } from '../../core/session';
import { Variables } from '../../core/Variables';
import { Overlays } from './overlays';
import { showInfoPopup } from './showInfoPopup';

test('a pop-up for one member closes when another one signs in', async () => {
  Variables.config = Config.fromMap(edition);
  await render(<Overlays />);
  await act(() => showInfoPopup('Stop this medicine?', 'You will get no more reminders for it.', () => null));
  expect(screen.queryByText('Stop this medicine?')).not.toBeNull();
  await act(notifyMemberChange);
  expect(screen.queryByText('Stop this medicine?')).toBeNull();
});
