import { memo, type ReactNode, useEffect, useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { FormEntry } from '../core/models/FormEntry';
import { usePage } from '../core/Nav';
import { PrimaryOutlineButton } from '../kit/buttons/PrimaryOutlineButton';
import { CallbackField } from './CallbackField';
import { ChoiceField } from './ChoiceField';
import { type FormOwner, FormState } from './FormState';
import { TextField } from './TextField';
import type { FieldProps } from './useField';

interface Props extends FormOwner {
  header?: ReactNode;
  /** Space below each field. */
  fieldSpacing?: number;
  /** The first field takes the focus, once the page has arrived. */
  autofocus?: boolean;
}

const PAGE_ARRIVES = 500;

/** The control that suits an entry. A kind with a control of its own gets its line here. */
function controlFor(entry: FormEntry) {
  if (entry.options) return ChoiceField;
  if (entry.callback) return CallbackField;
  return TextField;
}

/** Many pages redraw at each change that the form reports; the fields need not. */
const Field = memo(({ form, entry }: FieldProps) => {
  const Control = controlFor(entry);
  return <Control form={form} entry={entry} />;
});

/** A form made of the fields that the page names. Typed texts stay with it until the page goes. */
export function CustomForm({ header, fieldSpacing = 20, autofocus = false, ...owner }: Props) {
  const { close } = usePage();
  const [form] = useState(() => new FormState(owner));
  useLayoutEffect(() => {
    form.owner = owner;
    form.close = close;
  });
  useEffect(() => form.start(), [form]);
  useEffect(() => {
    if (!autofocus) return;
    const timer = setTimeout(form.focusFirst, PAGE_ARRIVES);
    return () => clearTimeout(timer);
  }, [form, autofocus]);
  return (
    // In a browser a true form element, which password managers look for.
    <View role="form">
      {header}
      {form.fields.map((entry) => (
        <View key={entry.name} style={{ marginBottom: fieldSpacing }}>
          <Field form={form} entry={entry} />
        </View>
      ))}
      <Bottom buttonText={owner.buttonText} bottomBuilder={owner.bottomBuilder} save={form.save} />
    </View>
  );
}

interface BottomProps extends Pick<FormOwner, 'buttonText' | 'bottomBuilder'> {
  save: () => void;
}

function Bottom({ buttonText, bottomBuilder, save }: BottomProps) {
  if (bottomBuilder) return bottomBuilder(save);
  if (!buttonText) return null;
  return (
    <View style={styles.button}>
      <PrimaryOutlineButton wide label={buttonText} onPress={save} />
    </View>
  );
}

const styles = StyleSheet.create({ button: { marginTop: 10 } });
