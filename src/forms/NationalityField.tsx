import { PickField } from './PickField';
import { CountryPickerPage } from './pickers/CountryPickerPage';
import type { FieldProps } from './useField';

/** A field that holds the name of a country, or free text. */
export function NationalityField({ form, entry }: FieldProps) {
  const pick = async () => {
    const country = await CountryPickerPage.getCountry();
    if (country) form.change(entry, country.text);
  };
  return <PickField form={form} entry={entry} onPress={pick} />;
}
