import type { TownInfo } from '../../clients/administrator/membership/VeltLocation';
import { failedResult } from '../../core/http/errorMessage';
import { logPath } from '../../core/log/usageLog';
import { Nav } from '../../core/Nav';
import { getString } from '../../core/Variables';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { SelectDependantWidget } from './SelectDependantWidget';
import { getBeneficiaryNumber, isPrimaryMember } from './who';

const CHOICE = '/select-beneficiary';

/** Lets the member choose a beneficiary. Null if she goes back. */
export function selectBeneficiary(): Promise<string | null> {
  void logPath(CHOICE);
  return Nav.push<string>(CHOICE, <SelectDependantWidget title="Select beneficiary" />);
}

/**
 * Returns whom something is for: the principal member chooses, a dependant gets his own number. Null if she goes back or the
 * call fails.
 */
export async function chooseBeneficiary(): Promise<string | null> {
  try {
    const own = await getBeneficiaryNumber();
    return (await isPrimaryMember()) ? selectBeneficiary() : own;
  } catch (failure) {
    const { tryAgain, tryAgainContactSupport } = getString();
    await AlertPage.showRefusal(tryAgain, failedResult(failure, tryAgainContactSupport));
    return null;
  }
}

/** Lets the member choose the town of a typed suburb. Null if she goes back. */
export async function selectTown(searchText: string): Promise<TownInfo | null> {
  // Loaded on first use.
  const { VeltTownSelector } = await import('./VeltTownSelector');
  return Nav.push<TownInfo>(VeltTownSelector.path, <VeltTownSelector searchText={searchText} />);
}
