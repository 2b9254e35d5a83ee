/** A share of something. One that is no number, such as that of a limit of 0, counts as nothing. */
export const shareOf = (fraction: number): number => (Number.isFinite(fraction) ? fraction : 0);

/** A share in per cent, from 0 to 100. */
export const percentOf = (share: number): number => Math.min(Math.max(share, 0), 1) * 100;

/** How far a share fills its track. */
export const filled = (share: number): `${number}%` => `${percentOf(share)}%`;

/** Without what lies behind the point. 0.29 x 100 is 28.999…, but means 29. */
export const wholePart = (value: number): number => Math.trunc(Number(value.toPrecision(12)));

/** The score as a ring shows it. */
export const scoreOf = (healthScore: number): number => wholePart(percentOf(healthScore / 100));
