export type { AccountAnswers } from './AccountAnswers';
export { saveBankAccount } from './saveBankAccount';
export { newAccount, submitAccounts } from './submitAccounts';
