import { getClaims } from '../../clients/administrator/claims';
import type { ClaimsAdaptor } from '../../clients/administrator/claims/ClaimsAdaptor';
import { Beneficiaries } from '../../clients/administrator/membership/Beneficiaries';
import { exportCSV } from '../../clients/legacy/exportCSV';
import type { Config } from '../../core/config/Config';
import { notifyMemberChange } from '../../core/session';
import { Variables } from '../../core/Variables';
import { MedicalAidBloc } from '../member';
import { claimsToShow, exportClaims } from './shownClaims';
import { claimStories } from './stories';

jest.mock('../../clients/administrator/claims');
jest.mock('../../clients/legacy/exportCSV');

const PERIOD = { memberNumber: '1' };
const none = { claims: [] } as unknown as ClaimsAdaptor;

beforeEach(() => {
  jest.mocked(exportCSV).mockClear();
  Variables.config = { currencySymbol: 'R' } as Config;
  const name = [{ given: ['AMO'], family: 'MOKWENA' }];
  MedicalAidBloc.beneficiaries = Beneficiaries.fromMap({ entry: [{ resource: { id: '02', active: true, name } }] });
});

test('the timeline shows the patient and the claimed amounts, and no amount when it is unknown', async () => {
  const items = [{ treatmentDate: '2026-12-04', amountClaimed: 520.5, vendorAmount: 400 }, { amountClaimed: null }];
  jest
    .mocked(getClaims)
    .mockResolvedValue({ claims: [{ beneficiaryNumber: '02', items }] } as unknown as ClaimsAdaptor);
  const [story] = await claimStories({ dateRange: null, types: [] });
  expect(story).toMatchObject({ text: 'Amo Mokwena', items: [{ subtitle1: 'R\u00A0520.50' }, { subtitle1: null }] });
});

const treated = { treatmentDate: '2026-12-04' };

test.each([
  ['R\u00A0428.10', 'Paid', [{ vendorAmount: 298.15 }, { vendorAmount: 129.95 }, { status: 'Rejected' }]],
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

test('exports the old list after a failed refetch, but not when another period failed to load', async () => {
  jest.mocked(getClaims).mockResolvedValueOnce(none).mockRejectedValue(new Error('no connection'));
  await claimsToShow(PERIOD);
  await expect(claimsToShow(PERIOD)).rejects.toThrow('no connection');
  await exportClaims();
  expect(exportCSV).toHaveBeenCalledTimes(1);
  await expect(claimsToShow({ ...PERIOD, dateFrom: '2026-01-01' })).rejects.toThrow();
  await expect(exportClaims()).rejects.toThrow('no connection');
});

test("never exports a member's claims after the next member has signed in", async () => {
  jest.mocked(getClaims).mockResolvedValue(none);
  void claimsToShow(PERIOD);
  await exportClaims();
  expect(exportCSV).toHaveBeenCalledTimes(1);

  notifyMemberChange();
  await expect(exportClaims()).rejects.toThrow('No claims');
  expect(exportCSV).toHaveBeenCalledTimes(1);
});
