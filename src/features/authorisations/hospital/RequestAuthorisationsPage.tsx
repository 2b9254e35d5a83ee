import { type Flow, FlowStart } from '../../../forms/flow/Flow';
import { RequestKind } from '../../../forms/flow/RequestKind';
import { nameKnown } from '../../member';
import { PerBeneficiary } from '../../member/views';
import { Patient } from '../Patient';
import { RequestAuthorisationsAdditionalCodesPage } from './RequestAuthorisationsAdditionalCodesPage';
import { RequestAuthorisationsAdditionalNotesPage } from './RequestAuthorisationsAdditionalNotesPage';
import { RequestAuthorisationsAdmissionDatePage } from './RequestAuthorisationsAdmissionDatePage';
import { RequestAuthorisationsAdmissionReasonPage } from './RequestAuthorisationsAdmissionReasonPage';
import { RequestAuthorisationsAuthTypePage } from './RequestAuthorisationsAuthTypePage';
import { RequestAuthorisationsFacilityPage } from './RequestAuthorisationsFacilityPage';
import { RequestAuthorisationsInformationPage } from './RequestAuthorisationsInformationPage';
import { RequestAuthorisationsProviderPage } from './RequestAuthorisationsProviderPage';
import { RequestAuthorisationsSupportingDocPage } from './RequestAuthorisationsSupportingDocPage';
import { RequestAuthorisationsTermsConditionsPage } from './RequestAuthorisationsTermsConditionsPage';
import { hasProcedure, STAY_TITLE, type StayAnswers, submitData } from './stayRequest';

/** The message is "label\nnumber\nnext step". It has an authorisation number only when approved at once. */
function accepted(message: string | null) {
  const [label = '', number = '', next = ''] = (message ?? '').split('\n').map((line) => line.trim());
  const heading = message?.includes('Authorisation') ? 'Authorisation Approved' : 'Authorisation Requested';
  return { heading, reference: { label, number }, description: next };
}

export const RequestAuthorisationsBloc: Flow<StayAnswers> = {
  title: STAY_TITLE,
  request: new RequestKind('hospital stay', submitData, ({ dependantCode }) => dependantCode),
  header: ({ dependantCode }) => <Patient code={dependantCode} />,
  steps: {
    'request-authorisations': { page: RequestAuthorisationsInformationPage },
    'request-authorisations-terms-conditions': { page: RequestAuthorisationsTermsConditionsPage },
    'request-authorisations-authorisation-type-page': { page: RequestAuthorisationsAuthTypePage },
    'request-authorisations-admission-date': { page: RequestAuthorisationsAdmissionDatePage },
    // The query tells apart two steps that share a page.
    'request-authorisations-admission-reason-page?code=procedure': {
      page: (step) => <RequestAuthorisationsAdmissionReasonPage {...step} codeType="procedure" />,
      when: hasProcedure,
    },
    'request-authorisations-admission-reason-page': {
      page: (step) => <RequestAuthorisationsAdmissionReasonPage {...step} codeType="diagnosis" />,
    },
    'request-authorisations-additional-codes-page': { page: RequestAuthorisationsAdditionalCodesPage },
    'request-authorisations-practitioner': { page: RequestAuthorisationsProviderPage },
    'request-authorisations-facility': { page: RequestAuthorisationsFacilityPage },
    'request-authorisations-additional-notes': { page: RequestAuthorisationsAdditionalNotesPage },
    'request-authorisations-supporting-document-page': { page: RequestAuthorisationsSupportingDocPage },
    'request-authorisation-results-page': {
      person: ({ dependantCode }) => ({ label: 'Patient:', value: nameKnown(dependantCode) }),
      accepted,
      unknown: {
        whether: 'whether your request has arrived',
        advice: 'Please look at your authorisations before you ask again.',
      },
      refused: (message) => ({
        heading: 'Error',
        description:
          !message || message.includes('Error 502')
            ? 'We were unable to request your authorisation. Please and try again.'
            : message,
      }),
    },
  },
};

export const RequestAuthorisationsPage = () => (
  <PerBeneficiary
    title={STAY_TITLE}
    hint="Tap a dependant to request hospital authorisation."
    path="/request-authorisations"
    page={(code) => (
      <FlowStart
        flow={RequestAuthorisationsBloc}
        known={code ? { dependantCode: code } : {}}
        draft={`hospital ${code}`}
      />
    )}
  />
);
