import { DateRange, dayOf } from '../../core/days';
import { notifyMemberChange } from '../../core/session';
import { HealthStoryBloc } from './HealthStoryBloc';
import { storySources } from './sources';

const story = (title: string, timestamp: number) => ({ title, timestamp, callback: () => {} });
const answers: ((titles: string[]) => void)[] = [];

beforeEach(() => {
  notifyMemberChange();
  storySources.clear();
  storySources.set(
    'claims',
    async () => () =>
      new Promise((answer) => answers.push((titles) => answer(titles.map((title, at) => story(title, at))))),
  );
  storySources.set('consultations', async () => () => Promise.reject(new Error('Down')));
});

test('shows the other sources when one fails, newest story first', async () => {
  const bloc = new HealthStoryBloc();
  const told = bloc.getStories();
  await new Promise(setImmediate);
  answers.pop()?.(['older', 'newer']);
  await told;
  const { stories, state, missing } = bloc.storiesObserver.latest;
  expect([stories.map(({ title }) => title), state, missing]).toEqual([['newer', 'older'], 'done', ['consultations']]);
});

test('shows the old stories until new ones come, also when a page opens again', async () => {
  let bloc = new HealthStoryBloc();
  const answer = async (work: Promise<void>, ...titles: string[]) => {
    await new Promise(setImmediate);
    answers.pop()?.(titles);
    await work;
  };
  const titles = () => bloc.storiesObserver.latest.stories.map(({ title }) => title);
  await answer(bloc.getStories(null, ['claims']), 'old');
  const renewal = bloc.renew();
  expect(titles()).toEqual(['old']);
  await answer(renewal, 'old', 'new');
  expect(titles()).toEqual(['new', 'old']);

  bloc = new HealthStoryBloc();
  const opening = bloc.getStories(null, ['claims']);
  expect(titles()).toEqual(['new', 'old']);
  await answer(opening, 'approved');
  expect(titles()).toEqual(['approved']);

  storySources.set('claims', async () => () => Promise.reject(new Error('Down')));
  await bloc.renew();
  expect([titles(), bloc.storiesObserver.latest.missing]).toEqual([['approved'], ['claims']]);
});

test('after a failure shows what loads later, even if another source still fails', async () => {
  const bloc = new HealthStoryBloc();
  const source = storySources.get('claims');
  storySources.set('claims', async () => () => Promise.reject(new Error('Down')));
  await bloc.getStories();
  if (source) storySources.set('claims', source);
  const renewal = bloc.renew();
  await new Promise(setImmediate);
  answers.pop()?.(['new']);
  await renewal;
  expect(bloc.storiesObserver.latest).toMatchObject({ stories: [{ title: 'new' }], missing: ['consultations'] });
});

test('drops late answers for an earlier period', async () => {
  const bloc = new HealthStoryBloc();
  const march = bloc.getStories(null, ['claims']);
  const april = bloc.getStories(DateRange.order(dayOf(2026, 4, 1), dayOf(2026, 4, 30)), ['claims']);
  await new Promise(setImmediate);
  const [first, second] = answers.splice(0);
  second?.(['April']);
  await april;
  first?.(['March']);
  await march;
  expect(bloc.storiesObserver.latest.stories.map(({ title }) => title)).toEqual(['April']);
});
