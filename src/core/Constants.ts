import { Dimensions } from 'react-native';

const minute = 60_000;
const hour = 60 * minute;
const day = 24 * hour;
const week = 7 * day;

let screenSize: number | undefined;
let maxWidth: number | undefined;

/** Durations are in milliseconds. */
export const Constants = {
  minute,
  hour,
  day,
  week,
  /** Four weeks, not a calendar month. */
  month: 4 * week,

  /** The shorter side of the window, measured once. */
  get screenSize(): number {
    const { width, height } = Dimensions.get('window');
    const shorter = Math.min(width, height);
    // In a browser the window may still have no size: don't remember that.
    if (shorter > 0) screenSize ??= shorter;
    return screenSize ?? 0;
  },

  get maxWidth(): number {
    const { width, height } = Dimensions.get('window');
    if (width > 0) maxWidth ??= width > height ? Math.min(Constants.screenSize, 800) : Constants.screenSize;
    return maxWidth ?? 0;
  },

  /** The default banks to choose from. The wallet replaces them with the scheme's list. */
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
