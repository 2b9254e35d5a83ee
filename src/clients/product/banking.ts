import { list, record, required, text } from '../../core/records';
import { BankAccountType, BankBranches, Banks } from './banking/Banks';
import { MemberBankAccountDetails } from './banking/MemberBankAccountDetails';
import { callForMember, callProduct, productAddress, schemeAddress } from './requests';

export const getBankAccountDetails = (): Promise<MemberBankAccountDetails> =>
  callForMember(schemeAddress('bank', 'account', 'details'), (body) => MemberBankAccountDetails.fromJson(body));

export const getBanks = (): Promise<Banks> =>
  callForMember(schemeAddress('bank', 'list'), (body) => Banks.fromJson(body));

export const getBankAccountTypes = (): Promise<BankAccountType> =>
  callForMember(schemeAddress('bank', 'account', 'types'), (body) => BankAccountType.fromJson(body));

export const getBankAccountBranches = (bankCode: string | null): Promise<BankBranches> =>
  callForMember(schemeAddress('bank', 'branches', bankCode), (body) => BankBranches.fromJson(body));

class BankNames extends record({ data: required(list(required(text))) }) {}

/** Only the names, for forms that don't need a bank's code. */
export const getBankNames = async (): Promise<string[]> =>
  (await callProduct(productAddress('banks', 'list'), (body) => BankNames.fromJson(body))).data;
