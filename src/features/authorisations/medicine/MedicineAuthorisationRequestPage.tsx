import type { KeyMap } from '../../../core/records';
import { EmptyStateWidget } from '../../../kit/prompts/EmptyStateWidget';

interface Props {
  /** Receives the finished request. Ends once the member knows what became of it. */
  onDone: (request: KeyMap) => Promise<void>;
}

/** Asks what medicine the member needs, and for what. */
export const MedicineAuthorisationRequestPage = (_: Props) => (
  <EmptyStateWidget showAppBar message="Requests for medicine are on their way" />
);
