import { getColor } from '../../core/style';

interface Colours {
  background: string;
  /** For the nudge cards and the wizard's bar. */
  card: string;
  /** The border of the chosen option. */
  mark: string;
}

/** These two schemes have fixed colours, whatever their edition's settings say. */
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
