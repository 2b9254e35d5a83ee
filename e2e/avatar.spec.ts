import { type App, expect, naledi, test, themba } from './world';

const AVATAR = '/avatar/api/v1/avatar/';

/** Only editions with health scores have an avatar. */
async function openHome(app: App, member = naledi): Promise<void> {
  await app.shape('config', { version: { vivraEnabled: true }, ombrixConfig: { hideAllDorvOmbrix: false } });
  await app.open();
  await app.signIn(member);
}

const sentTo = async (app: App, path: string) =>
  (await app.requests()).filter((request) => request.path === path).map(({ body }) => JSON.parse(body));

test('who has no avatar makes one, and is told something', async ({ app, page }) => {
  // The back end may have nothing yet: it is asked again.
  await app.shape('replies', { path: AVATAR, status: 204, times: 1 });
  await openHome(app, themba);
  await page.getByRole('radio', { name: 'Male', exact: true }).click();
  await app.isAccessible();
  await app.tap('Next', 'Next');
  // Only those in sight are drawn.
  await page.getByRole('radio', { name: 'Close crop, red' }).scrollIntoViewIfNeeded();
  await page.getByRole('radio', { name: 'Short dreadlocks, black' }).click();
  for (const title of ['Spectacles', 'Eyebrow Colour', 'Eye Colour', 'Facial Hair', 'Select a Shirt', 'Select Pants']) {
    await app.tap('Next');
    await expect(page.getByRole('heading', { name: title })).toBeVisible();
  }
  await app.tap('Next', 'Save Avatar');
  await expect(page.getByText('Drink a glass of water now.')).toBeVisible();
  const looks = (await sentTo(app, AVATAR)).flatMap(({ avatarConfig }) => avatarConfig ?? []);
  expect(looks).toMatchObject([{ gender: 'male', hair: 'hair_2_short_black', avatarVersion: 'wizard_3' }]);
});

test('one part is changed and all else stays; what was refused is kept in sight and sent again', async ({
  app,
  page,
}) => {
  await openHome(app);
  await app.tap('Edit your avatar', 'Next', 'Next', 'Next');
  await page.getByRole('radio', { name: 'Red' }).click();
  // A look that is left half made is still there.
  await app.tap('Back', 'Edit your avatar');
  await expect(page.getByRole('radio', { name: 'Red' })).toBeChecked();
  await app.tap('Next', 'Next', 'Next', 'Next', 'Next');
  await app.shape('replies', { path: AVATAR, status: 503, times: 1 });
  await app.tap('Save Avatar');
  await expect(page.getByText('Your avatar could not be saved.')).toBeVisible();
  await app.isAccessible();
  await app.tap('Try again');
  await expect(page.getByText('Your avatar could not be saved.')).toBeHidden();
  const looks = (await sentTo(app, AVATAR)).flatMap(({ avatarConfig }) => avatarConfig ?? []);
  const changed = { spectacles: 'spectacles_red', hair: 'hair_medium_5_afro_black', skinColor: 'skincolor_dark_brown' };
  expect(looks).toMatchObject([changed, changed]);
});

test('nudges are read one by one, reported once, and lead on', async ({ app, page }) => {
  await app.shape('replies', { path: AVATAR, drop: true });
  await openHome(app);
  await expect(page.getByText('Error loading avatar')).toBeVisible();
  await app.shape('replies', []);
  await app.tap('Try again', 'Next');
  await expect(page.getByText(/blood pressure has not been checked/)).toBeVisible();
  await app.tap('Previous', 'See my score');
  await expect(page.getByRole('heading', { name: 'Make your score more exact' })).toBeVisible();
  const reports = await sentTo(app, '/avatar/api/v1/avatar/report');
  expect(reports.map(({ userAction, nudge }) => [userAction, nudge.state])).toEqual([
    ['nudge-viewed', 'happy'],
    ['nudge-viewed', 'sad'],
    ['nudge-viewed', 'happy'],
    ['nudge-tapped', 'happy'],
  ]);
});
