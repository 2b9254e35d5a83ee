import { Constants } from '../../core/Constants';
import { twoDigits } from '../../core/days';
import { boldText, colour, hugeText } from '../../core/style';
import { Text } from '../../kit/Text';
import { useRerender } from '../../kit/useRerender';

const SECOND = 1000;

/** Returns "02:03:04", and "00:00:00" once the time has passed. */
export function timeLeft(target: number): string {
  const left = Math.max(target - Date.now(), 0);
  const parts = [left / Constants.hour, (left / Constants.minute) % 60, (left / SECOND) % 60];
  return parts.map((part) => twoDigits(Math.floor(part))).join(':');
}

export function CountDownTimerWidget({ target }: { target: number }) {
  useRerender(SECOND);
  return (
    <Text style={[hugeText, boldText, { color: colour('onDark'), fontVariant: ['tabular-nums'] }]}>
      {timeLeft(target)}
    </Text>
  );
}
