import { createElement } from 'react';
import type { Routes } from '../core/Routes';

const families = {
  Forms: () => import('../forms/gallery'),
  Pickers: () => import('../forms/pickers/gallery'),
  Blocks: () => import('../forms/blocks/gallery'),
  Flows: () => import('../forms/flow/gallery'),
  Health: () => import('../kit/health/gallery'),
  People: () => import('../kit/user/gallery'),
  Family: () => import('../features/family/gallery'),
  Avatar: () => import('../features/avatar/gallery'),
  Files: () => import('../forms/pictures/gallery'),
  Questionnaires: () => import('../features/questionnaires/gallery'),
  Consents: () => import('../features/consents/gallery'),
  Reminders: () => import('../features/medication/wizard/gallery'),
  'Health score': () => import('../features/health-score/gallery'),
  'Health record': () => import('../features/health-record/results/gallery'),
  'Health histories': () => import('../features/health-record/history/gallery'),
  Graphs: () => import('../features/health-record/graphs/gallery'),
};

export const gallery = {
  '/gallery': async () => {
    const { GalleryPage } = await import('../kit/gallery/GalleryPage');
    const load = Object.entries(families).map(async ([name, family]) => [name, (await family()).examples] as const);
    const more = Object.fromEntries(await Promise.all(load));
    return () => createElement(GalleryPage, { more });
  },
} satisfies Routes;
