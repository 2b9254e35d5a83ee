import type { Example } from '../../kit/gallery/Example';
import { RadioButtons } from './RadioButtons';

export const examples = (): Example[] => [
  { name: 'RadioButtons', example: <RadioButtons label="Do you agree?" options={['Yes', 'No']} callback={() => {}} /> },
  {
    name: '… to look at, long',
    example: <RadioButtons label="Who helps you?" options={['Nobody', 'Somebody who drives me to the clinic']} />,
  },
];
