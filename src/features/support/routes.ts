import type { Routes } from '../../core/Routes';

export const routes = {
  '/medical-aid-support': async () => (await import('./SupportChatPage')).SupportChatPage,
  '/medical-aid-support-departments': async () => (await import('./DepartmentsPage')).DepartmentsPage,
  '/medical-aid-support-chat': async () => (await import('./ConversationPage')).ConversationPage,
  '/support': async () => (await import('./SupportPage')).SupportPage,
} satisfies Routes;
