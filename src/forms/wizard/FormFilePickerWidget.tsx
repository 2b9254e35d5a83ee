import Upload from 'lucide-react-native/icons/upload';
import { useId } from 'react';
import { View } from 'react-native';
import { debug } from '../../core/log/debug';
import { pickers } from '../../core/platform/pickers';
import { sameMember } from '../../core/session';
import { describedBy, FieldError } from '../FieldError';
import { FieldLabel } from '../FieldFrame';
import type { CheckedBlockProps } from './blocks';
import { DeletableListWidget } from './DeletableListWidget';
import { InvitationTile } from './InvitationTile';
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
  return (
    <View ref={frame}>
      {label && <FieldLabel text={label} style={labelStyle} />}
      <InvitationTile
        ref={control}
        icon={Upload}
        text={INVITATION}
        label={label ? `${label} ${INVITATION}` : undefined}
        onPress={isDisabled ? undefined : pick}
        isWrong={error !== null}
        {...describedBy(errorId, error)}
      />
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
    const isSameMember = sameMember();
    const chosen = await pickers.documents(PDF, { several: allowMultiple });
    const added = await Promise.all(chosen.map(readPicked));
    // Whoever looked for them longer than a session lasts has been signed out.
    if (added.length === 0 || !isSameMember()) return;
    keep(allowMultiple ? [...field.latest.current, ...added] : added.slice(-1));
  };
  // Whoever sees no file in the list picks again.
  return { ...field, keep, pick: () => void pick().catch((error) => debug('FormFilePickerWidget', error)) };
}
