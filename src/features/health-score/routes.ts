import type { ComponentType } from 'react';
import type { Routes } from '../../core/Routes';

const statistics = async (): Promise<ComponentType> => (await import('./HealthscoreStatsPage')).HealthscoreStatsPage;

export const routes = {
  '/healthscore-page': statistics,
  /** The first page when the start finds no other one for the member. */
  '/emptypage': statistics,
} satisfies Routes;
