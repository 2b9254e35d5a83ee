import type { ComponentType } from 'react';
import type { Routes } from '../../core/Routes';

const healthRecord = async (): Promise<ComponentType> => (await import('./PHRWigetPage')).PHRWigetPage;

export const routes = {
  '/phr': healthRecord,
  '/phr-page': healthRecord,
  '/AdmissionHistory': async () => (await import('./history/ConsultationAndAdmissionDetails')).AdmissionHistory,
  '/ConsultationHistory': async () => (await import('./history/ConsultationAndAdmissionDetails')).ConsultationHistory,
  '/MedicationDetails': async () => (await import('./history/MedicationDetails')).MedicationDetails,
  '/PathologyDetails': async () => (await import('./history/PathologyDetails')).PathologyDetails,
  '/ScreeningDetails': async () =>
    (await import('./history/PhysicalScreeningsFullHistory')).PhysicalScreeningsFullHistory,
  '/ClinicalDataSource': async () => (await import('./results/DataSource')).DataSource,
  '/ClinicalResultsBreakdown': async () => (await import('./results/ClinicalResultsDetails')).ClinicalResultsDetails,
  '/HealthScoreBreakdown': async () => (await import('./results/HealthScoreBreakdown')).HealthScoreBreakdown,
  '/WearableResultDetails': async () => (await import('./results/WearableResultsDetails')).WearableResultsDetails,
} satisfies Routes;
