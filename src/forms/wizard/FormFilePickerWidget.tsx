import Upload from 'lucide-react-native/icons/upload';
import { useId } from 'react';
import { StyleSheet, View } from 'react-native';
import { debug } from '../../core/log/debug';
import { pickers } from '../../core/platform/pickers';
import { boldText, getColor, mediumText } from '../../core/style';
import { Text } from '../../kit/Text';
import { Touchable } from '../../kit/Touchable';
import { faded } from '../../kit/theme/colour';
import { status } from '../../kit/theme/status';
import { describedBy, FieldError } from '../FieldError';
import { FieldLabel } from '../FieldFrame';
import type { CheckedBlockProps } from './blocks';
import { DeletableListWidget } from './DeletableListWidget';
import { type PickedFile, readPicked } from './PickedFile';
import { useChecked } from './useChecked';

interface Props extends CheckedBlockProps<readonly PickedFile[] | null> {
  /** Otherwise the file picked last takes the place of the earlier one. */
  allowMultiple?: boolean;
  /** Stands above the picked files. */
  selectedLabel?: string;
  initialFiles?: readonly PickedFile[] | null;
}

const PDF = ['application/pdf'];
const INVITATION = 'Tap to select a file';

/** PDF documents from the phone. */
export function FormFilePickerWidget({ label, labelStyle, selectedLabel, ...props }: Props) {
  const { value: picked, error, frame, control, pick, keep } = usePickedFiles(props);
  const errorId = useId();
  const isDisabled = !props.onChanged;
  const color = isDisabled ? status.control.text : getColor('FormFilePickerWidget', 'color1');
  return (
    <View ref={frame}>
      {label && <FieldLabel text={label} style={labelStyle} />}
      <Touchable
        ref={control}
        label={label ? `${label} ${INVITATION}` : INVITATION}
        onPress={isDisabled ? undefined : pick}
        {...describedBy(errorId, error)}
        style={[styles.tile, { backgroundColor: faded(color, 0.1) }, error !== null && styles.wrong]}
      >
        <Upload color={color} size={30} />
        <Text style={[mediumText, boldText, { color }]}>{INVITATION}</Text>
      </Touchable>
      {error !== null && <FieldError id={errorId} text={error} />}
      <DeletableListWidget
        label={selectedLabel}
        items={picked.map((file) => file.name)}
        onDelete={isDisabled ? undefined : (_names, removed) => keep(picked.filter((_, index) => index !== removed))}
      />
    </View>
  );
}

function usePickedFiles({
  allowMultiple = false,
  initialFiles,
  onChanged,
  ...rules
}: Omit<Props, 'label' | 'labelStyle'>) {
  const field = useChecked<readonly PickedFile[]>(
    { ...rules, validationText: rules.validationText ?? 'This document is required.' },
    { initialValue: initialFiles ?? [], isEmpty: (files) => files.length === 0 },
  );

  const keep = (files: readonly PickedFile[]) => {
    field.change(files);
    onChanged?.({ [rules.name]: files.length > 0 ? files : null });
  };
  const pick = async () => {
    const chosen = await pickers.documents(PDF, { several: allowMultiple });
    const added = await Promise.all(chosen.map(readPicked));
    if (added.length === 0) return;
    keep(allowMultiple ? [...field.latest.current, ...added] : added.slice(-1));
  };
  // Whoever sees no file in the list picks again.
  return { ...field, keep, pick: () => void pick().catch((error) => debug('FormFilePickerWidget', error)) };
}

const styles = StyleSheet.create({
  tile: { minHeight: 120, alignItems: 'center', justifyContent: 'center', gap: 10, padding: 15, borderRadius: 14 },
  wrong: { borderWidth: 2, borderColor: status.error.text },
});
