import type { Address } from '../../../clients/product/places/Address';
import { getString } from '../../../core/Variables';
import { ChoiceBand } from '../ChoiceBand';
import { choosePlace } from './searchPlace';

interface Props {
  label: string;
  /** Null while unknown. */
  place: Address | null;
  callback: (place: Address) => void;
}

/** Shows where a search looks. A tap chooses another place. */
export function LocationWidget({ label, place, callback }: Props) {
  const choose = async () => {
    const chosen = await choosePlace();
    if (chosen) callback(chosen);
  };
  return (
    <ChoiceBand
      styleKey="LocationWidget"
      label={place ? label : undefined}
      choice={place ? (place.name ?? 'your area') : getString().setNewArea}
      onPress={() => void choose()}
    />
  );
}
