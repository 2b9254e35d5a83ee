import MapPin from 'lucide-react-native/icons/map-pin';
import Phone from 'lucide-react-native/icons/phone';
import { launchOutsideApp } from '../../core/launchOutsideApp';
import type { EventName } from '../../core/log/EventName';
import { LogUtils } from '../../core/log/LogUtils';
import { getString } from '../../core/Variables';
import { ButtonRow } from '../../kit/buttons/ButtonRow';
import { PrimaryOutlineButton } from '../../kit/buttons/PrimaryOutlineButton';
import { toE164 } from './toE164';

/** A practice's contact details; null when unknown. */
export interface Contact {
  phoneNumber: string | null;
  latitude: string | null;
  longitude: string | null;
}

interface Caller {
  /** The calling page, for the usage log. */
  label: EventName;
  /** Called with the number, if it is a complete one. */
  onCall?: (number: string) => void;
}

const MAP = 'https://www.google.com/maps?q=';

/** Dials in the international format, so that the call works from abroad too. */
function dial(number: string, { label, onCall }: Caller): void {
  const whole = toE164(number);
  if (whole) onCall?.(number);
  else void LogUtils.log('call_provider', 'Dialled as it is stored');
  void launchOutsideApp(label, `tel:${whole ?? number}`);
}

/** Handlers for "call" and "navigate"; undefined where the details are missing. */
export const waysTo = ({ phoneNumber, latitude, longitude }: Contact, caller: Caller) => ({
  call: phoneNumber ? () => dial(phoneNumber, caller) : undefined,
  navigate:
    latitude && longitude
      ? () => void launchOutsideApp(caller.label, MAP + encodeURI(`loc:${latitude},${longitude}`))
      : undefined,
});

interface Props extends Caller {
  contact: Contact;
  /** The practice's name, for screen readers. */
  name: string;
  /** Label of the map button. */
  navigate?: string;
}

export function ContactButtons({ contact, name, navigate = getString().navigate, ...caller }: Props) {
  const ways = waysTo(contact, caller);
  const button = (label: string) => ({ label, spoken: `${label}, ${name}` });
  return (
    <ButtonRow>
      {ways.call && <PrimaryOutlineButton icon={Phone} {...button(getString().call)} onPress={ways.call} />}
      {ways.navigate && <PrimaryOutlineButton icon={MapPin} {...button(navigate)} onPress={ways.navigate} />}
    </ButtonRow>
  );
}
