import type { DependantCode } from '../../core/memberNumber';
import { Nav } from '../../core/Nav';
import { MedicalAidBenefitsPage } from './MedicalAidBenefitsPage';

export const openBenefits = (title: string, beneficiaryNumber: DependantCode | null): void =>
  void Nav.push(
    '/medical-aid-benefits-page',
    <MedicalAidBenefitsPage title={title} beneficiaryNumber={beneficiaryNumber} />,
  );
