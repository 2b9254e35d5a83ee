/** The icon of medicine, in `KeloIcons`. */
export const PILL = 59400;
