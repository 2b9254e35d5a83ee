import { act, fireEvent, render, screen } from '@testing-library/react-native';
import appConfig from '../../../config/editions/kelo/appconfig.json';
import { Config } from '../../core/config/Config';
import { Nav } from '../../core/Nav';
import { environment } from '../../core/platform/environment';
import { Variables } from '../../core/Variables';
import { WebViewWidget } from '../../kit/web/WebViewWidget';
import { CompleteTermsPage } from './CompleteTermsPage';
import { LegalPage } from './LegalPage';

jest.mock('../../kit/web/WebViewWidget', () => ({ WebViewWidget: jest.fn(() => null) }));
const close = jest.spyOn(Nav, 'close').mockImplementation();

const shownAddress = () => jest.mocked(WebViewWidget).mock.lastCall?.[0].url;
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

beforeAll(() => {
  environment.baseUrl = 'https://api.kelo.example';
  Variables.config = Config.fromMap(appConfig);
});
beforeEach(() => close.mockClear());

test.each([
  ['the summary', LegalPage, appConfig.content.termsAndConditionsSummary],
  ['the complete terms', CompleteTermsPage, appConfig.content.termsAndConditionsComplete],
])('%s can be read and closed', async (_name, Page, address) => {
  await render(<Page />);
  expect(shownAddress()).toBe(address);
  await press('Done');
  expect(close).toHaveBeenCalled();
});

test('terms can only be accepted once they have loaded', async () => {
  const accept = jest.fn();
  await render(<LegalPage termsUrl="https://kelo.example/claim" onAccept={accept} />);
  expect(shownAddress()).toBe('https://kelo.example/claim');
  await press('Continue');
  expect(accept).not.toHaveBeenCalled();

  await act(() => jest.mocked(WebViewWidget).mock.lastCall?.[0].onLoaded?.());
  await press('Continue');
  expect(accept).toHaveBeenCalled();
  expect(close).not.toHaveBeenCalled();
});

test.each([
  ['fail to load', () => jest.mocked(WebViewWidget).mock.lastCall?.[0].onFailed?.()],
  ['time out', () => jest.advanceTimersByTime(15_000)],
])('terms that %s can be postponed, but not accepted unseen', async (_, fail) => {
  jest.useFakeTimers();
  const [accept, postpone] = [jest.fn(), jest.fn()];
  await render(<LegalPage termsUrl="https://kelo.example/claim" onAccept={accept} onLater={postpone} />);
  await act(fail);
  expect(screen.getByText(/We can't show you the terms now/)).toBeVisible();
  await press('Continue');
  expect(postpone).toHaveBeenCalledTimes(1);
  await act(() => jest.mocked(WebViewWidget).mock.lastCall?.[0].onLoaded?.());
  await press('Continue');
  expect(accept).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});

test('an edition without terms lets the member go on', async () => {
  const accept = jest.fn();
  await render(<LegalPage termsUrl="" onAccept={accept} />);
  await press('Continue');
  expect(accept).toHaveBeenCalled();
});
