import { Nav } from '../../../core/Nav';
import { Ask } from '../../../forms/pickers/gallery';
import type { Example } from '../../../kit/gallery/Example';
import { NumberPicker } from './NumberPicker';
import { TimePicker } from './TimePicker';

const tablets = (count: number): string => (count === 1 ? '1 tablet a day' : `${count} tablets a day`);

export const examples = (): Example[] => [
  {
    name: 'NumberPicker, TimePicker',
    example: (
      <>
        <Ask
          label="Tablets"
          ask={() => Nav.push('/picker', <NumberPicker title="Tablets" labelBuilder={tablets} max={12} />)}
        />
        <Ask label="Time" ask={() => Nav.push('/picker', <TimePicker time="08:30" />)} />
      </>
    ),
  },
];
