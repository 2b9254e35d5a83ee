import { planName } from './planName';

/** Only some plans include the savings wallet. */
export const hasPurselyAccess = (): boolean => planName()?.toLowerCase().includes('flexi') ?? false;
