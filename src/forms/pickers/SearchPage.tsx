import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import type { FormEntry } from '../../core/models/FormEntry';
import { getColor } from '../../core/style';
import { RowList } from '../../kit/lists/RowList';
import { Touchable } from '../../kit/Touchable';
import { TextField } from '../TextField';
import { useForm } from '../useForm';
import { PickerPage } from './PickerPage';

interface Props {
  title: string;
  entry: FormEntry;
  /** Receives the text at the start and at each change, so that the owner can update the rows. */
  filter: (text: string) => void;
  /** The index of the last row. The owner may use row 0 as a header. */
  count: number;
  itemBuilder: (index: number) => ReactElement | null;
  /** Identifies what a row shows, as in a `RowList`. */
  keyOf: (index: number) => string | null | undefined;
  /** Called for a tap on a row. Leave out if the rows have their own controls. */
  callback?: (index: number) => void;
  initialText?: string;
  autofocus?: boolean;
  /** Receives a function that clears the field. */
  resetHook?: (reset: () => void) => void;
}

/** A page with one field and the rows that match it. */
export function SearchPage({
  title,
  entry,
  filter,
  count,
  itemBuilder,
  keyOf,
  callback,
  initialText = '',
  ...props
}: Props) {
  const form = useForm(
    {
      fields: [entry],
      initialValues: { [entry.name]: initialText },
      validationEnabled: false,
      onDataChanged: (answers) => filter((answers[entry.name] ?? '').trim()),
      resetHook: props.resetHook,
    },
    props.autofocus,
  );
  const rowAt = (index: number): ReactElement | null => {
    const row = itemBuilder(index);
    if (!row || !callback) return row;
    return (
      <Touchable label={null} onPress={() => callback(index)}>
        {row}
      </Touchable>
    );
  };
  return (
    <PickerPage title={title} scrolls={false} background={getColor('SearchPage', 'color5')}>
      <View style={styles.field}>
        {form.fields.map((field) => (
          <TextField key={field.name} form={form} entry={field} />
        ))}
      </View>
      <RowList items={Array.from({ length: count + 1 }, (_, index) => index)} keyOf={keyOf} row={rowAt} />
    </PickerPage>
  );
}

const styles = StyleSheet.create({ field: { paddingTop: 20 } });
