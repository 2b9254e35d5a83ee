import { questionnaires } from '../local-backend/questionnaireTexts.ts';
import { type App, expect, naledi, test } from './world';

async function answer(app: App, ...answers: string[]): Promise<void> {
  await app.tap(...answers, 'Next');
}

async function choose(app: App, question: string, option: string): Promise<void> {
  await app.page.getByRole('button', { name: question }).last().click();
  await app.tap(option);
}

/** The last submitted answers. */
async function sentAnswers(app: App, id: string) {
  const sent = (await app.requests(`/product/answers/${id}`)).at(-1);
  return JSON.parse(sent?.body ?? '');
}

test('answers decide the next question, and a refused submission can be retried', async ({ app, page }) => {
  await app.shape('replies', { path: '/product/answers/2022phq9bot', status: 503, times: 1 });
  const definition = '**/v2/questionnaires/**';
  await page.route(definition, (request) => request.abort());
  await app.openFromNotification('/questionnaire-page-v2');
  await expect(page.getByText('No connection').last()).toBeVisible();
  await page.unroute(definition);
  await app.tap('Try again');
  await expect(app.button('Next')).toBeDisabled();
  await app.isAccessible();

  // Answers of a path that the member goes back from are dropped.
  await answer(app, 'Low');
  await answer(app, 'No');
  await page.goBack();
  await page.goBack();
  await expect(app.button('Low')).toHaveAttribute('aria-pressed', 'true');
  await answer(app, 'Up and down');
  await expect(page.getByRole('heading', { name: 'What weighs on you' })).toBeFocused();
  await answer(app, 'Bad nights');
  await choose(app, 'What keeps you awake?', 'I wake up often');
  // Going back and forward keeps the later answers.
  await page.goBack();
  await answer(app);
  await answer(app);
  await page.getByLabel('What would help you most right now?').fill('Somebody to talk to');
  await page.keyboard.press('Enter');

  await expect(page.getByText('An error occured while processing your questionnaire')).toBeVisible();
  await app.isAccessible();
  await app.tap('Got it');
  await expect(page.getByLabel('What would help you most right now?')).toHaveValue('Somebody to talk to');
  await app.tap('Send');
  await expect(page.getByRole('heading', { name: 'Thank you, Naledi' })).toBeVisible();

  const sent = await sentAnswers(app, '2022phq9bot');
  expect(sent).toMatchObject({
    mood: 'Up and down',
    worries: ['Bad nights'],
    sleepTrouble: 'I wake up often',
    remarks: 'Somebody to talk to',
    memberNumber: '004127758',
    dependantCode: '00',
  });
  expect(sent).not.toHaveProperty('difficultThoughts');
  await app.tap('Got it');
  await expect(page.getByRole('heading', { name: 'What would you like to do?' })).toBeVisible();
});

test('forty questions of all types end with a report', async ({ app, page }) => {
  await app.openService('Questionnaires');
  await app.choose('Your lifestyle');
  for (const { title, widget, button: next = 'Next' } of questionnaires.lifestylequestionbot?.steps ?? []) {
    await expect(page.getByRole('heading', { name: title, exact: true })).toBeVisible();
    const { type, label: question = '', options: [first = ''] = [], required, inputType } = widget;
    if (type === 'multiple-choice-widget') await app.tap(first);
    if (type === 'form-dropdown-widget') await choose(app, question, first);
    if (type === 'form-datepicker-widget') await choose(app, question, 'OK');
    if (type === 'form-textbox-widget' && inputType === 'number' && required) {
      await page.getByLabel(question).pressSequentially('72');
    }
    if (type === 'form-filepicker-widget') {
      await app.attach(new RegExp(question), 'blood.pdf');
      await expect(page.getByText('blood.pdf')).toBeVisible();
    }
    // A double tap doesn't skip a question.
    await app.button(next).dblclick();
  }

  const report = page.frameLocator('iframe');
  await expect(report.getByRole('heading', { name: 'Where a small change helps' })).toBeVisible();
  expect(await sentAnswers(app, 'lifestylequestionbot')).toMatchObject({
    lastCheckUp: expect.stringMatching(/^\d{4}-\d\d-\d\d \d\d:\d\d:\d\d\.\d{3}$/),
    height: '72',
    activities: ['Walking'],
    goal: 'Walk for half an hour on three days',
    testResults: { path: null, name: 'blood.pdf', base64: btoa('%PDF blood.pdf') },
  });
  await report.getByRole('button', { name: 'Done' }).click();
  await expect(page.getByRole('heading', { name: 'Questionnaires' })).toBeVisible();
});

test('a questionnaire ends with a PDF, and stays open if she has changed it while it was sent', async ({
  app,
  page,
}) => {
  await app.openFromNotification('/questionnaire-page-v2?questionnaireId=sleepcheck');
  await choose(app, 'When do you go to bed?', 'After 23:00');
  await answer(app);
  await answer(app, 'Longer');
  await answer(app, 'Hardly ever');
  await answer(app, 'Coffee', 'Phone or TV');
  await app.shape('replies', { path: '/product/answers/sleepcheck', hold: true, times: 1 });
  await app.tap('Get my report');
  await app.hasAsked('/product/answers/sleepcheck');
  await page.goBack();
  await page.goBack();
  await app.tap('Coffee');
  await app.release();
  const unsent = page.getByText('What you have changed since then was not sent.');
  await expect(unsent).toBeVisible();
  await expect(page.getByRole('button', { name: 'Share' })).toBeVisible();
  expect((await sentAnswers(app, 'sleepcheck')).habits).toEqual(['Coffee', 'Phone or TV']);
  await page.goBack();
  await expect(app.button('Phone or TV')).toHaveAttribute('aria-pressed', 'true');
  await expect(app.button('Coffee')).toHaveAttribute('aria-pressed', 'false');
});

test('the answers to a chat bot become a PDF, after a retry and an expired session', async ({ app, page }) => {
  const path = '/questions/questionnaires/sleep/response/*';
  await app.shape('replies', [
    { path, status: 503, times: 1 },
    { path, status: 401, times: 1 },
  ]);
  await app.openService('Questionnaires');
  await app.choose('Your sleep');
  const bot = page.frameLocator('iframe');
  await expect(bot.getByText('Hello Naledi')).toBeVisible();
  await app.isAccessible();
  for (const text of ['Later', 'Longer', 'Often', 'Send']) await bot.getByRole('button', { name: text }).click();
  await expect(page.getByRole('heading', { name: 'Questionnaire not saved' })).toBeVisible();
  await app.isAccessible();
  await app.tap('Try again');
  await expect(page.getByRole('heading', { name: 'Please sign in again' })).toBeVisible();
  await app.tap('Sign in');
  await app.tellWho(naledi);
  await expect(page.getByRole('heading', { name: 'Your sleep' })).toBeVisible();
  await expect(page.getByRole('button', { name: 'Share' })).toBeVisible();
});

test('a task on the home shows as done after answering its questions', async ({ app, page }) => {
  await app.open();
  await app.signIn(naledi);
  const task = page.getByRole('button', { name: /^Tell us how you feel/ });
  await app.press(task);
  await answer(app, 'Good');
  await app.tap('Moving', 'Send', 'Got it');
  await task.scrollIntoViewIfNeeded();
  await expect(task).toContainText('Done');

  // Questions that she has answered from another page are no longer asked.
  const other = page.getByRole('button', { name: /^Tell us how you live/ });
  await expect(other).toBeVisible();
  await app.shape('replies', { path: '/product/askuser/status/lifestylequestionbot*', body: { status: 'done' } });
  await app.move('hidden');
  await app.move('visible');
  await expect(other).toBeHidden();
});
