import type { DependantCode, MemberNumber } from '../../core/memberNumber';
import { accepted, type Result } from '../../core/models/Result';
import { environment } from '../../core/platform/environment';
import { isKeyMap, type KeyMap, needed, parseJson, recordsFromJson } from '../../core/records';
import { Variables } from '../../core/Variables';
import { addressUnder, call, fetchReply, parseReply, type Url } from '../call';
import { settle } from '../settle';
import { type AvatarConfig, AvatarResponse, NudgeAction } from './AvatarConfig';

/** A tip that comes with the health score. */
interface HealthScoreNudge {
  name: string;
  message: string;
}

/** Identifies the member in every request. */
export interface RequestSpec {
  idNumber: string;
  nudges: readonly HealthScoreNudge[];
  keloId: string;
  schemeCode: string;
  memberNumber: MemberNumber;
  depCode: DependantCode;
  sessionId: string;
  isStaging: boolean;
}

const address = (...parts: string[]) => addressUnder(environment.avatarBaseUrl || null, 'api', 'v1', ...parts);
/** The address of the look must end in "/". */
const lookAddress = (): Url => {
  const look = address('avatar');
  return look && `${look}/`;
};

/** This back end reads no headers, so the token is in the body. It is a new one after each sign-in. */
const bodyOf = (spec: RequestSpec): KeyMap => ({
  ...spec,
  token: Variables.primaryUser?.keloToken ?? '',
  nudges: spec.nudges.map(({ name, message }) => ({ name, message, nudgeType: '' })),
});

/** A member may have neither a look nor tips, but a reply without either key isn't an answer. */
function readAvatar(body: string): AvatarResponse {
  const reply = parseJson(body);
  const isAnswer = isKeyMap(reply) && ['avatarConfig', 'nudgeData'].some((name) => Object.hasOwn(reply, name));
  needed(isAnswer || null, 'avatarConfig');
  return AvatarResponse.fromMap(reply);
}

/** Null while the back end has nothing for this member. */
export async function getConfig(spec: RequestSpec): Promise<AvatarResponse | null> {
  const reply = await fetchReply(lookAddress(), { body: JSON.stringify(bodyOf(spec)) });
  return reply.status === 200 ? parseReply(reply.text, readAvatar) : null;
}

/** Saves a look. Never fails. */
export const createConfig = (look: AvatarConfig, spec: RequestSpec): Promise<Result> =>
  settle('create_avatar', () => {
    const who = bodyOf(spec);
    const body = JSON.stringify({ ...who, avatarConfig: { ...look.toMap(), requestSpec: who } });
    return call(lookAddress(), () => accepted, { body });
  });

/** The tips for a member whose look came without any. */
export const getNudgeActions = (spec: RequestSpec): Promise<NudgeAction[]> =>
  call(address('getRemoteNudgeActions'), (body) => recordsFromJson(NudgeAction, body), {
    body: JSON.stringify(bodyOf(spec)),
  });

/** Reports that the member has seen or tapped a tip. */
export async function reportOnNudge(
  nudge: NudgeAction,
  spec: RequestSpec,
  userAction: 'nudge-viewed' | 'nudge-tapped',
): Promise<void> {
  const body = JSON.stringify({ userAction, nudge: nudge.toMap(), requestSpec: bodyOf(spec) });
  await call(address('avatar', 'report'), () => {}, { body });
}
