import { inRand } from './claims.ts';
import { draw, escaped } from './pages.ts';
import { below, html, notFound, open, type Route } from './router.ts';

/** Renders a claim or an authorisation as a page, from data in the address. */
export const merge: Route[] = below('/product', [
  open('GET', '/merge', ({ path }) => {
    // The app doesn't encode the base64, and `URLSearchParams` would turn its "+" into a blank.
    const [, data = '', template = ''] = /[?]data=(.*?)&url=(.*)$/.exec(path) ?? [];
    const values = JSON.parse(Buffer.from(decodeURIComponent(data), 'base64').toString());
    const name = template.split('/').at(-1);
    if (name === 'claim-details') return html(draw({ title: 'Claim details', isTitled: true, content: claim(values) }));
    if (name !== 'authorisation-details') return notFound;
    return html(draw({ title: 'Authorisation details', isTitled: true, content: authorisation(values) }));
  }),
]);

interface Claim {
  providerName: string | null;
  claimNumber: string | null;
  beneficiaryName: string | null;
  claimDate: string | null;
  items: {
    itemDisplay: string | null;
    itemStatus: string | null;
    itemClaimedAmount: number | null;
    itemSchemeTariff: number | null;
    itemVendorFee: number | null;
    itemMemberFee: number | null;
  }[];
}

/** The outcome and what is left to pay: members open the page for them. */
function outcomeOf({ providerName, items }: Claim): string {
  const paid = items.reduce((sum, { itemVendorFee }) => sum + (itemVendorFee ?? 0), 0);
  const practice = `<strong>${escaped(providerName)}</strong>`;
  const areAll = (status: string) => items.every(({ itemStatus }) => itemStatus === status);
  if (paid > 0) return `<p class="amount">${inRand(paid)}</p><p>paid to ${practice}</p>${track(3)}${leftToPay(items)}`;
  if (areAll('Received'))
    return `<h2>We have your claim</h2><p>${practice}</p>${track(2)}<p>We will tell you when it is paid.</p>`;
  if (areAll('Rejected'))
    return `<h2>We could not pay this claim</h2><p>${practice}</p>${leftToPay(items)}<p><a href="pages/support">Ask us why</a></p>`;
  return `<p>${practice}</p>`;
}

/** Empty while a part of the sum is unknown. */
function leftToPay(items: Claim['items']): string {
  const sum = items.reduce((left, { itemMemberFee }) => left + (itemMemberFee ?? Number.NaN), 0);
  return sum > 0 ? `<p><strong>${inRand(sum)}</strong> is left for you to pay.</p>` : '';
}

function claim(values: Claim): string {
  const { claimNumber, beneficiaryName, claimDate, items } = values;
  const lines = items.map(
    (item) =>
      `<h2>${escaped(item.itemDisplay)}</h2>${tag(item.itemStatus)}${facts({
        'Amount charged': inMoney(item.itemClaimedAmount),
        'Scheme rate': inMoney(item.itemSchemeTariff),
        'Paid to the practice': inMoney(item.itemVendorFee),
        'For you to pay': inMoney(item.itemMemberFee),
      })}`,
  );
  return `${outcomeOf(values)}${facts({ For: beneficiaryName, Date: claimDate, 'Claim number': claimNumber })}${lines.join('')}`;
}

type Authorisation = Record<
  | 'authorisationNumber'
  | 'dateCreated'
  | 'externalRefNumber'
  | 'facilityName'
  | 'facilityNumber'
  | 'providerName'
  | 'providerNumber'
  | 'status'
  | 'type',
  string | null
>;

const authorisation = (values: Authorisation): string =>
  `${tag(values.status)}<h2>${escaped(values.facilityName)}</h2>${facts({
    Doctor: values.providerName,
    Kind: values.type,
    'Asked for on': values.dateCreated,
    'Authorisation number': values.authorisationNumber,
    'Reference of the hospital': values.externalRefNumber,
    'Practice number of the hospital': values.facilityNumber,
    'Practice number of the doctor': values.providerNumber,
  })}`;

const inMoney = (amount: number | null): string | null => (amount === null ? null : inRand(amount));

/** Leaves out unknown values. */
function facts(values: Record<string, string | null>): string {
  const known = Object.entries(values).filter(([, value]) => value !== null);
  return `<dl>${known.map(([label, value]) => `<div><dt>${label}</dt><dd>${escaped(value)}</dd></div>`).join('')}</dl>`;
}

const good = ['Approved', 'Paid'];
const bad = ['Declined', 'Rejected'];

function tag(status: string | null): string {
  if (!status) return '';
  const kind = good.includes(status) ? 'good' : bad.includes(status) ? 'bad' : 'open';
  return `<p class="tag ${kind}">${escaped(status)}</p>`;
}

/** The progress of a claim, drawn as on the app's home page. */
function track(reached: number): string {
  const stops = ['Sent', 'Received', 'Paid'].map(
    (stop, index) => `<li${index < reached ? ' class="reached"' : ''}>${stop}</li>`,
  );
  return `<ol class="track">${stops.join('')}</ol>`;
}
