import type { TownInfo } from '../../clients/administrator/membership/VeltLocation';
import { refusalOf } from '../../core/http/wordsFor';
import { logPath } from '../../core/log/journey';
import { Nav } from '../../core/Nav';
import { getString } from '../../core/Variables';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { SelectDependantWidget } from './SelectDependantWidget';
import { getBeneficiaryNumber, isPrimaryMember } from './who';

const CHOICE = '/select-beneficiary';

/** One of the family, by beneficiary number; null when the member goes back. */
export function selectBeneficiary(): Promise<string | null> {
  void logPath(CHOICE);
  return Nav.push<string>(CHOICE, <SelectDependantWidget title="Select beneficiary" />);
}

/** Whom something is for: the principal member says it, everybody else is it herself. Null when there is nobody. */
export async function chooseBeneficiary(): Promise<string | null> {
  try {
    const own = await getBeneficiaryNumber();
    return (await isPrimaryMember()) ? selectBeneficiary() : own;
  } catch (failure) {
    const { tryAgain, tryAgainContactSupport } = getString();
    await AlertPage.showRefusal(tryAgain, refusalOf(failure, tryAgainContactSupport));
    return null;
  }
}

/** The town that a typed suburb means; null when the member goes back. */
export async function selectTown(searchText: string): Promise<TownInfo | null> {
  // Its code comes with the first use.
  const { VeltTownSelector } = await import('./VeltTownSelector');
  return Nav.push<TownInfo>(VeltTownSelector.path, <VeltTownSelector searchText={searchText} />);
}
