import edition from '../../../config/appconfig.json';
import { Config } from '../../core/config/Config';
import type { FileDetails } from '../../core/models/FileDetails';
import { Nav } from '../../core/Nav';
import { Variables } from '../../core/Variables';
import { MedicalAidBloc } from '../member';
import { showDocument } from './showDocument';

test('a document that was given up for another one never opens in its place', async () => {
  Variables.config = Config.fromMap(edition);
  const push = jest.spyOn(Nav, 'push').mockResolvedValue(null);
  const { loadingText } = MedicalAidBloc.instance;
  const begin = (title: string) => {
    let arrive = (_: FileDetails) => {};
    const fetch = () => new Promise<FileDetails>((resolve) => (arrive = resolve));
    const shown = showDocument({ title, fetch, waiting: title, advice: '' });
    return () => {
      arrive({ name: title, extension: 'pdf', bytes: new Uint8Array() });
      return shown;
    };
  };
  const finishMarch = begin('March');
  loadingText.setValue(null);
  const finishApril = begin('April');
  await finishMarch();
  expect(loadingText.latest).toBe('April');
  await finishApril();
  expect(loadingText.latest).toBeNull();
  expect(push.mock.calls.map(([name]) => name)).toEqual(['/April']);
});
