import Plus from 'lucide-react-native/icons/plus';
import { getICD10CodeDescription } from '../../../clients/administrator/lookups';
import { useAnswers } from '../../../forms/flow/useAnswers';
import { DeletableListWidget } from '../../../forms/wizard/DeletableListWidget';
import { InvitationTile } from '../../../forms/wizard/InvitationTile';
import { LoadingPage } from '../../../kit/loading/LoadingPage';
import { formatCode, INVALID_CODE } from './codes';
import { HospitalStepPage } from './HospitalStepPage';
import { admissionDay, type PageProps } from './RequestAuthorisationsBloc';
import { useLookup } from './useLookup';
import { YesNo } from './YesNo';

const question = {
  label: 'Enter your code below',
  hint: 'ICD-10 code',
  buttonText: 'Check code',
  notFound: INVALID_CODE,
};

export function RequestAuthorisationsAdditionalCodesPage({ bloc }: PageProps) {
  const keep = useAnswers(bloc);
  const { ask, waiting } = useLookup();
  const hasMore = bloc.getData('hasMoreCodes');
  const codes = bloc.getData('additionalCodes') ?? [];
  const getICD10Code = async () => {
    const found = await ask(question, (text) => getICD10CodeDescription(admissionDay(bloc), text));
    if (found) keep({ additionalCodes: [...codes, found] });
  };
  return (
    <LoadingPage {...waiting}>
      <HospitalStepPage
        way={bloc}
        name="request-authorisations-additional-codes-page"
        heading="Would you like to add any additional codes?"
        description="You may enter one or more additional ICD-10 codes for chronic illnesses or conditions."
        canGoOn={hasMore ? codes.length > 0 : hasMore === false}
      >
        <YesNo answer={hasMore} onChanged={(hasMoreCodes) => keep({ hasMoreCodes })}>
          <InvitationTile icon={Plus} text="Tap to add a code" onPress={() => void getICD10Code()} />
          <DeletableListWidget
            label="Additional codes"
            items={codes.map(formatCode)}
            onDelete={(_, deleted) => keep({ additionalCodes: codes.filter((_code, index) => index !== deleted) })}
          />
        </YesNo>
      </HospitalStepPage>
    </LoadingPage>
  );
}
