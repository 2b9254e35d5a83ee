export { AccountChoice } from './AccountChoice';
export { NoAccounts } from './NoAccounts';
export { AccountNumberPage, AccountTypePage, BankPage, BranchPage } from './pages';
