import type { Routes } from '../core/Nav';

/** Phones carry no gallery, nor the sample family on its pages. */
export const gallery = {} satisfies Routes;
