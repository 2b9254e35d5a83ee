export type { AccountAnswers } from './accountFlow';
export { keepAccount } from './keepAccount';
export { newAccount, submitAccounts } from './submitAccounts';
