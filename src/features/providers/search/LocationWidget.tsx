import type { Address } from '../../../clients/product/places/Address';
import { getString } from '../../../core/Variables';
import { ChoiceBand } from '../ChoiceBand';
import { choosePlace } from './searchPlace';

interface Props {
  /** What the place is for. */
  label: string;
  /** From where is searched, as far as that is known. */
  place: Address | null;
  callback: (place: Address) => void;
}

/** The band of a search: says where it looks, and lets the member choose another place. */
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
