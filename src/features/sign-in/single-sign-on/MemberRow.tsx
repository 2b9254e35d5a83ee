import Circle from 'lucide-react-native/icons/circle';
import CircleCheck from 'lucide-react-native/icons/circle-check';
import type { Member } from '../../../clients/sign-on/Member';
import { boldText, colour, italicText, xlargeText } from '../../../core/style';
import { RowColumns } from '../../../kit/lists/RowColumns';
import { RowFrame } from '../../../kit/lists/RowFrame';
import { RowNumber } from '../../../kit/lists/RowNumber';
import { Text } from '../../../kit/Text';
import { status } from '../../../kit/theme/status';

interface Props {
  member: Member;
  isSelected: boolean;
  onSelect: () => void;
}

/** A person of the membership. People who have left the scheme can't be chosen. */
export function MemberRow({ member, isSelected, onSelect }: Props) {
  const { dependantCode, initial, surname, hashDOB, isActive } = member;
  const mark = isSelected ? (
    <CircleCheck color={colour('onDark')} fill={colour('main')} size={32} />
  ) : (
    <Circle color={status.control.text} size={26} />
  );
  return (
    <RowFrame role="radio" aria-checked={isSelected} onPress={isActive ? onSelect : undefined}>
      <RowColumns
        start={<RowNumber number={dependantCode} />}
        lines={
          <>
            <Text style={[xlargeText, boldText]}>{`${initial ?? ''} ${surname ?? ''}`.trim()}</Text>
            <Text style={italicText()}>{hashDOB}</Text>
          </>
        }
        end={isActive && mark}
      />
    </RowFrame>
  );
}
