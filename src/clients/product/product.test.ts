import { Config } from '../../core/config/Config';
import { User } from '../../core/models/User';
import { slots } from '../../core/slots';
import { Variables } from '../../core/Variables';
import { testBadReplies, testOperations } from '../__mocks__/operations';
import { getBeneficiariesV2, getSchemeOption, gpNomination, isDPM } from './membership';
import { getProviderLocatorCategories } from './providers';

beforeEach(() => {
  Config.baseApiUrl = 'https://product';
  slots.isDPM = () => false;
  Variables.config = { scheme: 'TSY' } as Config;
  Variables.primaryUser = new User({ id: 42, keloToken: 'token', memberNumber: '004127758', dependantCode: '00' });
});

/** What every question about the member says. */
const member = expect.objectContaining({ uid: 42, memberNumber: '004127758', dependantCode: '00', isDPM: false });

testOperations({
  getBeneficiariesV2: {
    call: getBeneficiariesV2,
    sends: 'POST https://product/v1/tsy/beneficiaries',
    headers: { id: '42', authorization: 'token', scheme: 'TSY', 'content-type': 'application/json' },
    body: member,
    reply: {
      beneficiaries: [
        {
          BeneficiaryNumber: '00',
          UniqueId: 'U1',
          contacts: { phone: { mobile: '0820000000' } },
          address: { postal: { line: ['PO Box 12'] } },
          name: { official: { given: 'Naledi' } },
        },
      ],
    },
    gives: { beneficiaries: [{ uniqueId: 'U1', contacts: { email: { home: null } } }] },
  },
  getSchemeOption: {
    call: getSchemeOption,
    sends: 'POST https://product/v1/tsy/plan/details',
    body: member,
    reply: { planDetails: { code: 'PL240', name: 'Flexi 240' } },
    gives: { planDetails: { code: 'PL240', name: 'Flexi 240', shortName: null } },
  },
  isDPM: {
    call: () => isDPM('PP01'),
    sends: 'POST https://product/v1/tsy/isdpm',
    body: expect.objectContaining({ paypoint: 'PP01', uid: 42 }),
    reply: { isDPM: true },
    gives: true,
  },
  gpNomination: {
    call: gpNomination,
    sends: 'POST https://product/v1/tsy/gp/nomination',
    body: member,
    reply: { gpNomination: true },
    gives: true,
  },
  getProviderLocatorCategories: {
    call: getProviderLocatorCategories,
    sends: 'GET https://product/v1/tsy/specialties/mapping',
    reply: { specialities: [{ title: 'Doctors', items: [{ id: '1', displayName: 'Doctor', code: '014,015' }] }] },
    gives: [{ title: 'Doctors', items: [{ code: '014,015' }] }],
  },
});

testBadReplies({ 'asking for the member': getSchemeOption, 'asking for anybody': getProviderLocatorCategories });
