/** Colours that mean the same in every edition. `text` is also for icons; `tint` is the background behind them. */
export const status = {
  error: { text: '#B3261E', tint: '#FCEEED' },
  success: { text: '#14713F', tint: '#E7F4EC' },
  warning: { text: '#8A5300', tint: '#FFF4DC' },
  control: { text: '#66738A', tint: '#E9ECF1' },
  /** A disabled solid button. It must be the least prominent element of the page. */
  disabled: { text: '#4F5D75', tint: '#E9ECF1' },
} as const;

/** The background of a row under the mouse, and of pages with white cards. */
export const pageGrey = '#F5F6F9';
