import { useFocusEffect } from '@react-navigation/native';
import { lazy, Suspense, useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { HealthScoreDetail } from '../../clients/health-score/HealthScoreDetail';
import { Constants } from '../../core/Constants';
import { Config } from '../../core/config/Config';
import { Nav } from '../../core/Nav';
import { type KeyMap, own } from '../../core/records';
import { configuration, Variables } from '../../core/Variables';
import { useLoaded } from '../../kit/Load';
import { isAvatarShown } from '../../kit/user/AvatarToggleWidget';
import { MedicalAidBloc } from '../member';

/** Few editions have one. */
const DorvAvatar = lazy(async () => ({ default: (await import('../avatar/views')).DorvAvatar }));

const loadNumber = async () => ({ number: await MedicalAidBloc.instance.identify() });

const wordIn = (map: KeyMap, key: string): string | null =>
  typeof own(map, key) === 'string' ? String(map[key]) : null;

/** What a nudge offers opens as a row of a feed does. Some offer nothing. */
function follow(nudgeData: KeyMap): void {
  const action = wordIn(nudgeData, 'url') ?? wordIn(nudgeData, 'path');
  const item = { transitionUrl: wordIn(nudgeData, 'transitionUrl'), title: wordIn(nudgeData, 'title') };
  if (action) void Nav.navOnTap(action, item);
}

/** The member's figure, unless she has switched it off in her profile. */
export function AvatarSection({ detail }: { detail: HealthScoreDetail }) {
  const [isShown, setShown] = useState(true);
  useFocusEffect(useCallback(() => void isAvatarShown().then(setShown), []));
  const [who] = useLoaded(loadNumber);
  const user = Variables.primaryUser;
  if (!isShown || !user || who === 'loading') return null;
  return (
    <Suspense>
      <View style={styles.avatar}>
        <DorvAvatar
          width={Constants.maxWidth}
          token={user.keloToken}
          sessionId={Variables.sessionId}
          schemeCode={configuration().scheme}
          nudges={(detail.healthScoreNudges ?? []).map(({ name, message }) => ({
            name: name ?? '',
            message: message ?? '',
          }))}
          keloId={user.id === null ? null : String(user.id)}
          memberNumber={user.memberNumber}
          depCode={typeof who === 'string' ? null : who.number}
          idNumber={user.idNumber}
          isStaging={Config.environment === 's'}
          callback={follow}
        />
      </View>
    </Suspense>
  );
}

const styles = StyleSheet.create({ avatar: { marginHorizontal: 20, marginTop: 10 } });
