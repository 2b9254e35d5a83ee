import { getClaims } from '../../clients/administrator/claims';
import type { Claim, ClaimsAdaptor } from '../../clients/administrator/claims/ClaimsAdaptor';
import { getBeneficiaries } from '../../clients/administrator/membership';
import { Beneficiaries } from '../../clients/administrator/membership/Beneficiaries';
import type { Config } from '../../core/config/Config';
import { CallFailure } from '../../core/http/http';
import { identity } from '../../core/session';
import { decodeBase64 } from '../../core/utils';
import { Variables } from '../../core/Variables';
import { WebViewPage } from '../../kit/web/WebViewPage';
import { HealthStoryBloc } from '../health-story';
import { MedicalAidBloc } from '../member';
import { exportRowsOf } from './exportClaims';
import { claimStories } from './stories';

jest.mock('../../clients/administrator/claims');
jest.mock('../../clients/administrator/membership');

beforeEach(() => {
  identity.dependantCode = '00';
  Variables.config = { currencySymbol: 'R' } as Config;
  const name = [{ given: ['AMO'], family: 'MOKWENA' }];
  MedicalAidBloc.beneficiaries = Beneficiaries.fromMap({ entry: [{ resource: { id: '02', active: true, name } }] });
});

test.each([
  ['the patient', true, 'Amo Mokwena'],
  ["the patient's code while nobody knows the family", false, '02'],
])('the timeline shows %s and the claimed amounts, and no amount when it is unknown', async (_, isKnown, text) => {
  if (!isKnown) MedicalAidBloc.beneficiaries = null;
  jest.mocked(getBeneficiaries).mockRejectedValue(new CallFailure('timed out'));
  const items = [{ treatmentDate: '2026-12-04', amountClaimed: 520.5, vendorAmount: 400 }, { amountClaimed: null }];
  jest
    .mocked(getClaims)
    .mockResolvedValue({ claims: [{ beneficiaryNumber: '02', items }] } as unknown as ClaimsAdaptor);
  const [story] = await claimStories({ dateRange: null, types: [] });
  expect(story).toMatchObject({ text, items: [{ subtitle1: 'R\u00A0520.50' }, { subtitle1: null }] });
});

test.each([
  ['00', ['00', '01', null]],
  ['01', ['01']],
] as const)('%s sees no claim of others in the family, unless she is the main member', async (code, seen) => {
  identity.dependantCode = code;
  const claims = ['00', '01', null].map((beneficiaryNumber) => ({ beneficiaryNumber, items: [{}] }));
  jest.mocked(getClaims).mockResolvedValue({ claims } as unknown as ClaimsAdaptor);
  expect((await claimStories({ dateRange: null, types: [] })).map(({ text }) => text)).toEqual(seen);
});

test("a claim's own page gets each amount under the template's name for it", async () => {
  Object.assign(Variables.config ?? {}, { claimsDetailsUrl: 'https://kelo.example/claim', htmlMergeUrl: '/merge' });
  const opened = jest.spyOn(WebViewPage, 'nav').mockImplementation(() => {});
  const items = [{ amountClaimed: 4, tariff: 3, vendorAmount: 2, memberAmount: 1 }];
  jest.mocked(getClaims).mockResolvedValue({ claims: [{ items }] } as unknown as ClaimsAdaptor);
  const [story] = await claimStories({ dateRange: null, types: [] });
  await story?.callback?.(new HealthStoryBloc());
  const data = /data=(.*)&url/.exec(opened.mock.lastCall?.[1] ?? '')?.[1] ?? '';
  expect(JSON.parse(decodeBase64(data)).items).toMatchObject([
    { itemClaimedAmount: 4, itemSchemeTariff: 3, itemVendorFee: 2, itemMemberFee: 1 },
  ]);
});

test('a date that cannot be read is unknown, not today', async () => {
  const items = [{ treatmentDate: 'soon' }];
  jest.mocked(getClaims).mockResolvedValue({ claims: [{ items }] } as unknown as ClaimsAdaptor);
  expect(await claimStories({ dateRange: null, types: [] })).toMatchObject([{ subtitle1: 'No treatment date' }]);
});

const treated = { treatmentDate: '2026-12-04' };

test.each([
  ['R\u00A0428.10', 'Paid', [{ vendorAmount: 298.15 }, { vendorAmount: 129.95 }, { status: 'Rejected' }]],
  [
    undefined,
    'Approved',
    [
      { vendorAmount: 298.15, status: 'Approved' },
      { vendorAmount: '129,95', status: 'Approved' },
    ],
  ],
  [undefined, 'Received', [{ status: 'Received' }, { status: 'Received' }]],
  // The received item may still be paid.
  [undefined, undefined, [{ status: 'Received' }, { status: 'Rejected' }]],
  [undefined, undefined, [{ status: null }]],
])('the heading of a claim shows %s %s', async (amount, label, lines) => {
  const items = lines.map((line) => ({ ...treated, ...line }));
  jest.mocked(getClaims).mockResolvedValue({ claims: [{ items }] } as unknown as ClaimsAdaptor);
  const [story] = await claimStories({ dateRange: null, types: [] });
  expect([story?.amount, story?.status?.label]).toEqual([amount, label]);
});

test.each([
  ['the date of another line', '2026-12-10', /ago|Dec/, '10 Dec 2026'],
  ['no date at all', null, /^No treatment date$/, null],
])('lists and exports a claim whose first line has no date: %s', async (_, treated, said, written) => {
  const claim = { items: [{ treatmentDate: null }, { treatmentDate: treated }] } as Claim;
  jest.mocked(getClaims).mockResolvedValue({ claims: [claim] } as unknown as ClaimsAdaptor);
  const [story] = await claimStories({ dateRange: null, types: [] });
  expect(story?.subtitle1).toMatch(said);
  expect(exportRowsOf(claim)[0]?.['Treatment Date']).toBe(written);
});
