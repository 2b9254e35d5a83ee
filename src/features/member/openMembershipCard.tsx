import { getMembershipCard } from '../../clients/product/membership';
import { logData } from '../../core/log/usageLog';
import type { FileDetails } from '../../core/models/FileDetails';
import { Nav } from '../../core/Nav';
import { getString } from '../../core/Variables';
import { PDFPage } from '../../kit/documents/PDFPage';
import { MedicalAidBloc } from './MedicalAidBloc';

const ROUTE = '/beneficiary-details';

async function loadCard(): Promise<FileDetails> {
  const card = await getMembershipCard(MedicalAidBloc.memberNumber);
  void logData(ROUTE, '/generated-digital-card');
  return card;
}

/** Opens the membership card as a PDF that can be shared. */
export function openMembershipCard(): void {
  const { membershipCardPage, gettingDigitalCard } = getString();
  void Nav.push(ROUTE, <PDFPage title={membershipCardPage} loader={loadCard} waiting={gettingDigitalCard} />);
}
