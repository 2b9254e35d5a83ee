import type { ReactNode } from 'react';
import type { Doctor, Hospital } from '../../clients/administrator/lookups/AdmittingProvider';
import type { DependantCode } from '../../core/memberNumber';
import type { Answers } from '../../forms/checkFields';

/** The draft: the answers so far, and the practices behind the names in the form. */
export interface Draft {
  answers: Answers;
  medicines: readonly Answers[];
  facility?: Hospital;
  provider?: Doctor;
}

export interface FormProps {
  beneficiaryNumber: DependantCode;
  draft: Draft;
  keep: (answers: Partial<Draft>) => void;
  draftNotice: ReactNode;
}
