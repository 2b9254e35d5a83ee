import type { ReactNode } from 'react';
import type { FormEntry } from '../../core/models/FormEntry';

/** One page of a `WizardPage`. */
export interface KeloFormsData {
  /** Names the page for whoever reads the code; it is not shown. */
  readonly title: string;
  /** Stands above the fields. */
  readonly description?: ReactNode;
  readonly forms: readonly FormEntry[];
}
