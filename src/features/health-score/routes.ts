import type { ComponentType } from 'react';
import type { Routes } from '../../core/Nav';

const statistics = async (): Promise<ComponentType> => (await import('./HealthscoreStatsPage')).HealthscoreStatsPage;

export const routes = {
  '/healthscore-page': statistics,
  /** Where the start leads when it has no other first page for somebody. */
  '/emptypage': statistics,
} satisfies Routes;
