import { draw } from './pages.ts';
import {
  below,
  type Call,
  forMembers,
  html,
  json,
  type MemberCall,
  open,
  queryOf,
  type Reply,
  type Route,
} from './router.ts';
import { inWorld } from './world.ts';

/** The health-data platform, on the virtual-care partner's host: linked devices and data from iPhones. */
export const healthData: Route[] = [
  ...below('/partner/api/v1/OmbrixActivity', [
    forMembers('POST', '/RegisterNewProfile', registerProfile),
    forMembers('POST', '/RequestDeviceLinkURL', ({ body, origin }) => {
      const { returnUrl } = JSON.parse(body);
      return json({ redirectURL: `${origin}/partner/pages/devices?returnUrl=${encodeURIComponent(returnUrl)}` });
    }),
  ]),
  open('GET', '/partner/pages/devices', devicePage),
  ...below('/partner/api/v1/HealthData', [
    open('POST', '/RegisterProvider', forTheApp),
    open('POST', '/AddReadings', forTheApp),
  ]),
  forMembers('POST', '/product/ombrix/api', ({ origin }) => json({ ...access, url: `${origin}/partner` })),
];

const access = { key: 'local', secret: 'local' };

/** Checks the app's own credentials. The member's don't count here. */
function forTheApp({ headers }: Call): Reply {
  const expected = `Basic ${btoa(`${access.key}:${access.secret}`)}`;
  return headers.authorization === expected ? json({}) : json({ error: 'Unknown app' }, 401);
}

const profilesIn = inWorld(() => new Set<string>());

function registerProfile({ world, body }: MemberCall): Reply {
  const { clientProfileCode } = JSON.parse(body);
  const profiles = profilesIn(world);
  if (profiles.has(clientProfileCode)) return json({ error: 'Profile with Organization Code already exists' }, 409);
  profiles.add(clientProfileCode);
  return json({ profileId: `PR${profiles.size}` });
}

/** In a browser the app only accepts messages from pages that know the secret behind "#" in their address. */
function devicePage(call: Call): Reply {
  const back = new URL(queryOf(call).returnUrl ?? call.origin).href;
  const devices = ['Watch', 'Fitness band', 'Scale', 'Blood pressure monitor'];
  const content = `
    <p>Choose what you want to connect. Your health score then stays up to date by itself.</p>
    <ul>${devices.map((device) => `<li><label><input type="checkbox"> ${device}</label></li>`).join('')}</ul>
    <p><a class="button" href="${back}" onclick="this.hash = location.hash">Connect and go back to the app</a></p>`;
  return html(draw({ title: 'Connect a device', content }));
}
