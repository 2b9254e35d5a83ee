import { type ReactElement, useState } from 'react';
import { Flow } from '../../../forms/flow/Flow';
import { ResultPage } from '../../../forms/flow/ResultPage';
import { useFlowStart } from '../../../forms/flow/useFlowStart';
import { PerBeneficiary } from '../../member/views';
import { nameKnown } from '../Patient';
import { RequestAuthorisationsAdditionalCodesPage } from './RequestAuthorisationsAdditionalCodesPage';
import { RequestAuthorisationsAdditionalNotesPage } from './RequestAuthorisationsAdditionalNotesPage';
import { RequestAuthorisationsAdmissionDatePage } from './RequestAuthorisationsAdmissionDatePage';
import { RequestAuthorisationsAdmissionReasonPage } from './RequestAuthorisationsAdmissionReasonPage';
import { RequestAuthorisationsAuthTypePage } from './RequestAuthorisationsAuthTypePage';
import {
  DIAGNOSIS,
  hasProcedure,
  type PageProps,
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

const step = (page: () => ReactElement, next: Step | null) => ({ page, next: () => next });

/** One flow for each request: a message may open a request for another person above this one. */
function newRequest(): RequestAuthorisationsBloc {
  const bloc: RequestAuthorisationsBloc = new Flow(
    {
      'request-authorisations': step(
        () => <RequestAuthorisationsInformationPage bloc={bloc} />,
        'request-authorisations-terms-conditions',
      ),
      'request-authorisations-terms-conditions': step(
        () => <RequestAuthorisationsTermsConditionsPage bloc={bloc} />,
        'request-authorisations-authorisation-type-page',
      ),
      'request-authorisations-authorisation-type-page': step(
        () => <RequestAuthorisationsAuthTypePage bloc={bloc} />,
        'request-authorisations-admission-date',
      ),
      'request-authorisations-admission-date': {
        page: () => <RequestAuthorisationsAdmissionDatePage bloc={bloc} />,
        next: (answers) => (hasProcedure(answers) ? PROCEDURE : DIAGNOSIS),
      },
      [PROCEDURE]: step(
        () => <RequestAuthorisationsAdmissionReasonPage bloc={bloc} codeType="procedure" name={PROCEDURE} />,
        DIAGNOSIS,
      ),
      [DIAGNOSIS]: step(
        () => <RequestAuthorisationsAdmissionReasonPage bloc={bloc} codeType="diagnosis" name={DIAGNOSIS} />,
        'request-authorisations-additional-codes-page',
      ),
      'request-authorisations-additional-codes-page': step(
        () => <RequestAuthorisationsAdditionalCodesPage bloc={bloc} />,
        'request-authorisations-practitioner',
      ),
      'request-authorisations-practitioner': step(
        () => <RequestAuthorisationsProviderPage bloc={bloc} />,
        'request-authorisations-facility',
      ),
      'request-authorisations-facility': step(
        () => <RequestAuthorisationsFacilityPage bloc={bloc} />,
        'request-authorisations-additional-notes',
      ),
      'request-authorisations-additional-notes': step(
        () => <RequestAuthorisationsAdditionalNotesPage bloc={bloc} />,
        'request-authorisations-supporting-document-page',
      ),
      'request-authorisations-supporting-document-page': step(
        () => <RequestAuthorisationsSupportingDocPage bloc={bloc} />,
        'request-authorisation-results-page',
      ),
      'request-authorisation-results-page': step(() => <RequestAuthorisationsResultsPage bloc={bloc} />, null),
    },
    { title: TITLE, send: submitData, subject: ({ dependantCode }) => dependantCode },
  );
  return bloc;
}

/** The message is "label\nnumber\nnext step". It has an authorisation number only when approved at once. */
function accepted(message: string | null) {
  const [label = '', number = '', next = ''] = (message ?? '').split('\n').map((line) => line.trim());
  const heading = message?.includes('Authorisation') ? 'Authorisation Approved' : 'Authorisation Requested';
  return { heading, reference: { label, number }, description: next };
}

function RequestAuthorisationsResultsPage({ bloc }: PageProps) {
  // Read once: the answers are cleared when the request is accepted.
  const [patient] = useState(() => nameKnown(bloc.getData('dependantCode')));
  return (
    <ResultPage
      title={TITLE}
      patient={patient}
      send={() => bloc.submitData()}
      accepted={accepted}
      unknown={{
        whether: 'whether your request has arrived',
        advice: 'Please look at your authorisations before you ask again.',
      }}
      refused={(message) => ({
        heading: 'Error',
        description:
          !message || message.includes('Error 502')
            ? 'We were unable to request your authorisation. Please and try again.'
            : message,
      })}
    />
  );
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
