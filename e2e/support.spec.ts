import { type App, expect, naledi, test } from './world';

const GATEWAY = '/messaging/mag/service.asmx';

async function openSupport(app: App): Promise<void> {
  await app.open();
  await app.signIn(naledi);
  await app.openProfile();
  await app.page.getByRole('button', { name: /^Support/ }).click();
  await app.isAccessible();
  await app.tap('START CHAT');
}

async function say(app: App, text: string): Promise<void> {
  await app.page.getByRole('textbox', { name: /^Type a message/ }).fill(text);
  await app.tap('Send');
}

test('the chat is two taps away from the home, and a keyboard can scroll it on a small phone', async ({
  app,
  page,
}) => {
  await app.setLetters(32);
  await page.setViewportSize({ width: 320, height: 568 });
  await app.open();
  await app.signIn(naledi);
  await page.getByRole('tab', { name: 'Support' }).click();
  await app.tap('START CHAT');
  await expect(page.getByRole('textbox')).toBeVisible();
  await app.isAccessible();
  await say(app, 'May I have a statement?');
  await expect(page.getByText('Good day, here is your statement.')).toBeVisible();
  await app.isAccessible();
});

test('sends a file by chat, and retries an unsent message after a restart', async ({ app, page, context }) => {
  // Replies arrive after several seconds.
  await app.shape('config', { supportChat: { skipDepartmentsInChat: false } });
  await app.shape('replies', { path: `${GATEWAY}/Security`, status: 500, times: 1 });
  await openSupport(app);
  await expect(page.getByText("We couldn't load the departments. Please try again later.")).toBeVisible();
  await app.tap('Try again');
  await page.getByRole('radio', { name: 'Claims' }).click();
  await app.tap('Next');

  await app.attach('Attach a file', 'invoice.pdf');
  await app.tap('Send');
  await expect(page.getByText('Thank you, we have received invoice.pdf.')).toBeVisible();
  await app.isAccessible();

  await context.setOffline(true);
  await say(app, 'May I have a statement?');
  await expect(page.getByText(/^Not sent/)).toBeVisible();
  await context.setOffline(false);
  // Each start of the app signs out.
  await page.reload();
  await app.signIn(naledi);
  await app.openProfile();
  await page.getByRole('button', { name: /^Support/ }).click();
  await app.tap('START CHAT');
  await page.getByRole('radio', { name: 'Claims' }).click();
  await app.tap('Next');
  await page.getByText('Not sent. Try again').click();
  await expect(page.getByText('Good day, here is your statement.')).toBeVisible();
  await expect(page.getByText('May I have a statement?')).toHaveCount(1);

  const statement = page.getByRole('button', { name: /^statement.pdf DOWNLOAD/ });
  await statement.waitFor();
  await app.isAccessible();
  const download = page.waitForEvent('download');
  await statement.click();
  expect((await download).suggestedFilename()).toBe('statement.pdf');
});

test('offers an e-mail to people who cannot sign in', async ({ app, page }) => {
  await app.open();
  await app.tap('Support');
  await app.tap('START CHAT');
  await expect(page.getByText('Please sign in to chat')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Send an e-mail' })).toBeVisible();
  await app.isAccessible();
});

test('a bot hands over to an agent; a refused file can be retried; the chat reconnects', async ({ app, page }) => {
  await app.shape('config', { supportChat: { chatEngine: 'bot' } });
  await app.shape('replies', { path: '/chat/api/public/*', status: 413, times: 1 });
  let cut = () => {};
  let isUp = true;
  await page.routeWebSocket('**/ws', (socket) => {
    if (!isUp) return void socket.close();
    socket.connectToServer();
    cut = () => void socket.close();
  });
  await openSupport(app);
  await say(app, 'Hello, can you help me?');
  await expect(page.getByText('Thank you, we look into it.')).toBeVisible();
  await expect(page.getByText(/An agent is with you now/)).toBeVisible();

  await app.attach('Attach a file', 'scan.pdf');
  await app.tap('Send');
  await app.tap('OK');
  await expect(page.getByText('scan.pdf sent!')).toBeHidden();
  await app.tap('Send');
  await expect(page.getByText('scan.pdf sent!')).toBeVisible();
  await expect(page.getByText('Thank you, we look into it.')).toHaveCount(2);

  isUp = false;
  cut();
  await say(app, 'Are you still there?');
  await expect(page.getByText('Sending ...')).toBeVisible();
  isUp = true;
  await expect(page.getByText('Thank you, we look into it.')).toHaveCount(3);
  await expect(page.getByText('Sending ...')).toBeHidden();
});
