/** The names of the documents, and the headings of those with an upload page of their own. */
export const documents = {
  proofOfIdentity: {
    documentName: 'Proof of identity',
    documentDescription: 'Please upload a copy of your ID or Passport',
  },
  affidavit: {
    documentName: 'Proof of relationship (affidavit)',
    documentDescription: 'Please upload proof of your relationship with your dependant',
  },
  birthCertificate: {
    documentName: 'Birth certificate',
    documentDescription: "Please upload your dependant's birth certificate",
  },
  proofOfFosterCare: {
    documentName: 'Proof of foster care',
    documentDescription: 'Please upload proof of foster care',
  },
  proofOfAdoption: {
    documentName: 'Proof of adoption',
    documentDescription: 'Please provide adoption details',
  },
  marriageCertificate: { documentName: 'Marriage certificate' },
  divorceDecree: { documentName: 'Divorce decree' },
  enrollmentletter: { documentName: 'Student letter of enrolment' },
  proofOfDisability: { documentName: 'Proof of disability' },
} as const;

export type DocumentKey = keyof typeof documents;
/** Documents with an upload page of their own. */
export type Upload = 'proofOfIdentity' | 'birthCertificate' | 'proofOfAdoption' | 'proofOfFosterCare' | 'affidavit';
