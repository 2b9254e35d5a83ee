import { Dimensions } from 'react-native';

const minute = 60_000;
const hour = 60 * minute;
const day = 24 * hour;
const week = 7 * day;

let screenSize: number | undefined;
let maxWidth: number | undefined;

/** Fixed values, durations in milliseconds. */
export const Constants = {
  minute,
  hour,
  day,
  week,
  /** Four weeks, not a calendar month. */
  month: 4 * week,

  /** The shorter side of the window when it was first asked for. */
  get screenSize(): number {
    const { width, height } = Dimensions.get('window');
    const shorter = Math.min(width, height);
    // A browser may not have laid the window out yet: such a size is not remembered.
    if (shorter > 0) screenSize ??= shorter;
    return screenSize ?? 0;
  },

  /** Upper bound of the width of content. */
  get maxWidth(): number {
    const { width, height } = Dimensions.get('window');
    if (width > 0) maxWidth ??= width > height ? Math.min(Constants.screenSize, 800) : Constants.screenSize;
    return maxWidth ?? 0;
  },

  /** Names offered where a bank is chosen; the wallet replaces them by those that the scheme knows. */
  banksList: [
    'ABSA Bank',
    'Capitec Bank',
    'Nedbank Limited',
    'Standard Bank',
    'African Bank',
    'Albaraka Bank',
    'BNP Paribas',
    'Bidvest Bank',
    'CitiBank',
    'Access Bank (South Africa) Ltd',
    'Bank Zero',
    'Discovery Bank',
    'FinBond Net 1',
    'Grindrod Bank',
    'HBZ Bank',
    'HSBC Bank',
    'Habib Overseas Bank',
    'Investec Bank',
    'Ithala',
    'JP Morgan Chase',
    'MTN Banking',
    'Olympus Mobile',
    'Peoples Bank Ltd Inc NBS',
    'S.A. Reserve Bank',
    'SASFIN Bank',
    'Societe Generale',
    'South African Postbank SOC Ltd',
    'Standard Chartered Bank',
    'State Bank of India',
    'TymeBank',
    'UBank Limited',
    'Unibank',
    'VBS Mutual Bank',
  ] as readonly string[],
};
