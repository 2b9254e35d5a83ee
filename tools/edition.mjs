import kelo from '../config/editions/kelo/appconfig.json' with { type: 'json' };
import { check, conclude, unit } from './checks.mjs';
import { installPackages } from './install.mjs';
import { edition } from './run.mjs';

// Checks an edition's configuration, and prints hints about settings that may not be intended.
await installPackages();
const args = [...unit.args, 'src/app/edition', 'src/kit/theme/contrast'];
const result = await check({ ...unit, name: `edition ${edition.name}`, args });
if (result.failed === 0) tellMore(edition.record);
conclude([result]);

function tellMore({ scheme_locked, modules, navigation, style }) {
  if (!scheme_locked) console.log('"scheme_locked" is off: the profile page has no rows, so members can\'t sign out');
  if (!modules?.['medical-aid']) console.log('"medical-aid" is off: the support page offers neither chat nor e-mail');
  const tabs = navigation?.bottom ?? [];
  const first = tabs[2] ?? tabs[0];
  if (first) console.log(`The tab that opens first: ${first.label}`);
  const { App, ...others } = style.colors;
  const where = (fits) =>
    Object.entries(others)
      .flatMap(([name, colours]) => Object.keys(colours ?? {}).map((slot) => ({ name, slot, colour: colours[slot] })))
      .filter(fits)
      .map(({ name, slot }) => `${name}.${slot}`)
      .join(', ');
  const repeated = where(({ slot, colour }) => Number(colour) === Number(App[slot]));
  if (repeated) console.log(`These colours only repeat that of "App". Strike them: ${repeated}`);
  const copied =
    edition.name !== 'kelo' && where(({ name, slot, colour }) => colour === kelo.style.colors[name]?.[slot]);
  if (copied) console.log(`These colours are still those of "kelo": ${copied}`);
}
