import { render } from '@testing-library/react-native';
import edition from '../../../config/appconfig.json';
import { Config } from '../../core/config/Config';
import { User } from '../../core/models/User';
import { environment } from '../../core/platform/environment';
import { WebFrame } from '../../core/platform/webview';
import { Variables } from '../../core/Variables';
import { WebViewPage } from './WebViewPage';

jest.mock('../../core/platform/webview', () => ({ WebFrame: jest.fn(() => null) }));

test.each([
  [
    'https://bots.example/sleep?a=1',
    'https://bots.example/sleep?a=1&firstName=Zo%C3%AB&lastName&keloId=7&emailAddress',
  ],
  ['https://news.example/sleep', 'https://news.example/sleep'],
])('%s opens as %s: only the bots learn who writes to them', async (url, opened) => {
  Object.assign(environment, { baseUrl: 'https://api.example', botUrl: 'https://bots.example/' });
  Variables.config = Config.fromMap(edition);
  Variables.primaryUser = new User({ id: 7, firstName: 'Zoë' });
  await render(<WebViewPage title="Sleep well" url={url} />);
  expect(jest.mocked(WebFrame).mock.lastCall?.[0].source).toMatchObject({ address: opened });
});
