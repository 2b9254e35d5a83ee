export type { AccountAnswers } from './accountFlow';
export { saveBankAccount } from './saveBankAccount';
export { newAccount, submitAccounts } from './submitAccounts';
