/** Colours that mean the same in every edition. `text` also draws icons; `tint` lies behind them. */
export const status = {
  error: { text: '#B3261E', tint: '#FCEEED' },
  success: { text: '#14713F', tint: '#E7F4EC' },
  warning: { text: '#8A5300', tint: '#FFF4DC' },
  control: { text: '#66738A', tint: '#E9ECF1' },
  /** A solid button that is not ready: the quietest thing on the page. */
  disabled: { text: '#4F5D75', tint: '#E9ECF1' },
} as const;

/** Under a row that the mouse points at, and behind white cards. */
export const pageGrey = '#F5F6F9';
