import { Config } from '../../core/config/Config';
import { User } from '../../core/models/User';
import { memberChanges } from '../../core/session';
import { Variables } from '../../core/Variables';
import { MedicalAidBloc } from '../member';
import { findStore } from './findStore';

const replies: [part: string, reply: object][] = [
  ['/consents/', { entry: [{ resource: { policyRule: 'POPICONSENT', status: 'active' } }] }],
  ['/beneficiaries/', { identifier: [], address: [{ city: 'Pretoria' }, { city: 'Centurion' }] }],
  ['/zoz', { url: 'https://shop.example/?code=1' }],
];

function signIn(firstName: string): void {
  memberChanges();
  MedicalAidBloc.beneficiaryNumber = '00';
  Variables.primaryUser = new User({ id: 42, firstName, memberNumber: '1' });
}

test('the shop learns once who comes, and of the next member anew', async () => {
  Config.baseApiUrl = 'https://product';
  Variables.config = { scheme: 'TSY', veltProdUrl: 'https://admin' } as Config;
  const fetched = jest.spyOn(globalThis, 'fetch').mockImplementation(async (address) => {
    const found = replies.find(([part]) => String(address).includes(part));
    return new Response(JSON.stringify(found?.[1]));
  });
  const told = () =>
    fetched.mock.calls
      .filter(([address]) => address === 'https://product/zoz')
      .map(([, request]) => JSON.parse(String(request?.body)).data);

  signIn('Naledi');
  expect([await findStore(), await findStore()]).toEqual(Array(2).fill('https://shop.example/?code=1'));
  expect(told()).toEqual([
    {
      firstName: 'Naledi',
      memberNumber: '1',
      dependantCode: '00',
      schemeCode: 'TSY',
      address: { city: 'Pretoria' },
      consentStatus: { POPICONSENT: 'active' },
    },
  ]);
  signIn('Themba');
  await findStore();
  expect(told()).toMatchObject([{}, { firstName: 'Themba' }]);
});
