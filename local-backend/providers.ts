import { operation } from './legacy.ts';
import { below, json, open, type Route } from './router.ts';

/** The kinds of provider that members look for. */
export const providers: Route[] = [
  ...below('/product', [open('GET', '/v1/:scheme/specialties/mapping', () => json({ specialities }))]),
  ...below('/legacy/kelo/v2', [operation('/specialties/v2', () => '[]')]),
];

const specialities = [
  specialityGroup('Doctors', [
    ['gp', 'General practitioner', '014,015'],
    ['paediatrician', 'Paediatrician', '032'],
    ['gynaecologist', 'Gynaecologist', '016'],
  ]),
  specialityGroup('Teeth and eyes', [
    ['dentist', 'Dentist', '054'],
    ['optometrist', 'Optometrist', '070'],
  ]),
  specialityGroup('Medicine and hospitals', [
    ['pharmacy', 'Pharmacy', '060'],
    ['hospital', 'Hospital', '057,058'],
  ]),
];

function specialityGroup(title: string, rows: [name: string, displayName: string, code: string][]) {
  const items = rows.map(([name, displayName, code]) => ({
    id: code.slice(0, 3),
    name,
    displayName,
    code,
    groupingName: title,
    isActive: '1',
    mapping: '',
  }));
  return { title, items };
}
