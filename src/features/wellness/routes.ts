import type { Routes } from '../../core/Routes';

export const routes = {
  '/bmi-page': async () => (await import('./BmiPage')).BmiPage,
  '/vivra': async () => (await import('./VivraHomePage')).VivraHomePage,
  '/wellness-reports': async () => (await import('./WellnessAssessmentsWidget')).WellnessAssessmentsWidget,
  '/wellness-report': async () => (await import('./WellnessAssessmentReportWidget')).WellnessAssessmentReportWidget,
} satisfies Routes;
