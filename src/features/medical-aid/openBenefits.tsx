import { Nav } from '../../core/Nav';
import { MedicalAidBenefitsPage } from './MedicalAidBenefitsPage';

/** Shows what one of the family has left, under a title such as her name. */
export const openBenefits = (title: string, beneficiaryNumber: string | null): void =>
  void Nav.push(
    '/medical-aid-benefits-page',
    <MedicalAidBenefitsPage title={title} beneficiaryNumber={beneficiaryNumber} />,
  );
