import { planName } from './planName';

/** Only some plans include the savings wallet. Null while her plan is unknown. */
export const hasPurselyAccess = (): boolean | null => planName()?.toLowerCase().includes('flexi') ?? null;
