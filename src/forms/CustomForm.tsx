import { memo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { FormEntry } from '../core/models/FormEntry';
import { WideButtonPrimarySolid } from '../kit/buttons/WideButtonPrimarySolid';
import { CallbackField } from './CallbackField';
import { ChoiceField } from './ChoiceField';
import { DateInputComponent } from './DateInputComponent';
import type { FormOwner } from './FormState';
import { NationalityField } from './NationalityField';
import { TextField } from './TextField';
import type { FieldProps } from './useField';
import { useForm } from './useForm';

interface Props extends FormOwner {
  header?: ReactNode;
  /** Space below each field. */
  fieldSpacing?: number;
  /** The first field takes the focus, once the page has arrived. */
  autofocus?: boolean;
  /** Its button sends what was told. */
  sends?: boolean;
}

/** The control that suits an entry. A kind with a control of its own gets its line here. */
function controlFor(entry: FormEntry) {
  if (entry.options) return ChoiceField;
  if (entry.type === 'date') return DateInputComponent;
  if (entry.callback) return CallbackField;
  if (entry.type === 'nationality') return NationalityField;
  return TextField;
}

/** Many pages redraw at each change that the form reports; the fields need not. */
export const Field = memo(({ form, entry }: FieldProps) => {
  const Control = controlFor(entry);
  return <Control form={form} entry={entry} />;
});

/** A form made of the fields that the page names. Typed texts stay with it until the page goes. */
export function CustomForm({ header, fieldSpacing = 20, autofocus = false, sends, ...owner }: Props) {
  const form = useForm(owner, autofocus);
  return (
    // In a browser a true form element, which password managers look for.
    <View role="form">
      {header}
      {form.fields.map((entry) => (
        <View key={entry.name} style={{ marginBottom: fieldSpacing }}>
          <Field form={form} entry={entry} />
        </View>
      ))}
      <Bottom sends={sends} buttonText={owner.buttonText} bottomBuilder={owner.bottomBuilder} save={form.save} />
    </View>
  );
}

interface BottomProps extends Pick<FormOwner, 'buttonText' | 'bottomBuilder'>, Pick<Props, 'sends'> {
  save: () => void;
}

function Bottom({ buttonText, bottomBuilder, save, sends }: BottomProps) {
  if (bottomBuilder) return bottomBuilder(save);
  if (!buttonText) return null;
  return (
    <View style={styles.button}>
      <WideButtonPrimarySolid inForm sends={sends} label={buttonText} onPress={save} />
    </View>
  );
}

const styles = StyleSheet.create({ button: { marginTop: 10 } });
