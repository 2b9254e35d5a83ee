import { ReadError } from '../records';
import { stringsFromMap } from './Strings';

test.each([
  ['username_taken!', 'usernameTaken'],
  ['terms_&_conditions', 'termsConditions'],
  ['purselyQuotedEndDate:', 'purselyQuotedEndDate'],
  ['get_an_answer_in_24_hours', 'getAnAnswerIn24Hours'],
  ['add_new', 'addNew'],
  ['find_provider', 'findAProvider'],
  ['not_a_member', 'notAmember'],
  ['thank_you_for_referral', 'thankYouForTheReferral'],
  ['update_profile_first', 'pleaseUpdateProfileFirst'],
  ['new_medication_description', 'newNedicationDescription'],
  ['tax_documents_descrioption', 'taxDocumentsDescription'],
])('the text under "%s" is read as %s and no other', (key, field) => {
  const [strings] = stringsFromMap([{ [key]: 'A text' }]);
  expect(Object.entries(strings ?? {}).filter(([, text]) => text !== '')).toEqual([[field, 'A text']]);
});

test('a missing text, a null and an unknown key leave every text empty', () => {
  const [strings] = stringsFromMap([{ ok: null, username_taken: 'Taken', Ok: 7 }]);
  expect(new Set(Object.values(strings ?? {}))).toEqual(new Set(['']));
});

test.each([
  ['a text that is a number', [{ ok: 7 }], 'strings[0].ok'],
  ['a retired text that is a number', [{ nationality: 7 }], 'strings[0].nationality'],
  ['a wrong text in a table that is not in use', [{}, { ok: true }], 'strings[1].ok'],
  ['a table that is no object', [{}, 'OK'], 'strings[1]'],
  ['a single table in place of the list', { ok: 'OK' }, 'strings'],
])('%s refuses the whole list and names the place', (_, list, where) => {
  expect(() => stringsFromMap(list)).toThrow(expect.objectContaining({ where }));
  expect(() => stringsFromMap(list)).toThrow(ReadError);
});
