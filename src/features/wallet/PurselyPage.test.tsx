import { act, render } from '@testing-library/react-native';
import edition from '../../../config/appconfig.json';
import { signedIn } from '../../clients/administrator/__mocks__/signedIn';
import { PurselyStatus, PurselyStatusAdaptor } from '../../clients/administrator/wallet/PurselyStatus';
import { Config } from '../../core/config/Config';
import { PageId } from '../../core/Nav';
import { Variables } from '../../core/Variables';
import { MedicalAidBloc } from '../member';
import { PurselyBloc } from './PurselyBloc';
import { PurselyPage } from './PurselyPage';

test.each([
  ['gives the consent for which she was never asked', true, 1],
  ['does not take a refusal back', false, 0],
])('a principal member who opens the wallet %s', async (_, isUnasked, times) => {
  signedIn();
  Variables.config = Config.fromMap(edition);
  MedicalAidBloc.beneficiaryNumber = '00';
  PurselyBloc.statusObserver.setValue(new PurselyStatusAdaptor(PurselyStatus.fromMap({ insurance: [] })));
  jest.spyOn(PurselyBloc, 'refresh').mockResolvedValue();
  jest.spyOn(PurselyBloc, 'consent').mockResolvedValue({ isGiven: false, isUnasked });
  const save = jest.spyOn(PurselyBloc, 'saveConsent').mockReset().mockResolvedValue({ success: true, message: null });
  await render(
    <PageId value="7">
      <PurselyPage />
    </PageId>,
  );
  await act(() => new Promise(setImmediate));
  expect(save).toHaveBeenCalledTimes(times);
});
