import { shirts, trousers } from './figure/clothes';
import { beards } from './figure/face';
import { hairs } from './figure/hair';
import { rims } from './figure/look';
import { pagesFor } from './options';

const drawings = { hair: hairs, facialHair: beards, shirt: shirts, pants: trousers, spectacles: rims };

test.each(['female', 'male'])('every choice of a %s figure has a drawing', (gender) => {
  const missing = pagesFor({ gender }).flatMap(({ configKey, options }) => {
    const names = Object.keys(drawings[configKey as keyof typeof drawings] ?? { '': null });
    return options.map(({ value }) => value).filter((value) => !names.some((name) => value.includes(name)));
  });
  expect(missing).toEqual([]);
});
