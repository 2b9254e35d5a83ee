import { Nav } from '../../core/Nav';
import { PrimaryOutlineButton } from '../../kit/buttons/PrimaryOutlineButton';
import type { Example } from '../../kit/gallery/Example';
import type { HealthScore } from '../../kit/health/HealthScore';
import { HealthscoreHistoryWidget } from './HealthscoreHistoryWidget';

const detail: HealthScore = {
  healthScore: 72,
  benchmark: 'Higher than 6 in 10 members of your age',
  healthScoreHistory: [72, 65, 58, 41, 29, 0, 100].map((healthScore, index) => ({
    dateCalculated: `2026-0${7 - index}-14T08:00:00`,
    healthScore,
  })),
};

export const examples = (): Example[] => [
  { name: 'HealthscoreHistoryWidget', example: <HealthscoreHistoryWidget healthScoreDetail={detail} /> },
  {
    name: '… without scores',
    example: <HealthscoreHistoryWidget healthScoreDetail={{ ...detail, healthScoreHistory: null }} />,
  },
  { name: '… as a page', example: <PageExample detail={detail} /> },
  { name: '… as a page without an answer', example: <PageExample detail={null} /> },
];

function PageExample({ detail }: { detail: HealthScore | null }) {
  const page = <HealthscoreHistoryWidget asPage healthScoreDetail={detail} />;
  return <PrimaryOutlineButton label="Open" onPress={() => void Nav.push('/gallery-example', page)} />;
}
