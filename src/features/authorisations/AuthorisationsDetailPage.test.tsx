import { render, screen } from '@testing-library/react-native';
import edition from '../../../config/editions/kelo/appconfig.json';
import { AuthorisationV2 } from '../../clients/administrator/authorisations/AuthorisationV2';
import { Config } from '../../core/config/Config';
import { Variables } from '../../core/Variables';
import { AuthorisationsDetailPage } from './AuthorisationsDetailPage';

const days = { fromDate: '2027-01-04', toDate: '2027-01-05' };

test('never lets a stay whose co-payment cannot be asked for look free of it', async () => {
  Variables.config = Config.fromMap(edition);
  const stay = AuthorisationV2.fromMap({ authorisationNumber: 'A1', status: 'Approved', providers: [], ...days });
  await render(<AuthorisationsDetailPage authorisation={stay} />);
  expect(await screen.findByText('We could not check whether you have a co-payment.')).toBeOnTheScreen();
  expect(screen.queryByRole('button', { name: 'Try again' })).toBeNull();
});
