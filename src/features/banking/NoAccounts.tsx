import { Nothing } from '../../kit/prompts/Nothing';

/** Stands where the member's accounts would be. */
export const NoAccounts = () => <Nothing message="No bank accounts yet" />;
