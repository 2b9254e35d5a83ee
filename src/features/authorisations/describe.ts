import type { AuthorisationV2 } from '../../clients/administrator/authorisations/AuthorisationV2';
import type { CoPayment } from '../../clients/administrator/authorisations/CoPayment';
import { formatDay } from '../../core/days';
import { money } from '../../core/money';
import { matchesSearch, toSentenceCase } from '../../core/utils';

const kinds: Readonly<Record<string, 'success' | 'error'>> = { approved: 'success', declined: 'error' };

/** Any other or missing status counts as waiting. */
export const authorisationStatusKind = ({ status }: Pick<AuthorisationV2, 'status'>) =>
  kinds[status?.toLowerCase() ?? ''] ?? 'waiting';

/** The authorisation number, or the request's reference until there is one. */
export const numberOf = ({ authorisationNumber, callerReferenceNumber }: AuthorisationV2): string | null =>
  authorisationNumber ?? callerReferenceNumber;

export const authorisedPeriod = ({ fromDate, toDate }: AuthorisationV2): string =>
  `${formatDay(fromDate)} to ${formatDay(toDate)}`;

/** "Co Payment" and "R 1 500 (20%)", without a part that is unknown. */
export function describeCoPayment({ type, amount, percentage }: CoPayment): { label: string; value: string } {
  const isKnown = (figure: unknown) => figure !== null && figure !== undefined && figure !== '';
  const parts = [money(amount), isKnown(percentage) && `(${percentage}%)`];
  return {
    label: toSentenceCase(type?.replaceAll('_', ' ') ?? null),
    value: parts.filter(Boolean).join(' ') || 'Not known yet',
  };
}

/** A single provider goes into `doctor`, also when it is a hospital. */
export function placesOf({ providers }: AuthorisationV2): { doctor: string | null; place: string | null } {
  const [only] = providers;
  if (providers.length === 1) return { doctor: only?.name ?? null, place: null };
  const nameOf = (role: string) => providers.find(({ type }) => type === role)?.name ?? null;
  return { doctor: nameOf('TREATING'), place: nameOf('PLACE_OF_SERVICE') };
}

/** Whether the authorisation contains one of the texts. True without any texts. */
export function authorisationMatches(authorisation: AuthorisationV2, wanted: readonly string[]): boolean {
  const texts = [
    authorisation.rfaDescription,
    authorisation.providers.map(({ name }) => name).join(' '),
    authorisation.authorisationNumber,
    authorisation.callerReferenceNumber,
    authorisation.status,
  ];
  return wanted.length === 0 || wanted.some((text) => matchesSearch(text, ...texts));
}
