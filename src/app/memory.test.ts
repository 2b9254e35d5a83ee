import { readdirSync, readFileSync } from 'node:fs';
import { basename } from 'node:path';
import { Observer } from '../core/Observer';
import { notifyMemberChange } from '../core/session';

/** The observers among a module's exports, and among the parts of each. */
const observersIn = (exported: object, isPart = false): [string, Observer<unknown>][] =>
  Object.entries(exported).flatMap(([name, value]) => {
    if (value instanceof Observer) return [[name, value]];
    return isPart || Object(value) !== value ? [] : observersIn(value, true);
  });

test('no observer of a feature keeps its value for the next member', () => {
  const modules = readdirSync('src/features', { recursive: true, encoding: 'utf8' })
    .filter((file) => /(?<!test)\.tsx?$/.test(file))
    .filter((file) => readFileSync(`src/features/${file}`, 'utf8').includes('new Observer'));
  const observers = modules.flatMap((file) =>
    observersIn(require(`../features/${file}`)).map(([name, observer]) => ({
      name: `${basename(file)} ${name}`,
      observer,
    })),
  );
  const ofNaledi = {};
  for (const { observer } of observers) observer.setValue(ofNaledi);
  notifyMemberChange();
  const kept = observers.filter(({ observer }) => observer.latest === ofNaledi).map(({ name }) => name);
  // These say nothing about her.
  expect(kept.sort()).toEqual(['MedicationManagerBloc.ts changes', 'startUp.ts startUp']);
});
