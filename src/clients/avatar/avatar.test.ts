import { User } from '../../core/models/User';
import { environment } from '../../core/platform/environment';
import { Variables } from '../../core/Variables';
import { testBadReplies, testOperations } from '../__mocks__/operations';
import { AvatarConfig, NudgeAction } from './AvatarConfig';
import { createConfig, getConfig, getNudgeActions, type RequestSpec, reportOnNudge } from './avatar';

environment.avatarBaseUrl = 'https://avatar';

beforeEach(() => {
  Variables.primaryUser = new User({ keloToken: 'T' });
});

const spec: RequestSpec = {
  idNumber: '88',
  nudges: [{ name: 'steps', message: 'Walk' }],
  keloId: '42',
  schemeCode: 'TSY',
  memberNumber: '7',
  depCode: '00',
  sessionId: 'S',
  isStaging: false,
};
const who = { ...spec, token: 'T', nudges: [{ name: 'steps', message: 'Walk', nudgeType: '' }] };
const look = AvatarConfig.fromMap({ avatarVersion: 'wizard_3', gender: 'female' });
const nudge = { message: 'Drink', state: 'sad', nudgeData: { path: '/x' }, tapHereText: '' };

testOperations({
  getConfig: {
    call: () => getConfig(spec),
    sends: 'POST https://avatar/api/v1/avatar/',
    body: who,
    reply: { avatarConfig: { gender: 'female' }, nudgeData: [nudge] },
    gives: { avatarConfig: { gender: 'female', hair: '' }, nudgeActions: [nudge] },
  },
  'getConfig, of a member without a look': {
    call: () => getConfig(spec),
    sends: 'POST https://avatar/api/v1/avatar/',
    reply: { nudgeData: null },
    gives: { avatarConfig: null, nudgeActions: null },
  },
  createConfig: {
    isPlain: true,
    call: () => createConfig(look, spec),
    sends: 'POST https://avatar/api/v1/avatar/',
    body: { ...who, avatarConfig: { ...look.toMap(), requestSpec: who } },
    reply: {},
    gives: { status: 'accepted' },
  },
  getNudgeActions: {
    call: () => getNudgeActions(spec),
    sends: 'POST https://avatar/api/v1/getRemoteNudgeActions',
    body: who,
    reply: [{ message: 'Drink' }],
    gives: [{ message: 'Drink', tapHereText: '' }],
  },
  reportOnNudge: {
    isPlain: true,
    call: () => reportOnNudge(NudgeAction.fromMap(nudge), spec, 'nudge-viewed'),
    sends: 'POST https://avatar/api/v1/avatar/report',
    body: { userAction: 'nudge-viewed', nudge, requestSpec: who },
    reply: {},
    gives: undefined,
  },
});

testBadReplies({ getConfig: () => getConfig(spec) });

test('returns null while the back end has nothing for the member', async () => {
  jest.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response(null, { status: 204 }));
  expect(await getConfig(spec)).toBeNull();
});
