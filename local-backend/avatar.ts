import { below, json, type MemberCall, open, type Route } from './router.ts';
import { findSignedIn, inWorld } from './world.ts';

/** A route of the avatars' back end, which gets the token in the body. */
function forOwners(path: string, answer: (call: MemberCall, body: Asked) => ReturnType<typeof json>): Route {
  return open('POST', path, (call) => {
    const body: Asked = JSON.parse(call.body);
    const member = findSignedIn(call.world, (body.requestSpec ?? body).token);
    return member ? answer({ ...call, member }, body) : json({ error: 'Please sign in again' }, 401);
  });
}

interface Asked {
  token?: string;
  requestSpec?: { token?: string };
  avatarConfig?: Record<string, unknown>;
}

const naledi = {
  avatarVersion: 'wizard_3',
  eyeColor: 'eye_color_brown',
  eyebrowColor: 'eyebrows_black',
  facialHair: 'facial_hair_none',
  gender: 'female',
  hair: 'hair_medium_5_afro_black',
  pants: 'long_pants_rectangle',
  shirt: 'long_shirt_rectangle',
  skinColor: 'skincolor_dark_brown',
  spectacles: 'spectacles_none',
};

/** Avatars by dependant code. */
const looks = inWorld(() => new Map<string, Record<string, unknown>>([['00', naledi]]));

const nudges = [
  {
    message: 'A short walk after lunch does you good.',
    state: 'happy',
    nudgeData: { path: '/healthscore-page', title: 'Health score' },
    tapHereText: 'See my score',
  },
  { message: 'Your blood pressure has not been checked this year.', state: 'sad', nudgeData: {}, tapHereText: '' },
  {
    message: 'Three walks this week. Well done!',
    state: 'fit',
    nudgeData: { path: '/healthstory', title: 'Healthstory' },
    tapHereText: 'See my story',
  },
];

/** Themba has no avatar yet. He gets this advice on request. */
const advice = [{ message: 'Drink a glass of water now.', state: 'base', nudgeData: {}, tapHereText: '' }];

export const avatar: Route[] = below('/avatar/api/v1', [
  // The same address returns and saves an avatar.
  forOwners('/avatar/', ({ member, world }, { avatarConfig }) => {
    if (!avatarConfig) {
      return json({ avatarConfig: looks(world).get(member.code) ?? {}, nudgeData: member.code === '00' ? nudges : [] });
    }
    const { requestSpec: _, ...look } = avatarConfig;
    looks(world).set(member.code, look);
    return json({});
  }),
  forOwners('/getRemoteNudgeActions', ({ member }) => json(member.code === '00' ? [] : advice)),
  forOwners('/avatar/report', () => json({})),
]);
