import { fireEvent, render, screen } from '@testing-library/react-native';
import appConfig from '../../../config/editions/kelo/appconfig.json';
import { Config } from '../../core/config/Config';
import { Nav } from '../../core/Nav';
import { Variables } from '../../core/Variables';
import { Flow } from '../flow/Flow';
import { StepPage } from './StepPage';

type Step = 'reason' | 'travellers' | 'dates' | 'results';

const trip: Flow<{ reason: string }, Step> = new Flow<{ reason: string }, Step>('trip', {
  reason: { page: () => page('reason'), next: ({ reason }) => (reason === 'Leisure' ? 'travellers' : 'dates') },
  travellers: { page: () => page('travellers'), next: () => 'dates' },
  dates: { page: () => page('dates'), next: () => 'results' },
  results: { page: () => page('results'), next: () => null },
});
const page = (name: Step) => (
  <StepPage way={trip} name={name} heading={name}>
    {null}
  </StepPage>
);

test.each<[string, Step[]]>([
  ['Leisure', ['reason', 'travellers', 'dates']],
  ['Business', ['reason', 'dates']],
])('the pages of a trip for %s are numbered 1, 2, 3 as they open', async (reason, names) => {
  Variables.config = Config.fromMap(appConfig);
  const opened = jest.spyOn(Nav, 'push').mockResolvedValue(null);
  trip.addData('reason', reason);
  let shown = page('reason');
  for (const [index, name] of names.entries()) {
    const { unmount } = await render(shown);
    expect(screen.getByRole('heading', { name })).toBeOnTheScreen();
    expect(screen.getByRole('img', { name: `Step ${index + 1}` })).toBeOnTheScreen();
    expect(trip.placeOf(name).totalSteps).toBe(names.length);
    await fireEvent.press(screen.getByRole('button', { name: 'Next step' }));
    shown = opened.mock.lastCall?.[1] ?? shown;
    await unmount();
  }
  expect(opened).toHaveBeenLastCalledWith('/results', expect.anything());
});
