import { Nothing } from '../../kit/prompts/Nothing';

export const NoAccounts = () => <Nothing message="No bank accounts yet" />;
