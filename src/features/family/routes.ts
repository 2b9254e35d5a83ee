import type { Routes } from '../../core/Routes';

export const routes = {
  '/users': async () => (await import('./UsersPage')).UsersPage,
  '/communit-manager': async () => (await import('./CommunityManagerPage')).CommunityManagerPage,
  '/community-member': async () => (await import('./CommunityMemberPage')).CommunityMemberPage,
  '/emergency': async () => (await import('./emergency/EmergencyContactsPage')).EmergencyContactsPage,
  '/emergency-contact': async () => (await import('./emergency/EmergencyContactPage')).EmergencyContactPage,
} satisfies Routes;
