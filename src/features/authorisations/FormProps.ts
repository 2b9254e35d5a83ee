import type { Answers } from '../../forms/checkFields';
import type { DraftNoticeProps } from '../../forms/DraftNotice';
import type { Practice } from './PracticeSearch';

/** The draft: the answers so far, and the practices behind the names in the form. */
export interface Draft {
  answers: Answers;
  medicines: readonly Answers[];
  facility?: Practice;
  provider?: Practice;
}

export interface FormProps {
  beneficiaryNumber: string;
  told: Draft;
  keep: (told: Partial<Draft>) => void;
  draftNotice: DraftNoticeProps;
}
