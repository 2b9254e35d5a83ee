import type { Routes } from '../../core/Nav';

export const routes: Routes = {
  '/questionnaire-page-v2': async () => (await import('./QuestionnaireWidget')).QuestionnaireWidget,
  '/questionnaire-page': async () => (await import('./QuestionnairePage')).QuestionnairePage,
};
