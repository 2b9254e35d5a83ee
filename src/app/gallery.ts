import type { Routes } from '../core/Routes';

/** Keeps the gallery and its sample data out of the phone bundles. */
export const gallery = {} satisfies Routes;
