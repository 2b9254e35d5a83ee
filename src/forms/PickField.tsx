import { PickBox } from './PickBox';
import { type FieldProps, useField } from './useField';

interface Props extends FieldProps {
  onPress: () => void;
}

/** A form field that opens a picker. */
export const PickField = ({ onPress, ...field }: Props) => <PickBox {...useField(field)} onPress={onPress} />;
