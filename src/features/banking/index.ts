export { AccountChoice } from './AccountChoice';
export type { AccountAnswers } from './accountFlow';
export { keepAccount } from './keepAccount';
export { NoAccounts } from './NoAccounts';
export { AccountNumberPage, AccountTypePage, BankPage, BranchPage } from './pages';
export { newAccount, submitAccounts } from './submitAccounts';
