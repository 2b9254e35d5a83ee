import type { ReactNode } from 'react';
import type { FormEntry } from '../../core/models/FormEntry';

/** One page of a `WizardPage`. */
export interface KeloFormsData {
  /** Only for readers of the code; it is not shown. */
  readonly title: string;
  /** Shown above the fields. */
  readonly description?: ReactNode;
  readonly forms: readonly FormEntry[];
}
