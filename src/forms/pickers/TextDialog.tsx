import X from 'lucide-react-native/icons/x';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { colour } from '../../core/style';
import { WideButtonPrimarySolid } from '../../kit/buttons/WideButtonPrimarySolid';
import { IconButton } from '../../kit/IconButton';
import { status } from '../../kit/theme/status';
import { BlocksForm, useBlocksForm } from '../blocks/BlocksForm';
import { FormTextBoxWidget } from '../blocks/FormTextBoxWidget';
import { StepTitleWidget } from '../blocks/StepTitleWidget';
import { DialogFrame } from './DialogFrame';

export interface TextQuestion {
  /** Shown above the text box. It is also the default title of the dialog. */
  label: string;
  hint: string;
  title?: string;
  buttonText?: string;
  defaultValue?: string;
  /** A key of `textInputTypeMap`. */
  inputType?: string;
  /** Why an earlier answer was refused. */
  customErrorMessage?: string;
}

interface Props extends TextQuestion {
  answer: (text: string | null) => void;
  /** Called at each change. */
  keep: (text: string) => void;
}

export function TextDialog({ label, hint, title = label, buttonText = 'Enter', answer, keep, ...box }: Props) {
  const form = useBlocksForm();
  const [text, setText] = useState(box.defaultValue ?? '');
  const enter = () => {
    if (form.validate()) answer(text.trim());
  };
  const close = () => answer(null);
  return (
    <DialogFrame label={title} background={colour('page')} onDismiss={close}>
      <View style={styles.content}>
        <BlocksForm form={form} onEnd={enter}>
          <View style={styles.title}>
            <StepTitleWidget step={0} title={title} />
          </View>
          <View style={styles.answer}>
            <FormTextBoxWidget
              required
              name="text"
              label={label}
              hint={hint}
              inputType={box.inputType}
              initialValue={box.defaultValue}
              errorText={box.customErrorMessage}
              onChanged={({ text: typed = '' }) => {
                setText(typed);
                keep(typed);
              }}
            />
            <WideButtonPrimarySolid label={buttonText} onPress={enter} />
          </View>
        </BlocksForm>
        <View style={styles.cross}>
          <IconButton icon={X} label="Close" color={status.error.text} onPress={close} />
        </View>
      </View>
    </DialogFrame>
  );
}

const styles = StyleSheet.create({
  content: { padding: 20 },
  answer: { gap: 20 },
  title: { marginRight: 40 },
  cross: { position: 'absolute', top: 5, right: 5 },
});
