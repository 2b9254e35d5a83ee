import type { Page } from '@playwright/test';
import { tap } from './browser.ts';
import { longestFrame } from './frames.ts';

const FILE = Buffer.alloc(5_000_000, '%PDF ');

async function sendFile(page: Page, name: string): Promise<void> {
  const chooser = page.waitForEvent('filechooser');
  await tap(page, 'Attach a file');
  await (await chooser).setFiles({ name, mimeType: 'application/pdf', buffer: FILE });
  await tap(page, 'Send');
  await page.getByText(`Thank you, we have received ${name}.`).waitFor();
}

/** The longest frame while a member sends a message after three files. Starts at the home. */
export async function frameAfterFiles(page: Page): Promise<number> {
  await page.getByRole('tab', { name: 'Support' }).click();
  await tap(page, 'START CHAT');
  for (const name of ['account.pdf', 'receipt.pdf', 'letter.pdf']) await sendFile(page, name);
  const field = page.getByRole('textbox', { name: /^Type a message/ });
  await field.fill('Did you get all three?');
  return longestFrame(page, async () => {
    await tap(page, 'Send');
    await page.getByRole('img', { name: 'Sent' }).nth(3).waitFor();
  });
}
