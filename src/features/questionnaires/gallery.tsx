import { AskUserData, AskUserItem } from '../../clients/product/askUser/AskUserData';
import type { Example } from '../../kit/gallery/Example';
import { AskUserCard } from './AskUserCard';
import { LongTextWidget } from './LongTextWidget';

const items = [
  new AskUserItem({ title: 'Your lifestyle', required: true, status: 'done' }),
  new AskUserItem({ title: 'Your blood pressure, measured at home or at a pharmacy', required: true }),
  new AskUserItem({ title: 'Your sleep', required: false }),
];

export const examples = (): Example[] => [
  {
    name: 'AskUserWidget',
    example: (
      <AskUserCard
        data={
          new AskUserData({
            title: 'Help us know you',
            description: 'Two short tasks make your score more exact',
            items,
          })
        }
      />
    ),
  },
  {
    name: 'LongTextWidget',
    example: <LongTextWidget text={'Rest for a week.\n\nIf it gets worse, phone 112.'} />,
  },
];
