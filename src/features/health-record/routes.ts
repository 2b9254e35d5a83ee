import type { ComponentType } from 'react';
import type { Routes } from '../../core/Nav';

const healthRecord = async (): Promise<ComponentType> => (await import('./PHRWigetPage')).PHRWigetPage;

export const routes: Routes = {
  '/phr': healthRecord,
  '/phr-page': healthRecord,
};
