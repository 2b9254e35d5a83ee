import type { ComponentType } from 'react';
import type { Routes } from '../../core/Nav';

const healthRecord = async (): Promise<ComponentType> => (await import('./PHRWigetPage')).PHRWigetPage;

export const routes: Routes = {
  '/phr': healthRecord,
  '/phr-page': healthRecord,
  '/ClinicalDataSource': async () => (await import('./results/DataSource')).DataSource,
  '/ClinicalResultsBreakdown': async () => (await import('./results/ClinicalResultsDetails')).ClinicalResultsDetails,
  '/HealthScoreBreakdown': async () => (await import('./results/HealthScoreBreakdown')).HealthScoreBreakdown,
  '/WearableResultDetails': async () => (await import('./results/WearableResultsDetails')).WearableResultsDetails,
};
