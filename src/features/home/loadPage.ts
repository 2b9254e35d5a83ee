import type { ComponentType } from 'react';
import { Nav } from '../../core/Nav';
import { configuration } from '../../core/Variables';

const HOME = '/home';

/** The page that the edition calls its home. Should it name none of the app's pages, the app's own home serves. */
export function homeRoute(): string {
  const { homeModule } = configuration();
  return homeModule && Object.hasOwn(Nav.routes, homeModule) ? homeModule : HOME;
}

/** Fetches the code of a page of the route table. */
export async function loadPage(name: string): Promise<ComponentType> {
  const load = Nav.routes[name];
  if (!load) throw new Error(`No page is named ${name}`);
  return load();
}
