import { useState } from 'react';
import { Flow } from '../../../forms/flow/Flow';
import { useFlowStart } from '../../../forms/flow/useFlowStart';
import { PerBeneficiary } from '../../member/views';
import { nameKnown } from '../Patient';
import { RequestAuthorisationsAdditionalCodesPage } from './RequestAuthorisationsAdditionalCodesPage';
import { RequestAuthorisationsAdditionalNotesPage } from './RequestAuthorisationsAdditionalNotesPage';
import { RequestAuthorisationsAdmissionDatePage } from './RequestAuthorisationsAdmissionDatePage';
import { RequestAuthorisationsAdmissionReasonPage } from './RequestAuthorisationsAdmissionReasonPage';
import { RequestAuthorisationsAuthTypePage } from './RequestAuthorisationsAuthTypePage';
import {
  type Answers,
  DIAGNOSIS,
  hasProcedure,
  PROCEDURE,
  type RequestAuthorisationsBloc,
  type Step,
  submitData,
  TITLE,
} from './RequestAuthorisationsBloc';
import { RequestAuthorisationsFacilityPage } from './RequestAuthorisationsFacilityPage';
import { RequestAuthorisationsInformationPage } from './RequestAuthorisationsInformationPage';
import { RequestAuthorisationsProviderPage } from './RequestAuthorisationsProviderPage';
import { RequestAuthorisationsSupportingDocPage } from './RequestAuthorisationsSupportingDocPage';
import { RequestAuthorisationsTermsConditionsPage } from './RequestAuthorisationsTermsConditionsPage';

/** The message is "label\nnumber\nnext step". It has an authorisation number only when approved at once. */
function accepted(message: string | null) {
  const [label = '', number = '', next = ''] = (message ?? '').split('\n').map((line) => line.trim());
  const heading = message?.includes('Authorisation') ? 'Authorisation Approved' : 'Authorisation Requested';
  return { heading, reference: { label, number }, description: next };
}

/** One flow for each request: a message may open a request for another person above this one. */
function newRequest(): RequestAuthorisationsBloc {
  const bloc: RequestAuthorisationsBloc = new Flow<Answers, Step>(
    'hospital stay',
    {
      'request-authorisations': { page: () => <RequestAuthorisationsInformationPage bloc={bloc} /> },
      'request-authorisations-terms-conditions': {
        page: () => <RequestAuthorisationsTermsConditionsPage bloc={bloc} />,
      },
      'request-authorisations-authorisation-type-page': {
        page: () => <RequestAuthorisationsAuthTypePage bloc={bloc} />,
      },
      'request-authorisations-admission-date': {
        page: () => <RequestAuthorisationsAdmissionDatePage bloc={bloc} />,
        next: (answers) => (hasProcedure(answers) ? PROCEDURE : DIAGNOSIS),
      },
      [PROCEDURE]: {
        page: () => <RequestAuthorisationsAdmissionReasonPage bloc={bloc} codeType="procedure" name={PROCEDURE} />,
      },
      [DIAGNOSIS]: {
        page: () => <RequestAuthorisationsAdmissionReasonPage bloc={bloc} codeType="diagnosis" name={DIAGNOSIS} />,
      },
      'request-authorisations-additional-codes-page': {
        page: () => <RequestAuthorisationsAdditionalCodesPage bloc={bloc} />,
      },
      'request-authorisations-practitioner': { page: () => <RequestAuthorisationsProviderPage bloc={bloc} /> },
      'request-authorisations-facility': { page: () => <RequestAuthorisationsFacilityPage bloc={bloc} /> },
      'request-authorisations-additional-notes': {
        page: () => <RequestAuthorisationsAdditionalNotesPage bloc={bloc} />,
      },
      'request-authorisations-supporting-document-page': {
        page: () => <RequestAuthorisationsSupportingDocPage bloc={bloc} />,
      },
      'request-authorisation-results-page': {
        patient: ({ dependantCode }) => nameKnown(dependantCode),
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
    { title: TITLE, send: submitData, subject: ({ dependantCode }) => dependantCode },
  );
  return bloc;
}

function NewRequest({ dependantCode }: { dependantCode: string | null }) {
  const [bloc] = useState(newRequest);
  const draftNotice = useFlowStart(bloc, dependantCode ? { dependantCode } : {}, `hospital ${dependantCode}`);
  return <RequestAuthorisationsInformationPage bloc={bloc} draftNotice={draftNotice} />;
}

export const RequestAuthorisationsPage = () => (
  <PerBeneficiary
    title={TITLE}
    hint="Tap a dependant to request hospital authorisation."
    path="/request-authorisations"
    page={(code) => <NewRequest dependantCode={code} />}
  />
);
