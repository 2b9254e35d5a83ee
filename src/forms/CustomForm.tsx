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
  fieldSpacing?: number;
  /** Focuses the first field once the page has slid in. */
  autofocus?: boolean;
  /** The button sends a request: a tap in the page's first second is ignored. */
  sends?: boolean;
}

/** A kind of entry with its own control gets its line here. */
function controlFor(entry: FormEntry) {
  if (entry.options) return ChoiceField;
  if (entry.type === 'date') return DateInputComponent;
  if (entry.callback) return CallbackField;
  if (entry.type === 'nationality') return NationalityField;
  return TextField;
}

/** Memoised, because many pages redraw at each change that the form reports. */
export const Field = memo(({ form, entry }: FieldProps) => {
  const Control = controlFor(entry);
  return <Control form={form} entry={entry} />;
});

/** A form with the fields that the page passes in. It keeps the typed texts until the page closes. */
export function CustomForm({ header, fieldSpacing = 20, autofocus = false, sends, ...owner }: Props) {
  const form = useForm(owner, autofocus);
  const { buttonText, bottomBuilder } = owner;
  return (
    // In a browser this is a real form element, which password managers look for.
    <View role="form">
      {header}
      {form.fields.map((entry) => (
        <View key={entry.name} style={{ marginBottom: fieldSpacing }}>
          <Field form={form} entry={entry} />
        </View>
      ))}
      {bottomBuilder
        ? bottomBuilder(form.save)
        : buttonText && (
            <View style={styles.button}>
              <WideButtonPrimarySolid inForm sends={sends} label={buttonText} onPress={form.save} />
            </View>
          )}
    </View>
  );
}

const styles = StyleSheet.create({ button: { marginTop: 10 } });
