import { Observer } from './Observer';

test('a listener gets the latest value first, then every later one, after the setter has returned', async () => {
  const observer = new Observer('seed');
  const heard: string[] = [];
  observer.setValue('missed');
  observer.setValue('first');
  const stop = observer.listen((value) => heard.push(value));
  observer.setValue('second');
  expect(heard).toEqual([]);

  await Promise.resolve();
  expect(heard).toEqual(['first', 'second']);

  stop();
  observer.setValue('third');
  await Promise.resolve();
  expect(heard).toEqual(['first', 'second']);
});
