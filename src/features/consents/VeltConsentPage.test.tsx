import { act, fireEvent, render, screen, waitFor, within } from '@testing-library/react-native';
import edition from '../../../config/editions/kelo/appconfig.json';
import { signedIn } from '../../clients/administrator/__mocks__/signedIn';
import { getUserConsents, revokeVeltConsent, saveConsent } from '../../clients/administrator/consents';
import { Policy } from '../../clients/administrator/consents/VeltConsent';
import { VeltUserConsent } from '../../clients/administrator/consents/VeltUserConsent';
import { Config } from '../../core/config/Config';
import { Nav, PageId } from '../../core/Nav';
import { identity } from '../../core/session';
import { Variables } from '../../core/Variables';
import { VeltConsentPage } from './VeltConsentPage';

jest.mock('../../clients/administrator/consents');

jest.spyOn(Nav, 'isOnTop').mockReturnValue(true);
jest.spyOn(Nav, 'close').mockImplementation(() => {});

const questions = { 410: 'May we write to you?', 411: 'May we call you?' };
const item = Object.entries(questions).map(([code, display]) => ({ code: [{ code, display }] }));
const policy = Policy.fromMap({ name: 'NEWS', item });
const whose = ['01', 'NEWS'];
const given = (...answers: boolean[]) => [
  [...whose, answers.map((granted, index) => ({ sequence: Object.keys(questions)[index], granted }))],
];

test.each([
  ['gives', ['Yes', 'Yes'], 'inactive', given(true, true), []],
  ['gives a part of', ['Yes', 'No'], 'inactive', given(true, false), []],
  ['refuses', ['No', 'No'], 'inactive', given(false, false), []],
  ['keeps', ['Yes', 'Yes'], 'active', given(true, true), []],
  ['takes back', ['No', 'No'], 'active', [], [whose]],
  ['takes back a part of', ['Yes', 'No'], 'active', [], [whose]],
])('a member %s her own consent', async (_, options, status, saved, revoked) => {
  signedIn();
  Variables.config = Config.fromMap(edition);
  identity.dependantCode = '01';
  const consents = VeltUserConsent.fromMap({ entry: [{ resource: { policyRule: 'NEWS', status } }] });
  jest.mocked(getUserConsents).mockResolvedValue(consents);
  for (const each of [saveConsent, revokeVeltConsent])
    jest.mocked(each).mockReset().mockResolvedValue({ status: 'accepted', message: null });
  const onSaved = jest.fn();
  await render(
    <PageId value="7">
      <VeltConsentPage policy={policy} answer={consents.entry[0]?.resource ?? undefined} onSaved={onSaved} />
    </PageId>,
  );
  for (const [index, question] of Object.values(questions).entries())
    await fireEvent.press(within(screen.getByLabelText(question)).getByRole('radio', { name: options[index] }));
  await fireEvent.press(screen.getByRole('button', { name: 'SAVE' }));
  await waitFor(() => expect(onSaved).toHaveBeenCalled());
  expect(jest.mocked(saveConsent).mock.calls).toEqual(saved);
  expect(jest.mocked(revokeVeltConsent).mock.calls).toEqual(revoked);
});

test('never takes a "yes" for the withdrawal whose reply was lost', async () => {
  signedIn();
  Variables.config = Config.fromMap(edition);
  jest.spyOn(Nav, 'push').mockResolvedValue(0);
  jest.mocked(revokeVeltConsent).mockResolvedValue({ status: 'unknown', message: null });
  jest.mocked(saveConsent).mockReset().mockResolvedValue({ status: 'accepted', message: null });
  const onSaved = jest.fn();
  // She is told of the first one before the consent goes out.
  for (const status of ['active', 'inactive', 'inactive']) {
    const consents = VeltUserConsent.fromMap({ entry: [{ resource: { policyRule: 'TERMS', status } }] });
    jest.mocked(getUserConsents).mockResolvedValue(consents);
    const answer = consents.entry[0]?.resource ?? undefined;
    await render(<VeltConsentPage policy={Policy.fromMap({ name: 'TERMS' })} answer={answer} onSaved={onSaved} />);
    await fireEvent.press(screen.getByRole('button', { name: 'SAVE' }));
    await act(() => new Promise(setImmediate));
    await screen.unmount();
  }
  expect(onSaved).toHaveBeenCalledTimes(1);
  expect(saveConsent).toHaveBeenCalledTimes(1);
});
