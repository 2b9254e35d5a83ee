import X from 'lucide-react-native/icons/x';
import { useState } from 'react';
import { Keyboard, StyleSheet, type TextInputInstance, View } from 'react-native';
import type { Member } from '../../../clients/sign-on/Member';
import type { MemberNumber } from '../../../core/memberNumber';
import { boldText, xlargeText } from '../../../core/style';
import { TextBox } from '../../../forms/TextBox';
import { useFieldFocus } from '../../../forms/useFieldFocus';
import { WideButtonPrimarySolid } from '../../../kit/buttons/WideButtonPrimarySolid';
import { IconButton } from '../../../kit/IconButton';
import { LogoPage } from '../../../kit/LogoPage';
import { Skeleton } from '../../../kit/loading/Skeleton';
import { SkeletonBlock } from '../../../kit/loading/SkeletonBlock';
import { Text } from '../../../kit/Text';
import { MemberRow } from './MemberRow';
import { useMemberCheck } from './useMemberCheck';
import { useMembers } from './useMembers';

const MIN_DIGITS = 11;
/** Membership cards print the number in groups. */
const digitsOf = (number: string) => number.replace(/\s/g, '') as MemberNumber;

/** Asks new users for the member number, then lets them choose a person of that membership. */
export function DorvWelcomePageV2() {
  const { task, check } = useMemberCheck();
  const { list, isLoading, message, load, clear } = useMembers();
  const [number, setNumber] = useState('');
  const [selected, select] = useState<Member | null>(null);
  const digits = digitsOf(number);
  const canLookUp = digits.length >= MIN_DIGITS && !isLoading && !list;

  const change = (text: string) => {
    setNumber(text);
    if (digitsOf(text) === digits) return;
    // The list belongs to the old number.
    select(null);
    clear();
  };
  const lookUp = () => {
    Keyboard.dismiss();
    void load(digits);
  };
  const proceed = () =>
    void check({ memberNumber: selected?.memberNumber ?? '', dependantCode: selected?.dependantCode ?? '' });
  return (
    <LogoPage styleKey="DorvWelcomePageV2" heading="Welcome" text="Please enter your member number below" task={task}>
      <NumberBox text={number} onChange={change} onEnter={canLookUp ? lookUp : undefined} />
      {!list && <WideButtonPrimarySolid inForm label="Continue" enabled={canLookUp} onPress={lookUp} />}
      {isLoading && <Waiting />}
      {message && (
        <Text aria-live="polite" style={[xlargeText, styles.message]}>
          {message}
        </Text>
      )}
      {list && (
        <View role="radiogroup" aria-label="Select a member to proceed:" style={styles.list}>
          <Text style={[boldText, styles.question]}>Select a member to proceed:</Text>
          {list.map((member) => (
            <MemberRow
              key={member.dependantCode}
              member={member}
              isSelected={member === selected}
              onSelect={() => select(member)}
            />
          ))}
        </View>
      )}
      {list && <WideButtonPrimarySolid inForm label="Submit" enabled={selected !== null} onPress={proceed} />}
    </LogoPage>
  );
}

interface BoxProps {
  text: string;
  onChange: (text: string) => void;
  onEnter?: () => void;
}

function NumberBox({ text, onChange, onEnter }: BoxProps) {
  const { frame, control } = useFieldFocus<TextInputInstance>();
  return (
    <View style={styles.box}>
      <TextBox
        frame={frame}
        control={control}
        label="Member number"
        hint="Enter member number"
        text={text}
        error={null}
        inputMode="numeric"
        autoComplete="off"
        onChangeText={onChange}
        onSubmitEditing={onEnter}
      >
        {text !== '' && <IconButton icon={X} label="Clear" size={20} onPress={() => onChange('')} />}
      </TextBox>
    </View>
  );
}

const Waiting = () => (
  <View style={styles.waiting}>
    <Skeleton text="Loading beneficaries...">
      <SkeletonBlock height={44} />
      <SkeletonBlock height={44} />
    </Skeleton>
    <Text aria-hidden style={styles.centred}>
      Loading beneficaries...
    </Text>
  </View>
);

const styles = StyleSheet.create({
  box: { marginBottom: 20 },
  waiting: { gap: 10, marginTop: 20 },
  message: { marginTop: 20, textAlign: 'center' },
  // Rows have a side margin of their own.
  list: { marginHorizontal: -20, marginBottom: 20 },
  question: { marginHorizontal: 20 },
  centred: { textAlign: 'center' },
});
