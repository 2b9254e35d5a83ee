import { EmptySection } from '../../kit/prompts/EmptySection';

export const NoAccounts = () => <EmptySection message="No bank accounts yet" />;
