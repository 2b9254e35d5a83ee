import MapPin from 'lucide-react-native/icons/map-pin';
import Phone from 'lucide-react-native/icons/phone';
import { launchOutsideApp } from '../../core/launchOutsideApp';
import { getString } from '../../core/Variables';
import { ButtonRow } from '../../kit/buttons/ButtonRow';
import { PrimaryOutlineButton } from '../../kit/buttons/PrimaryOutlineButton';

/** How a practice is reached, as far as that is known. */
export interface Contact {
  phoneNumber: string | null;
  latitude: string | null;
  longitude: string | null;
}

const MAP = 'https://www.google.com/maps?q=';

/** A number with its country's code is dialled in one piece, without the 0 that only stands for calls at home. */
const dialled = (number: string): string =>
  number.trim().startsWith('+') ? `+${number.replace(/\(0\)|\D/g, '')}` : number;

/** The ways to a practice. The label says from where it was called. */
export const waysTo = ({ phoneNumber, latitude, longitude }: Contact, label: string) => ({
  call: phoneNumber ? () => void launchOutsideApp(label, `tel:${dialled(phoneNumber)}`) : undefined,
  navigate:
    latitude && longitude
      ? () => void launchOutsideApp(label, MAP + encodeURI(`loc:${latitude},${longitude}`))
      : undefined,
});

interface Props {
  contact: Contact;
  label: string;
  /** What the way to the map is called. */
  navigate?: string;
}

export function ContactButtons({ contact, label, navigate = getString().navigate }: Props) {
  const ways = waysTo(contact, label);
  return (
    <ButtonRow>
      {ways.call && <PrimaryOutlineButton icon={Phone} label={getString().call} onPress={ways.call} />}
      {ways.navigate && <PrimaryOutlineButton icon={MapPin} label={navigate} onPress={ways.navigate} />}
    </ButtonRow>
  );
}
