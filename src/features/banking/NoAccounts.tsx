import { EmptyState } from '../../kit/prompts/EmptyState';

export const NoAccounts = () => <EmptyState message="No bank accounts yet" />;
