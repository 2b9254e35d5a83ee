/** A share of something, or 0 if it isn't a number, such as the share of a limit of 0. */
export const shareOf = (fraction: number): number => (Number.isFinite(fraction) ? fraction : 0);

/** A share as a percentage, from 0 to 100. */
export const percentOf = (share: number): number => Math.min(Math.max(share, 0), 1) * 100;

/** How far a share fills its track. */
export const filled = (share: number): `${number}%` => `${percentOf(share)}%`;

/** Cuts off the decimals. 0.29 x 100 gives 28.999…, which must become 29. */
export const wholePart = (value: number): number => Math.trunc(Number(value.toPrecision(12)));

/** The score as a ring shows it. */
export const scoreOf = (healthScore: number): number => wholePart(percentOf(healthScore / 100));
