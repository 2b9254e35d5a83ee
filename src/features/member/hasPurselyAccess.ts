import { Variables } from '../../core/Variables';

/** Only some plans bring the savings wallet. */
export const hasPurselyAccess = (): boolean =>
  Variables.primaryUser?.planName?.toLowerCase().includes('flexi') ?? false;
