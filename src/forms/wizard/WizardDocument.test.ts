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

test('documents are written as they were read, and need their tags', () => {
  const [document] = wizardDocumentFromMap(JSON.stringify([proof]));
  expect(document?.toJson()).toBe(JSON.stringify(proof));
  expect(() => wizardDocumentFromMap(JSON.stringify([{ ...proof, tags: null }]))).toThrow('[0].tags');
});
