import type { TownInfo } from '../../clients/administrator/membership/VeltLocation';
import { logPath } from '../../core/log/usageLog';
import { type DependantCode, PRINCIPAL } from '../../core/memberNumber';
import { type Asking, Nav } from '../../core/Nav';
import { MedicalAidBloc } from './MedicalAidBloc';
import { SelectDependantWidget } from './SelectDependantWidget';

const CHOICE = '/select-beneficiary' as Asking<DependantCode>;

/**
 * Returns whom something is for: the principal member chooses, a dependant gets his own number. Null if she goes back. The
 * page opens at once, even if it is not known yet who she is.
 */
export async function chooseBeneficiary(): Promise<DependantCode | null> {
  const { beneficiaryNumber } = MedicalAidBloc;
  if (beneficiaryNumber && beneficiaryNumber !== PRINCIPAL) return beneficiaryNumber;
  void logPath(CHOICE);
  return Nav.push(CHOICE, <SelectDependantWidget title="Select beneficiary" />);
}

/** Lets the member choose the town of a typed suburb. Null if she goes back. */
export async function selectTown(searchText: string): Promise<TownInfo | null> {
  // Loaded on first use.
  const code = await Nav.prepare(() => import('./VeltTownSelector'));
  return code && Nav.push(code.VeltTownSelector.path, <code.VeltTownSelector searchText={searchText} />);
}
