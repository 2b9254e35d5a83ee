import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import type { FormEntry } from '../../core/models/FormEntry';
import { getColor } from '../../core/style';
import { RowList } from '../../kit/lists/RowList';
import { fill, listColumn } from '../../kit/theme/layout';
import { TextField } from '../TextField';
import { useForm } from '../useForm';
import { PickerPage } from './PickerPage';

interface Props<T> extends ComponentProps<typeof RowList<T>> {
  title: string;
  entry: FormEntry;
  /** Receives the text at the start and at each change, so that the owner can update the items. */
  filter: (text: string) => void;
  autofocus?: boolean;
  /** Receives a function that clears the field. */
  resetHook?: (reset: () => void) => void;
}

/** A page with one field and the list of what matches it. */
export function SearchPage<T>({ title, entry, filter, autofocus, resetHook, ...list }: Props<T>) {
  const form = useForm(
    {
      fields: [entry],
      validationEnabled: false,
      onDataChanged: (answers) => filter((answers[entry.name] ?? '').trim()),
      resetHook,
    },
    autofocus,
  );
  return (
    <PickerPage title={title} scrolls={false} flush background={getColor('SearchPage', 'color5')}>
      <View style={[fill, listColumn, styles.column]}>
        {form.fields.map((field) => (
          <TextField key={field.name} form={form} entry={field} />
        ))}
        <RowList {...list} />
      </View>
    </PickerPage>
  );
}

const styles = StyleSheet.create({ column: { paddingHorizontal: 20, paddingTop: 20 } });
