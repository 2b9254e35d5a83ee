import { list, nested, record, required, text, whole } from '../../../core/records';

/** A bank, a branch or a kind of account. */
export class Choice extends record({ code: text, description: text }) {}

const choices = required(list(nested(Choice)));

export class Banks extends record({ banks: choices, timestamp: whole }) {}

export class BankBranches extends record({ branches: choices, timestamp: whole }) {}

export class BankAccountType extends record({ accountTypes: choices, timestamp: whole }) {}
