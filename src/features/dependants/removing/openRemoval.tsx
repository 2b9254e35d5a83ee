import type { DependantCode } from '../../../core/memberNumber';
import { Nav } from '../../../core/Nav';
import { type Flow, FlowStart } from '../../../forms/flow/Flow';
import { RequestKind } from '../../../forms/flow/RequestKind';
import { AdditionalInformationPage } from './AdditionalInformationPage';
import { RemoveDependantDatePage } from './RemoveDependantDatePage';
import { RemoveDependantReasonPage } from './RemoveDependantReasonPage';
import { RemoveDependantTermsConditionsPage } from './RemoveDependantTermsConditionsPage';
import { PASSED_AWAY, type Removal, submitRemoval } from './submitRemoval';

const hasDied = ({ terminationReason }: Partial<Removal>): boolean => terminationReason === PASSED_AWAY;

/** Each page names the dependant, because cover that ended by mistake is hard to restore. */
export const RemoveDependantBloc: Flow<Removal> = {
  title: 'Remove depandant',
  request: new RequestKind('removal', submitRemoval, ({ beneficiaryNumber }) => beneficiaryNumber),
  steps: {
    'terms-and-conditions': { page: RemoveDependantTermsConditionsPage },
    'remove-dependant-reason': { page: RemoveDependantReasonPage },
    'remove-dependant-date': { page: RemoveDependantDatePage, when: (answers) => !hasDied(answers) },
    'previous-medicalaid-details': { page: AdditionalInformationPage, when: hasDied },
    'remove-dependant-results': {
      title: 'Remove dependant',
      person: ({ name = '' }) => ({ label: 'Dependant:', value: name }),
      accepted: () => ({
        heading: 'Success',
        description: 'You have successfully scheduled the removal of the dependant',
      }),
      unknown: {
        whether: 'whether the dependant was removed',
        advice: 'They stay in your list until their cover ends. Please contact support before you try again.',
      },
    },
  },
};

/** Opens the wizard that ends a dependant's cover. */
export function openRemoval(beneficiaryNumber: DependantCode, name: string): void {
  void Nav.push('/terms-and-conditions', <FlowStart flow={RemoveDependantBloc} known={{ beneficiaryNumber, name }} />);
}
