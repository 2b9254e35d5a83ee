import type { GraphRange } from '../../../clients/health-record/GraphRange';
import { ChoiceMenu } from '../ChoiceMenu';
import { ranges } from './ranges';

interface Props {
  range: GraphRange;
  onChoose: (range: GraphRange) => void;
  onOpen?: () => void;
}

const options = Object.entries(ranges).map(([range, { title }]) => [range as GraphRange, title] as const);

export const RangeMenu = ({ range, ...menu }: Props) => (
  <ChoiceMenu title="Period" options={options} value={range} {...menu} />
);
