import type { TownInfo } from '../../clients/administrator/membership/VeltLocation';
import { Nav } from '../../core/Nav';

/** The pages that other features open for a choice. Their code comes with the first use. */

/** One of the family, by beneficiary number; null when the member goes back. */
export async function selectBeneficiary(): Promise<string | null> {
  const { BeneficiarySelector } = await import('./BeneficiarySelector');
  return Nav.push<string>(BeneficiarySelector.path, <BeneficiarySelector />);
}

/** The town that a typed suburb means; null when the member goes back. */
export async function selectTown(searchText: string): Promise<TownInfo | null> {
  const { VeltTownSelector } = await import('./VeltTownSelector');
  return Nav.push<TownInfo>(VeltTownSelector.path, <VeltTownSelector searchText={searchText} />);
}
