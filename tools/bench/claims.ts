import { existsSync, readFileSync } from 'node:fs';
import { registerHooks, stripTypeScriptTypes } from 'node:module';
import { fileURLToPath } from 'node:url';
import type { Page } from '@playwright/test';
import { tap, timeSinceReply } from './browser.ts';
import { plan, repeated, signIn } from './member.ts';

const CLAIMS = 10_000;
const RUNS = 5;
const clients = new URL('../../src/clients/', import.meta.url);

// Node can't resolve imports without a file extension, and reads only part of TypeScript's syntax.
registerHooks({
  resolve(name, context, next) {
    const file = new URL(`${name}.ts`, context.parentURL);
    return name.startsWith('.') && existsSync(fileURLToPath(file.href))
      ? { url: file.href, shortCircuit: true }
      : next(name, context);
  },
  load(url, context, next) {
    if (!url.includes('/src/')) return next(url, context);
    const source = stripTypeScriptTypes(readFileSync(fileURLToPath(url), 'utf8'), { mode: 'transform' });
    return { format: 'module', source, shortCircuit: true };
  },
});

/** CPU time of the fastest run, in milliseconds. */
function timeOf(work: () => void): number {
  const times = Array.from({ length: RUNS }, () => {
    const before = process.threadCpuUsage();
    work();
    const { user, system } = process.threadCpuUsage(before);
    return (user + system) / 1000;
  });
  return Math.min(...times);
}

const SHORT_CLAIMS = '/product/v1/tsy/claims';
const ALWAYS = '{"fromDate":"2000-01-01","toDate":"2100-01-01"}';

/** Gives the member 1,000 claims. */
export async function planManyClaims(url: string): Promise<void> {
  const { claims } = await (await signIn(url))(SHORT_CLAIMS, ALWAYS);
  await plan(url, { path: SHORT_CLAIMS, body: { claims: repeated(claims, 1000) } });
}

/** Time from the reply until the claims are readable, and the number of rendered rows. Starts at the home. */
export async function openClaims(page: Page): Promise<{ time: number; rows: number }> {
  await tap(page, 'All services');
  for (const name of [/^One person’s claims/, /Naledi Mokwena/])
    await page.getByRole('button', { name }).last().click();
  const time = await timeSinceReply(page, '/claims', '[role=searchbox], [type=search]');
  // Rows just out of sight are rendered a moment later.
  await page.waitForTimeout(1_000);
  return { time, rows: await page.getByRole('button', { name: /Date: / }).count() };
}

/** The time to read 10,000 claims, as a multiple of `JSON.parse` alone. Returns the slower back end's. */
export async function timesOfParsing(url: string): Promise<number> {
  const ask = await signIn(url);
  const { Claims } = await import(new URL('administrator/claims/Claims.ts', clients).href);
  const { ClaimsReply } = await import(new URL('product/claims/Claim.ts', clients).href);
  const { entry } = await ask('/administrator/memberships/TSY/004127758/claims/2000-01-01/2100-01-01');
  const { claims } = await ask(SHORT_CLAIMS, ALWAYS);

  const replies = [
    [Claims, JSON.stringify({ entry: repeated(entry, CLAIMS) })],
    [ClaimsReply, JSON.stringify({ claims: repeated(claims, CLAIMS) })],
  ] as const;
  return Math.max(
    ...replies.map(([reply, json]) => timeOf(() => reply.fromJson(json)) / timeOf(() => JSON.parse(json))),
  );
}
