import Upload from 'lucide-react-native/icons/upload';
import { useId, useState } from 'react';
import { View } from 'react-native';
import { debug } from '../../core/log/debug';
import { nullOnError } from '../../core/log/nullOnError';
import { pickers } from '../../core/platform/pickers';
import { forMember } from '../../core/session';
import { describedBy, FieldError } from '../FieldError';
import { FieldLabel } from '../FieldFrame';
import type { CheckedBlockProps } from './blocks';
import { DeletableListWidget } from './DeletableListWidget';
import { InvitationTile } from './InvitationTile';
import { type PickedFile, readPicked } from './PickedFile';
import { useValidation } from './useValidation';

interface Props extends CheckedBlockProps<readonly PickedFile[] | null> {
  /** Otherwise a new file replaces the earlier one. */
  allowMultiple?: boolean;
  /** Shown above the picked files. */
  selectedLabel?: string;
  initialFiles?: readonly PickedFile[] | null;
}

const PDF = ['application/pdf'];
const INVITATION = 'Tap to select a file';

const namesOf = (files: readonly { name: string }[]): string[] => files.map(({ name }) => name);

/** Says which of the chosen files were not added, and why. */
function refusalOf(unread: readonly string[], others: readonly string[]): string | null {
  const reasons = [
    unread.length > 0 && `Could not be read: ${unread.join(', ')}. Please choose it again.`,
    others.length > 0 && `Not a PDF: ${others.join(', ')}. Please choose PDF documents only.`,
  ].filter(Boolean);
  return reasons.length > 0 ? reasons.join('\n') : null;
}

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
        hint="PDF"
        label={label ? `${label} ${INVITATION} PDF` : undefined}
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
  const field = useValidation<readonly PickedFile[]>(
    { ...rules, validationText: rules.validationText ?? 'This document is required.' },
    { initialValue: initialFiles ?? [], isEmpty: (files) => files.length === 0 },
  );

  const [refusal, setRefusal] = useState<string | null>(null);

  const keep = (files: readonly PickedFile[]) => {
    setRefusal(null);
    field.change(files);
    onChanged?.({ [rules.name]: files.length > 0 ? files : null });
  };
  const choose = async () => {
    const chosen = await pickers.documents(PDF, { several: allowMultiple });
    const files = await Promise.all(chosen.map((file) => nullOnError('read_document', () => readPicked(file))));
    return { chosen, files };
  };
  const pick = async () => {
    // The session may end while the picker is open. Then nothing may follow.
    const { chosen, files } = await forMember(choose);
    if (chosen.length === 0) return;
    const read = files.filter((file) => file !== null);
    const added = read.filter(({ isPdf }) => isPdf);
    if (added.length > 0) keep(allowMultiple ? [...field.latest.current, ...added] : added.slice(-1));
    const unread = chosen.filter((_, index) => files[index] === null);
    const others = read.filter(({ isPdf }) => !isPdf);
    setRefusal(refusalOf(namesOf(unread), namesOf(others)));
  };
  // If the phone can't show its files, the member can tap again.
  const open = () => void pick().catch((error) => debug('FormFilePickerWidget', error));
  return { ...field, error: field.error ?? refusal, keep, pick: open };
}
