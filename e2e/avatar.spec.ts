import { type App, expect, naledi, test, themba } from './world';

const AVATAR = '/avatar/api/v1/avatar/';

const sentTo = async (app: App, path: string) =>
  (await app.requests()).filter((request) => request.path === path).map(({ body }) => JSON.parse(body));

/** Taps the avatar's card on the home, by its text. */
const answer = (app: App, words: RegExp) => app.press(app.page.getByRole('button', { name: words }));

test('the home does not jump when the avatar loads late', async ({ app, page }) => {
  await app.shape('replies', [
    { path: '/partner/api/v1/Ombrix/*', hold: true },
    { path: AVATAR, hold: true },
  ]);
  await app.open();
  await app.signIn(naledi);
  const claim = page.getByRole('button', { name: /^Claim money back/ });
  const before = await claim.boundingBox();
  await app.release();
  await expect(page.getByText('A short walk after lunch does you good.')).toBeInViewport();
  await expect(claim).toBeInViewport({ ratio: 1 });
  expect(await claim.boundingBox()).toEqual(before);
  await page.setViewportSize({ width: 360, height: 640 });
  for (const name of [/^Hello Naledi/, /^You have left/, /^We paid/, /^Amo’s claim/])
    await expect(page.getByRole('button', { name })).toBeInViewport({ ratio: 1 });

  await app.openProfile();
  await page.getByRole('switch', { name: /^Enable your avatar/ }).click();
  await page.goBack();
  await expect(page.getByText('A short walk after lunch does you good.')).toBeHidden();
});

test('a member without an avatar can create one, and then gets advice', async ({ app, page }) => {
  // An empty reply is retried.
  await app.shape('replies', { path: AVATAR, status: 204, times: 1 });
  await app.open();
  await app.signIn(themba);
  await answer(app, /Make your avatar/);
  await page.getByRole('radio', { name: 'Male', exact: true }).click();
  await expect(app.button('Next')).toBeInViewport({ ratio: 1 });
  await app.isAccessible();
  await app.tap('Next', 'Next');
  // The list renders more options once she scrolls.
  await page.getByRole('radio', { name: 'Close crop, grey' }).scrollIntoViewIfNeeded();
  await page.getByRole('radio', { name: 'Short dreadlocks, black' }).click();
  for (const title of ['Spectacles', 'Eyebrow Colour', 'Eye Colour', 'Facial Hair', 'Select a Shirt', 'Select Pants']) {
    await app.tap('Next');
    await expect(page.getByRole('heading', { name: title })).toBeVisible();
  }
  await app.shape('replies', { path: AVATAR, status: 503, times: 1 });
  await app.tap('Next', 'Save Avatar');
  await answer(app, /could not be saved/);
  await expect(page.getByRole('button', { name: 'Drink a glass of water now.' })).toBeFocused();
  const sent = await sentTo(app, AVATAR);
  const looks = sent.flatMap(({ avatarConfig }) => avatarConfig ?? []);
  const made = { gender: 'male', hair: 'hair_2_short_black', avatarVersion: 'wizard_3' };
  expect(looks).toMatchObject([made, made]);
  const his = { idNumber: '8509305000000', keloId: '43', memberNumber: '004127758', depCode: '01' };
  for (const spec of sent) expect(spec).toMatchObject(his);
});

test('the last hairstyle can be reached with a finger and with the keyboard', async ({ app, page }) => {
  await app.open();
  await app.signIn(naledi);
  await answer(app, /A short walk/);
  await app.tap('Edit your avatar', 'Next', 'Next');
  const row = page.getByRole('radiogroup', { name: 'Select a Hairstyle' });
  const last = row.getByRole('radio', { name: 'Short and spiky, red' });
  const reach = (move: () => Promise<unknown>) =>
    expect(async () => {
      await move();
      await expect(last).toBeInViewport({ timeout: 100 });
    }).toPass({ intervals: [0] });
  await reach(() => app.stroke(row, [300, 40], [-250, 0]));

  await app.tap('Previous', 'Next');
  await row.getByRole('radio', { checked: true }).focus();
  await reach(() => page.keyboard.press('Tab'));
  await last.press('Enter');
  await expect(last).toBeChecked();
});

test('changes one part of the avatar only, and can retry a failed save', async ({ app, page }) => {
  await app.open();
  await app.signIn(naledi);
  await answer(app, /A short walk/);
  await app.tap('Edit your avatar', 'Next', 'Next', 'Next');
  await page.getByRole('radio', { name: 'Red' }).click();
  // Unsaved changes are kept as a draft.
  await app.tap('Back', 'Edit your avatar');
  await expect(page.getByRole('radio', { name: 'Red' })).toBeChecked();
  await app.tap('Next', 'Next', 'Next', 'Next');
  // An option before the chosen one, in a row that is too short to scroll.
  await expect(page.getByRole('radio', { name: 'Short Pants' })).toBeVisible();
  await app.tap('Next');
  await app.shape('replies', { path: AVATAR, status: 503, times: 1 });
  await app.tap('Save Avatar');
  // The home below shows the message too.
  const unsaved = page.getByText('Your avatar could not be saved.');
  await expect(unsaved.last()).toBeVisible();
  await app.isAccessible();
  await app.tap('Try again');
  await expect(unsaved).toHaveCount(0);
  const looks = (await sentTo(app, AVATAR)).flatMap(({ avatarConfig }) => avatarConfig ?? []);
  const changed = { spectacles: 'spectacles_red', hair: 'hair_medium_5_afro_black', skinColor: 'skincolor_dark_brown' };
  expect(looks).toMatchObject([changed, changed]);
});

test('edits the avatar on display while its back end is down; a look is saved after a new sign-in', async ({
  app,
  page,
}) => {
  await app.notify('Something new', '/ClinicalResultsBreakdown');
  await app.open();
  await app.signIn(naledi);
  const card = page.getByRole('button', { name: /A short walk/ });
  await expect(card).toBeVisible();
  await app.shape('replies', { path: AVATAR, status: 503 });
  // After any change the app forgets its answers.
  await app.tap('Something new', 'Add result');
  await page.getByLabel('Weight').fill('82');
  await page.getByLabel('Height').fill('180');
  await app.tap('Add', 'Done', 'Back');
  await app.press(card);
  await app.tap('Edit your avatar', 'Next', 'Next', 'Next');
  await page.getByRole('radio', { name: 'Red' }).click();
  await app.tap('Next', 'Next', 'Next', 'Next', 'Next');
  await app.shape('replies', []);
  await app.shape('replies', { path: AVATAR, status: 401, times: 1 });
  await app.tap('Save Avatar', 'Sign in');
  await app.tellWho(naledi);
  await expect(page.getByRole('heading', { name: 'Your avatar' })).toBeVisible();
  await expect(page.getByText('Your avatar could not be saved.')).toHaveCount(0);
  const looks = (await sentTo(app, AVATAR)).flatMap(({ avatarConfig }) => avatarConfig ?? []);
  const changed = { spectacles: 'spectacles_red', hair: 'hair_medium_5_afro_black' };
  expect(looks).toMatchObject([changed, changed]);
});

test('shows the nudges one by one, reports each view, and opens their pages', async ({ app, page }) => {
  await app.shape('replies', { path: AVATAR, drop: true });
  await app.open();
  await app.signIn(naledi);
  await expect(page.getByText('Error loading avatar')).toBeVisible();
  await app.shape('replies', []);
  await answer(app, /Try again/);
  await answer(app, /A short walk/);
  await app.tap('Next');
  await expect(page.getByText(/blood pressure has not been checked/)).toBeVisible();
  await app.tap('Previous', 'See my score');
  await expect(page.getByRole('heading', { name: 'Make your score more exact' })).toBeVisible();
  const reports = await sentTo(app, '/avatar/api/v1/avatar/report');
  expect(reports.map(({ userAction, nudge }) => [userAction, nudge.state])).toEqual([
    ['nudge-viewed', 'happy'],
    ['nudge-viewed', 'happy'],
    ['nudge-viewed', 'sad'],
    ['nudge-viewed', 'happy'],
    ['nudge-tapped', 'happy'],
  ]);
});
