import { render, screen } from '@testing-library/react-native';
import appConfig from '../../../config/appconfig.json';
import { getClaimsV2 } from '../../clients/product/claims';
import { Claim } from '../../clients/product/claims/Claim';
import { Config } from '../../core/config/Config';
import { Variables } from '../../core/Variables';
import { MedicalAidBloc } from '../member';
import { DependantClaimsPage } from './DependantClaimsPage';

jest.mock('../../clients/product/claims');

const claimOf = (beneficiaryNumber: string) =>
  Claim.fromMap({
    paymentDate: '2026-12-08',
    patient: { beneficiaryNumber },
    provider: { practiceDisplay: `Doctor of ${beneficiaryNumber}` },
    items: [],
  });

test.each([
  ['who was chosen', '02', 'Doctor of 02'],
  ['who is signed in', null, 'Doctor of 01'],
])('of the whole family only the claims of her %s are shown', async (_, code, doctor) => {
  Variables.config = Config.fromMap(appConfig);
  MedicalAidBloc.beneficiaryNumber = '01';
  jest.mocked(getClaimsV2).mockResolvedValue(['00', '01', '02'].map(claimOf));
  await render(<DependantClaimsPage code={code} />);
  await screen.findByText(doctor);
  expect(screen.getAllByText(/^Doctor/)).toHaveLength(1);
});
