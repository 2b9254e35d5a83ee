import { getColor } from '../../core/style';

interface Colours {
  /** Behind the figure. */
  background: string;
  /** Of the cards, and of the bar under the wizard's choices. */
  card: string;
  /** Around the choice that was made. */
  mark: string;
}

/** These two schemes had their colours before the edition brought any. */
const fixed: Readonly<Record<string, Colours>> = {
  TSY: { background: '#F2F2F2', card: '#333436', mark: '#B8092E' },
  HLV: { background: '#FCFCFE', card: '#667783', mark: '#073F85' },
};

export const coloursOf = (schemeCode: string): Colours =>
  (Object.hasOwn(fixed, schemeCode) && fixed[schemeCode]) || {
    background: getColor('DorvAvatar', 'color5'),
    card: getColor('DorvAvatar', 'color7'),
    mark: getColor('DorvAvatar', 'color1'),
  };
