import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AvatarConfig, NudgeAction } from '../../clients/avatar/AvatarConfig';
import {
  createConfig,
  getConfig,
  getNudgeActions,
  type HealthScoreNudge,
  type RequestSpec,
  reportOnNudge,
} from '../../clients/avatar/avatar';
import { orNull } from '../../core/log/orNull';
import type { KeyMap } from '../../core/records';
import { Queue } from '../../core/stores/Queue';
import { useLoaded } from '../../kit/Load';
import { Avatar404 } from './Avatar404';
import { AvatarCreate, type AvatarWizardState } from './AvatarCreate';
import { AvatarDisplay } from './AvatarDisplay';
import { AvatarStage } from './AvatarStage';
import { coloursOf } from './colours';
import { firstLook } from './options';

interface Props {
  /** Receives what a nudge leads to. */
  callback: (nudgeData: KeyMap) => void;
  idNumber: string | null;
  nudges: readonly HealthScoreNudge[];
  keloId: string | null;
  schemeCode: string | null;
  memberNumber: string | null;
  depCode: string | null;
  sessionId: string | null;
  token: string | null;
  width?: number;
  isStaging: boolean;
}

/** Null while something about the member is missing. Without a token the back end is asked all the same. */
function requestSpec({ callback: _, width: __, token, ...asked }: Props): RequestSpec | null {
  const { idNumber, keloId, schemeCode, memberNumber, depCode, sessionId } = asked;
  const isKnown = [idNumber, keloId, schemeCode, memberNumber, depCode, sessionId].every((value) => value !== null);
  return isKnown ? ({ ...asked, token: token ?? '' } as RequestSpec) : null;
}

/** The member's figure with what it has to say about her health. Whoever has none yet makes one. */
export function DorvAvatar(props: Props) {
  const spec = requestSpec(props);
  const backgroundColor = coloursOf(props.schemeCode ?? '').background;
  return (
    <View style={[styles.avatar, { backgroundColor, maxWidth: props.width }]}>
      {spec ? <Avatar spec={spec} callback={props.callback} /> : <Avatar404 message="Unable to request avatar" />}
    </View>
  );
}

const loadAvatar = async (spec: RequestSpec) => ({ reply: await getConfig(spec) });

/** Asked for only where the look came without a word. Then there is nothing to say, or something. */
const loadNudges = async (spec: RequestSpec | null) =>
  (spec && (await orNull('avatar_nudges', () => getNudgeActions(spec)))) ?? [];

const SOON = 5_000;
const LATEST = 60_000;

/** The back end may have nothing yet: it is asked again while the member looks, after ever longer pauses. */
function useAskAgain(hasNothingYet: boolean, ask: () => void): void {
  const pause = useRef(SOON);
  const wait = useCallback(() => {
    if (!hasNothingYet) return;
    const timer = setTimeout(ask, pause.current);
    pause.current = Math.min(2 * pause.current, LATEST);
    return () => clearTimeout(timer);
  }, [hasNothingYet, ask]);
  useFocusEffect(wait);
}

/** The look that the member made here, which is on show before it is kept. Two are saved in the order in which they were made. */
function useOwnLook(spec: RequestSpec) {
  const [look, setLook] = useState<AvatarConfig | null>(null);
  const [isUnsaved, setUnsaved] = useState(false);
  const [sending] = useState(() => new Queue());
  const latest = useRef(look);
  const save = async (made: AvatarConfig) => {
    latest.current = made;
    setLook(made);
    setUnsaved(false);
    const { success } = await sending.run('look', () => createConfig(made, spec));
    if (latest.current === made) setUnsaved(!success);
  };
  return { look, save, onSaveAgain: isUnsaved && look ? () => void save(look) : null };
}

/** Said while there is nothing else to say. */
const fallbackNudges = [NudgeAction.fromMap({ message: 'Welcome to the member app', state: 'base' })];

function Avatar({ spec, callback }: Pick<Props, 'callback'> & { spec: RequestSpec }) {
  const [loaded, tryAgain] = useLoaded(loadAvatar, spec, 'fresh');
  const reply = typeof loaded === 'string' ? null : loaded.reply;
  const told = reply?.nudgeActions ?? [];
  const [more] = useLoaded(loadNudges, reply && told.length === 0 ? spec : null, 'fresh');
  const own = useOwnLook(spec);
  const [isEditing, setEditing] = useState(false);
  const [wizard, setWizard] = useState<AvatarWizardState | null>(null);
  const [index, setIndex] = useState(0);
  useAskAgain(typeof loaded !== 'string' && reply === null, tryAgain);

  const kept = reply?.avatarConfig?.isNone === false ? reply.avatarConfig : null;
  const look = own.look ?? kept;
  if (!look && !reply) {
    const isWaiting = typeof loaded !== 'string' || loaded === 'loading';
    return isWaiting ? <AvatarStage look={null} /> : <Avatar404 message="Error loading avatar" onRetry={tryAgain} />;
  }
  if (!look || isEditing) {
    const begun = AvatarConfig.fromMap({ ...(look?.toMap() ?? firstLook), avatarVersion: firstLook.avatarVersion });
    return (
      <AvatarCreate
        state={wizard ?? { avatarConfig: begun, wizardPage: 0 }}
        onChange={setWizard}
        schemeCode={spec.schemeCode}
        onCancel={look ? () => setEditing(false) : undefined}
        onSaved={(made) => {
          setWizard(null);
          setEditing(false);
          void own.save(made);
        }}
      />
    );
  }
  const nudges = told.length > 0 || typeof more === 'string' ? told : more;
  return (
    <AvatarDisplay
      config={look}
      onEdit={() => setEditing(true)}
      onSaveAgain={own.onSaveAgain}
      nudges={nudges.length > 0 ? nudges : fallbackNudges}
      // A later list may be shorter.
      index={Math.min(index, Math.max(nudges.length - 1, 0))}
      onIndex={setIndex}
      cardColor={coloursOf(spec.schemeCode).card}
      callback={callback}
      report={(nudge, userAction) => {
        if (nudges.includes(nudge)) void orNull('report_on_nudge', () => reportOnNudge(nudge, spec, userAction));
      }}
    />
  );
}

const styles = StyleSheet.create({ avatar: { width: '100%', alignSelf: 'center', borderRadius: 14 } });
