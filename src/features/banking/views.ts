export { AccountChoice } from './AccountChoice';
export { NoAccounts } from './NoAccounts';
export { OnlyAccountHolder } from './OnlyAccountHolder';
export { AccountNumberPage, AccountTypePage, BankPage, BranchPage } from './pages';
