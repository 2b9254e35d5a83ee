const beyondAscii = '\\u00A0-\\uD7FF\\uF900-\\uFDCF\\uFDF0-\\uFFEF';
const atom = `[a-z\\d!#$%&'*+\\-/=?^_\`{|}~${beyondAscii}]+`;
const quoted = `"(?:[ !#-\\[\\]-~${beyondAscii}]|\\\\[ -~${beyondAscii}])*"`;
const letter = `[a-z${beyondAscii}]`;
const edge = `[a-z\\d${beyondAscii}]`;
const inner = `[a-z\\d\\-._~${beyondAscii}]*`;

// `inner` may contain dots, so one label before the last dot is enough. A pattern that repeats labels would take
// seconds on a long invalid address.
const address = new RegExp(
  `^(?:${atom}(?:\\.${atom})*|${quoted})@${edge}(?:${inner}${edge})?\\.${letter}(?:${inner}${letter})?$`,
);

export const isEmail = (text: string): boolean => address.test(text.toLowerCase());
