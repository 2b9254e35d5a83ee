import type { TownInfo } from '../../clients/administrator/membership/VeltLocation';
import { Nav } from '../../core/Nav';
import { getString } from '../../core/Variables';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { MedicalAidBloc } from './MedicalAidBloc';

/** The pages that other features open for a choice. Their code comes with the first use. */

/** One of the family, by beneficiary number; null when the member goes back. */
export async function selectBeneficiary(): Promise<string | null> {
  const { BeneficiarySelector } = await import('./BeneficiarySelector');
  return Nav.push<string>(BeneficiarySelector.path, <BeneficiarySelector />);
}

/** Whom something is for: the principal member says it, everybody else is it herself. Null when there is nobody. */
export async function chooseBeneficiary(): Promise<string | null> {
  try {
    const own = await MedicalAidBloc.instance.getBeneficiaryNumber();
    return (await MedicalAidBloc.isPrimaryMember()) ? selectBeneficiary() : own;
  } catch {
    await AlertPage.showFailure(getString().tryAgain, getString().tryAgainContactSupport);
    return null;
  }
}

/** The town that a typed suburb means; null when the member goes back. */
export async function selectTown(searchText: string): Promise<TownInfo | null> {
  const { VeltTownSelector } = await import('./VeltTownSelector');
  return Nav.push<TownInfo>(VeltTownSelector.path, <VeltTownSelector searchText={searchText} />);
}
