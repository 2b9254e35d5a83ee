import { icons } from '../../core/icons';
import { boldText, getColor, textStyleColor, xlargeText } from '../../core/style';
import { SwitchMark } from '../drawings/SwitchMark';
import { IconTile } from '../icons/IconTile';
import { Text } from '../Text';
import { RowColumns } from './RowColumns';
import { RowFrame } from './RowFrame';

interface Props {
  title: string;
  subtitle: string;
  /** The owner keeps the value, so that a switch shows "off" again if the change was refused. */
  value: boolean;
  onChange?: (value: boolean) => void;
}

/** A setting that is on or off. */
export function ToggleSettingsListTile({ title, subtitle, value, onChange }: Props) {
  const color = getColor('ToggleSettingsListTile', 'color1');
  return (
    <RowFrame role="switch" aria-checked={value} onPress={onChange && (() => onChange(!value))}>
      <RowColumns
        start={<IconTile icon={icons.settings} />}
        lines={
          <>
            <Text style={[xlargeText, boldText]}>{title}</Text>
            <Text style={textStyleColor('ToggleSettingsListTile', 'color8')}>{subtitle}</Text>
          </>
        }
        end={<SwitchMark isOn={value} color={color} />}
      />
    </RowFrame>
  );
}
