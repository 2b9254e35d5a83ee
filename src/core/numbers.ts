/** Null unless the whole text is a number. "7,5" is null too: `parseFloat` would make it 7. */
export const parseNumber = (text: string): number | null =>
  /^\s*-?(\d+(\.\d*)?|\.\d+)\s*$/.test(text) ? Number(text) : null;

/** The format that several back ends expect: "82.0", "172.5". */
export const formatDecimal = (value: number): string => (Number.isInteger(value) ? value.toFixed(1) : String(value));
