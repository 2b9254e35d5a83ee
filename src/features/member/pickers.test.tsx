import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Text } from 'react-native';
import edition from '../../../config/editions/kelo/appconfig.json';
import { Beneficiaries } from '../../clients/administrator/membership/Beneficiaries';
import { Config } from '../../core/config/Config';
import { reply } from '../../core/http/__mocks__/reply';
import { httpGet, httpPost } from '../../core/http/http';
import { injected } from '../../core/injected';
import { User } from '../../core/models/User';
import { Nav } from '../../core/Nav';
import { identity, notifyMemberChange } from '../../core/session';
import { Variables } from '../../core/Variables';
import { MedicalAidBloc } from './MedicalAidBloc';
import { PrincipalMemberWidget } from './PrincipalMemberWidget';
import { chooseBeneficiary, selectTown } from './pickers';

jest.mock('../../core/http/http');

const push = jest.spyOn(Nav, 'push').mockResolvedValue(null);
const close = jest.spyOn(Nav, 'close').mockImplementation(() => {});
const renderPushed = () => render(push.mock.lastCall?.[1] as ReactElement);
const press = async (name: string) => fireEvent.press(await screen.findByRole('button', { name }));

beforeEach(() => {
  notifyMemberChange();
  Variables.config = Config.fromMap(edition);
  Variables.primaryUser = new User({ memberNumber: '1' });
  const person = (id: string, given: string) => ({
    resource: { id, active: true, name: [{ given: [given], family: 'MOKWENA' }] },
  });
  const family = { entry: [person('00', 'NALEDI'), person('02', 'AMO-LERATO')] };
  identity.dependantCode = '00';
  MedicalAidBloc.beneficiaries = Beneficiaries.fromMap(family);
  jest.mocked(httpGet).mockResolvedValue(reply(family));
});

test('the principal member chooses a beneficiary, a dependant gets his own number', async () => {
  await chooseBeneficiary();
  await renderPushed();
  await press('02 Amo-Lerato Mokwena');
  expect(close).toHaveBeenLastCalledWith('', '02');
  push.mockClear();
  identity.dependantCode = '02';
  expect(await chooseBeneficiary()).toBe('02');
  expect(push).not.toHaveBeenCalled();
});

test('a dependant who is identified only after his tap can choose nobody else', async () => {
  identity.dependantCode = null;
  await chooseBeneficiary();
  identity.dependantCode = '02';
  await renderPushed();
  await press('02 Amo-Lerato Mokwena');
  expect(screen.queryByText(/Naledi/)).toBeNull();
});

test('does not show a dependant the page of the principal member, even after a retry', async () => {
  const themba = { BeneficiaryNumber: '01', IDNumber: '8', contacts: {}, address: {}, name: { official: {} } };
  identity.dependantCode = null;
  Variables.primaryUser = new User({ memberNumber: '1', idNumber: '8' });
  injected.isDPM = () => false;
  jest.mocked(httpPost).mockResolvedValue(reply('', 500));
  await render(
    <PrincipalMemberWidget
      title="Dependants"
      principalBuilder={() => <Text>Remove</Text>}
      dependantBuilder={() => <Text>Only main member</Text>}
    />,
  );
  await screen.findByText("This didn't load");
  jest.mocked(httpPost).mockResolvedValue(reply({ beneficiaries: [themba] }));
  await press('Try again');
  expect(await screen.findByText('Only main member')).toBeVisible();
});

test('finds a town by its suburb, also after a retry', async () => {
  const town = { code: 1234, suburb: 'Equestria', name: 'PRETORIA', postalCode: '0184' };
  jest
    .mocked(httpGet)
    .mockResolvedValueOnce(reply('', 500))
    .mockResolvedValueOnce(reply({ towns: [{ TownInfo: null }, { TownInfo: town }] }));
  await selectTown('equ');
  await renderPushed();
  await press('Try again');
  await press('Equestria Pretoria 0184');
  expect(close).toHaveBeenLastCalledWith('', expect.objectContaining({ code: 1234 }));
});
