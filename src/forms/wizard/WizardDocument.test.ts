import { wizardDocumentFromMap } from './WizardDocument';

const proof = {
  dateLabel: null,
  dateKey: null,
  documentName: 'Proof of study',
  documentDescription: 'A letter from the university',
  documentKey: 'studentProof',
  tags: ['Child'],
  requiredTags: [],
};

test('a document is written as it was read, and must have its tags', () => {
  const [document] = wizardDocumentFromMap(JSON.stringify([proof]));
  expect(document?.toJson()).toBe(JSON.stringify(proof));
  expect(() => wizardDocumentFromMap(JSON.stringify([{ ...proof, tags: null }]))).toThrow('[0].tags');
});
