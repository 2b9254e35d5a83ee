import type { Beneficiaries } from '../../clients/administrator/membership/Beneficiaries';
import { MedicalAidBloc } from './MedicalAidBloc';

const { instance } = MedicalAidBloc;

/** The family, for a page that shows it. What she may see of the others depends on who of them is signed in. */
export async function loadFamily(): Promise<Beneficiaries> {
  const [family] = await Promise.all([instance.readFamily(), instance.identify()]);
  return family;
}
