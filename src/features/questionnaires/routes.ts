import { createElement } from 'react';
import type { Routes } from '../../core/Routes';

export const routes = {
  '/questionnaire': async () => {
    const { HealthStoryPage } = await import('../health-story/views');
    return () => createElement(HealthStoryPage, { types: ['questionnaires'] });
  },
  '/questionnaire-page-v2': async () => (await import('./QuestionnaireWidget')).QuestionnaireWidget,
  '/questionnaire-page': async () => (await import('./QuestionnairePage')).QuestionnairePage,
} satisfies Routes;
