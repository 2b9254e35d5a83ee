/** Tells a screen reader that an option is chosen. Browsers read the first property, phones the second. */
export const selectedState = (isChosen: boolean) => ({
  'aria-pressed': isChosen,
  accessibilityState: { selected: isChosen },
});
