import { render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import appConfig from '../../../config/appconfig.json';
import { SubmitAnswersResponse } from '../../clients/questionnaires/SubmitAnswersResponse';
import { Config } from '../../core/config/Config';
import { launchOutsideApp } from '../../core/launchOutsideApp';
import { Nav } from '../../core/Nav';
import { stringToBase64 } from '../../core/utils';
import { Variables } from '../../core/Variables';
import { PDFPage } from '../../kit/documents/PDFPage';
import { WebViewPage } from '../../kit/web/WebViewPage';
import { HtmlReport } from './HtmlReport';
import { QuestionnaireResultsPage } from './QuestionnaireResultsPage';

jest.mock('../../core/launchOutsideApp');
jest.mock('../../kit/documents/PDFPage', () => ({ PDFPage: jest.fn(() => null) }));
jest.mock('../../kit/web/WebViewPage', () => ({ WebViewPage: jest.fn(() => null) }));

beforeAll(() => {
  Variables.config = Config.fromMap(appConfig);
});
beforeEach(() => jest.clearAllMocks());

const show = (reply: object | null) => {
  const read = reply && SubmitAnswersResponse.fromMap({ assessmentId: 'AS2', results: [], ...reply });
  return render(<QuestionnaireResultsPage title="Sleep" reply={read} onRetry={() => {}} />);
};
const result = (dataType: string, data: string) => ({
  success: true,
  results: [{ resultName: 'Your sleep', dataType, data }],
});

test('a document comes in base64 twice', async () => {
  await show(result('PDF', btoa(btoa('%PDF'))));
  const bytes = new TextEncoder().encode('%PDF');
  const { title, fileDetails } = jest.mocked(PDFPage).mock.lastCall?.[0] ?? {};
  expect([title, fileDetails]).toEqual(['Your sleep', { name: 'AS2.pdf', extension: 'pdf', bytes }]);
});

test('a document that cannot be shown does not read as failed answers', async () => {
  await show(result('PDF', btoa(btoa('no document'))));
  await render(jest.mocked(PDFPage).mock.lastCall?.[0].fallback as ReactElement);
  expect(screen.getByRole('heading', { name: 'Questionnaire saved!' })).toBeOnTheScreen();
});

test('a web page keeps its accents', async () => {
  await show(result('HTML', stringToBase64('<p>Zoë – well</p>')));
  expect(jest.mocked(WebViewPage).mock.lastCall?.[0]).toMatchObject({ title: 'Your sleep', html: '<p>Zoë – well</p>' });
});

test.each([
  ['no reply', null, 'Questionnaire not saved'],
  ['a refusal', { success: false }, 'Questionnaire not saved'],
  ['no report', { success: true }, 'Questionnaire saved!'],
  ['an unknown kind of report', result('pdf', btoa(btoa('%PDF'))), 'Questionnaire saved!'],
  ['a broken document', result('PDF', '!'), 'Questionnaire saved!'],
])('%s is put into words', async (_, reply, heading) => {
  await show(reply);
  expect(screen.getByRole('heading', { name: heading })).toBeOnTheScreen();
});

const report = async () => {
  const clock = jest.spyOn(performance, 'now').mockReturnValue(0);
  await render(<HtmlReport title="Your sleep" html="<p>" />);
  return (message: string, moment: number) => {
    clock.mockReturnValue(moment);
    jest.mocked(WebViewPage).mock.lastCall?.[0].onMessage?.(message);
  };
};

test.each([
  ['toUrl:https://kelo.example/sleep', ['closed', 'https://kelo.example/sleep']],
  ['toUrl:/close', ['closed']],
  ['toUrl:/bookings?from=http', ['/bookings?from=http']],
  ['toUrl:javascript:alert("http://")', ['javascript:alert("http://")']],
  // The wallet takes whoever opens it for a member who consents.
  ['toUrl:/pursely-page?from=report', []],
  ['Hello toUrl:/close', []],
])('a button of a report that says %s', async (message, expected) => {
  const done: string[] = [];
  jest.spyOn(Nav, 'close').mockImplementation(() => void done.push('closed'));
  jest.spyOn(Nav, 'push').mockImplementation(async (path) => void done.push(path) as never);
  jest.mocked(launchOutsideApp).mockImplementation(async (_, link) => void done.push(link));
  jest.spyOn(Nav, 'isOnTop').mockReturnValue(true);
  const say = await report();
  say(message, 1500);
  expect(done).toEqual(expected);
});

test('a report that acts by itself leads nobody on and on', async () => {
  const onTop = jest.spyOn(Nav, 'isOnTop').mockReturnValue(true);
  const page = Promise.withResolvers<null>();
  const opened = jest.spyOn(Nav, 'push').mockReset().mockReturnValue(page.promise);
  const say = await report();
  // As soon as it is there, and many times in a row.
  for (const moment of [10, 900, 1800]) say('toUrl:/bookings', moment);
  expect(opened).not.toHaveBeenCalled();

  say('toUrl:/bookings', 3000);
  say('toUrl:/claims-page', 5000);
  page.resolve(null);
  await new Promise(setImmediate);
  // The member has just come back, and then gone on to another page.
  say('toUrl:/bookings', 5500);
  onTop.mockReturnValue(false);
  say('toUrl:/bookings', 9000);
  expect(opened.mock.calls).toEqual([['/bookings']]);
});
