import { render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import appConfig from '../../../config/editions/kelo/appconfig.json';
import { SubmitAnswersResponse } from '../../clients/questionnaires/SubmitAnswersResponse';
import { Config } from '../../core/config/Config';
import { launchOutsideApp } from '../../core/launchOutsideApp';
import { Nav } from '../../core/Nav';
import { notifyMemberChange } from '../../core/session';
import { stringToBase64 } from '../../core/utils';
import { Variables } from '../../core/Variables';
import { RequestKind } from '../../forms/flow/RequestKind';
import { submit } from '../../forms/flow/submit';
import { PDFPage } from '../../kit/documents/PDFPage';
import { noteTouch } from '../../kit/TapGuard';
import { WebViewPage } from '../../kit/web/WebViewPage';
import { HtmlReport } from './HtmlReport';
import { QuestionnaireResultsPage } from './QuestionnaireResultsPage';

jest.mock('../../forms/flow/hasRead', () => ({ hasRead: async () => true }));
jest.mock('../../core/launchOutsideApp');
jest.mock('../../kit/documents/PDFPage', () => ({ PDFPage: jest.fn(() => null) }));
jest.mock('../../kit/web/WebViewPage', () => ({ WebViewPage: jest.fn(() => null) }));

beforeAll(() => {
  Variables.config = Config.fromMap(appConfig);
});
beforeEach(() => {
  jest.clearAllMocks();
  notifyMemberChange();
});

let count = 0;
const show = async (reply: object) => {
  jest.spyOn(Nav, 'isOnTop').mockReturnValue(true);
  const data = SubmitAnswersResponse.fromMap({ assessmentId: 'AS2', results: [], ...reply }).toJson();
  const saved = new RequestKind('questionnaire', async () => ({ status: 'accepted', message: null, data }));
  count += 1;
  const request = submit(saved, { count });
  await request.answer;
  await render(<QuestionnaireResultsPage title="Sleep" request={request} />);
};
const result = (dataType: string, data: string) => ({
  success: true,
  results: [{ resultName: 'Your sleep', dataType, data }],
});

test('decodes a PDF that is encoded in base64 twice', async () => {
  await show(result('PDF', btoa(btoa('%PDF'))));
  const bytes = new TextEncoder().encode('%PDF');
  const { title, fileDetails } = jest.mocked(PDFPage).mock.lastCall?.[0] ?? {};
  expect([title, fileDetails]).toEqual(['Your sleep', { name: 'AS2.pdf', extension: 'pdf', bytes }]);
});

test('reports the answers as saved even if the PDF cannot be shown', async () => {
  await show(result('PDF', btoa(btoa('no document'))));
  await render(jest.mocked(PDFPage).mock.lastCall?.[0].fallback as ReactElement);
  expect(screen.getByRole('heading', { name: 'Questionnaire saved!' })).toBeOnTheScreen();
});

test('an HTML report keeps its accents', async () => {
  await show(result('HTML', stringToBase64('<p>Zoë – well</p>')));
  expect(jest.mocked(WebViewPage).mock.lastCall?.[0]).toMatchObject({ title: 'Your sleep', html: '<p>Zoë – well</p>' });
});

test.each([
  ['no report', { success: true }],
  ['an unknown kind of report', result('pdf', btoa(btoa('%PDF')))],
  ['a broken document', result('PDF', '!')],
])('reports the answers as saved with %s', async (_, reply) => {
  await show(reply);
  expect(screen.getByRole('heading', { name: 'Questionnaire saved!' })).toBeOnTheScreen();
});

const report = async () => {
  const clock = jest.spyOn(performance, 'now').mockReturnValue(0);
  await render(<HtmlReport title="Your sleep" html="<p>" />);
  const say = async (message: string, moment: number) => {
    clock.mockReturnValue(moment);
    jest.mocked(WebViewPage).mock.lastCall?.[0].onMessage?.(message);
    await new Promise(setImmediate);
  };
  const tap = (message: string, moment: number) => {
    clock.mockReturnValue(moment);
    noteTouch();
    return say(message, moment + 100);
  };
  return { say, tap };
};

test.each([
  ['toUrl:https://kelo.example/sleep', ['closed', 'https://kelo.example/sleep']],
  ['toUrl:/close', ['closed']],
  ['toUrl:/bookings?from=http', ['/bookings?from=http']],
  ['toUrl:javascript:alert("http://")', ['javascript:alert("http://")']],
  ['Hello toUrl:/close', []],
])('the message %s of a report', async (message, expected) => {
  const done: string[] = [];
  jest.spyOn(Nav, 'close').mockImplementation(() => void done.push('closed'));
  jest.spyOn(Nav, 'push').mockImplementation(async (path) => void done.push(path) as never);
  jest.mocked(launchOutsideApp).mockImplementation(async (_, link) => void done.push(link));
  jest.spyOn(Nav, 'isOnTop').mockReturnValue(true);
  const { tap } = await report();
  await tap(message, 1500);
  expect(done).toEqual(expected);
});

test('a report opens pages only after a tap, never by a script alone', async () => {
  const onTop = jest.spyOn(Nav, 'isOnTop').mockReturnValue(true);
  const page = Promise.withResolvers<null>();
  const opened = jest.spyOn(Nav, 'push').mockReset().mockReturnValue(page.promise);
  const { say, tap } = await report();
  // The tap that opened the report doesn't count.
  await tap('toUrl:/bookings', 10);
  for (let moment = 1200; moment < 9000; moment += 1100) await say('toUrl:/bookings', moment);
  expect(opened).not.toHaveBeenCalled();

  await tap('toUrl:/bookings', 10_000);
  await tap('toUrl:/claims-page', 12_000);
  page.resolve(null);
  await new Promise(setImmediate);
  // Taps right after coming back, or while another page is open, don't count either.
  await tap('toUrl:/bookings', 12_500);
  onTop.mockReturnValue(false);
  await tap('toUrl:/bookings', 16_000);
  expect(opened.mock.calls.map(([path]) => path)).toEqual(['/bookings']);
});
