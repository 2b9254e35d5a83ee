import { AskUserData, AskUserItem } from '../../clients/product/askUser/AskUserData';
import type { Example } from '../../kit/gallery/controls';
import { AskUserCard } from './AskUserCard';

const items = [
  new AskUserItem({ title: 'Your lifestyle', required: true, status: 'done' }),
  new AskUserItem({ title: 'Your blood pressure, measured at home or at a pharmacy', required: true }),
  new AskUserItem({ title: 'Your sleep', required: false }),
];

export const questionnaireExamples = (): Example[] => [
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
];
