import { expect, test } from './world';

test('a bot opens the search for doctors; a place without doctors keeps the current results', async ({ app, page }) => {
  await app.openService('Whom should I see');
  const bot = page.frameLocator('iframe');
  await bot.getByRole('button', { name: 'A doctor' }).click();
  await bot.getByRole('button', { name: 'Show me who is near' }).click();
  await expect(page.getByRole('button', { name: 'Results for Marula Heights' })).toBeVisible();
  await app.isAccessible();
  await app.shape('replies', { path: '/administrator/locate', body: [], times: 1 });
  await app.tap('General Practitioner');
  await expect(page.getByText('Please try a different area')).toBeVisible();
  await app.tap('Back', 'General Practitioner');
  await app.tap('In Network');
  await expect(page.getByRole('button', { name: /^Dr L Dube.* 1\.4 km/ })).toBeVisible();
  await app.isAccessible();

  const moveTo = async (typed: string, place: RegExp) => {
    await page.getByRole('button', { name: /^General Practitioner / }).click();
    await page.getByLabel('Type in a suburb').fill(typed);
    await page.getByRole('button', { name: place }).click();
  };
  await app.shape('replies', { path: '/administrator/locate', body: [], times: 1 });
  await moveTo('eque', /Equestria/);
  await expect(page.getByText('Please try a different area')).toBeVisible();
  await app.tap('OK');
  await expect(page.getByRole('button', { name: /Blue Kettle/ })).toBeVisible();
  await expect(page.getByRole('button', { name: 'General Practitioner Marula Heights' })).toBeVisible();
  await moveTo('eque', /Equestria/);
  await expect(page.getByRole('button', { name: /^General Practitioner Equestria/ })).toBeVisible();
});

test('finds practices by type and place, after an offline search and a server error', async ({
  app,
  page,
  context,
}) => {
  await app.openService('Find a provider');
  await app.isAccessible();
  await app.tap('Doctors');
  await app.tap('General practitioner');
  await app.isAccessible();
  await context.setOffline(true);
  await page.getByRole('searchbox').fill('eque');
  const place = page.getByRole('button', { name: /Equestria/ });
  await expect(page.getByText('No connection').last()).toBeVisible();
  await context.setOffline(false);
  await app.shape('replies', { path: '/administrator/locate', status: 500, times: 1 });
  await place.click();
  await app.tap('Try again');
  await app.isAccessible();

  await page.getByRole('searchbox').fill(' HERON ');
  await expect(page.getByRole('button', { name: /Dr L Dube/ })).toBeHidden();
  await page.getByRole('button', { name: /Blue Kettle/ }).click();
  await expect(page.getByRole('button', { name: 'Call' })).toBeVisible();
  await app.isAccessible();
  await page.getByRole('button', { name: 'Back' }).click();

  await app.tap('General practitioner');
  await expect(page.getByText('Select a provider type')).toBeVisible();
  await page.getByRole('button', { name: 'Back' }).click();
  await app.tap('Hospitals');
  await page.getByRole('searchbox').fill('eque');
  await place.click();
  await expect(page.getByText('No network providers found')).toBeVisible();
});
