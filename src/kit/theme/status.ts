/** Colours that mean the same in every edition. `text` also draws icons; `tint` lies behind them. */
export const status = {
  error: { text: '#B3261E', tint: '#FCEEED' },
  success: { text: '#14713F', tint: '#E7F4EC' },
  warning: { text: '#8A5300', tint: '#FFF4DC' },
  control: { text: '#66738A', tint: '#E9ECF1' },
  /** Behind the white label of a button that is not ready. */
  disabled: '#6F7A8E',
} as const;
