import { readTexts } from './Strings';

const textsOf = (table: object) => readTexts((_, read) => read([table], ''));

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
  const strings = textsOf({ [key]: 'A text' });
  expect(Object.entries(strings).filter(([, text]) => text !== '')).toEqual([[field, 'A text']]);
});

test('a missing text, a null and an unknown key leave every text empty', () => {
  const strings = textsOf({ ok: null, username_taken: 'Taken', Ok: 7 });
  expect(new Set(Object.values(strings))).toEqual(new Set(['']));
});
