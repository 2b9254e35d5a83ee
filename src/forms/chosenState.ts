/** Tells a screen reader whether a button is the chosen one, or one of them: browsers read the first, phones the second. */
export const chosenState = (isChosen: boolean) => ({
  'aria-pressed': isChosen,
  accessibilityState: { selected: isChosen },
});
