import { type Kind, text } from './records';

declare const kind: unique symbol;

/** Digits written out in code, as in tests, count as either number. */
type Digits = '' | `${number}`;

/** The number of a membership, "004127758". A whole family shares it. */
export type MemberNumber = Digits | (string & { readonly [kind]: 'member number' });

/** A person within a membership, "01". Also called the beneficiary number. */
export type DependantCode = Digits | (string & { readonly [kind]: 'dependant code' });

/** A person of the scheme. */
export interface Holder {
  memberNumber: MemberNumber;
  dependantCode: DependantCode;
}

export const PRINCIPAL: DependantCode = '00';

export const memberNumber = text as Kind<MemberNumber | null>;
export const dependantCode = text as Kind<DependantCode | null>;
