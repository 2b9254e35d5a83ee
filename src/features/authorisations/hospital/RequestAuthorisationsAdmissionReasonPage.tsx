import Plus from 'lucide-react-native/icons/plus';
import { getICD10CodeDescription, getProcedureCodeDescription } from '../../../clients/administrator/lookups';
import { useAnswers } from '../../../forms/flow/useAnswers';
import { DeletableListWidget } from '../../../forms/wizard/DeletableListWidget';
import { InvitationTile } from '../../../forms/wizard/InvitationTile';
import { LoadingPage } from '../../../kit/loading/LoadingPage';
import { formatCode, INVALID_CODE } from './codes';
import { HospitalStepPage } from './HospitalStepPage';
import { admissionDay, type PageProps, type Step } from './RequestAuthorisationsBloc';
import { useLookup } from './useLookup';

const kinds = {
  procedure: { article: 'a', code: 'procedure code', hint: 'Procedure code', find: getProcedureCodeDescription },
  diagnosis: { article: 'an', code: 'ICD-10 code', hint: 'ICD-10 code', find: getICD10CodeDescription },
};

interface Props extends PageProps {
  codeType: keyof typeof kinds;
  name: Step;
}

export function RequestAuthorisationsAdmissionReasonPage({ bloc, codeType, name }: Props) {
  const keep = useAnswers(bloc);
  const { ask, waiting } = useLookup();
  const { article, code, hint, find } = kinds[codeType];
  const reason = bloc.getData(codeType);
  const getICD10Code = async () => {
    const question = { title: `Enter your ${code}`, label: 'Enter your code below', hint, buttonText: 'Check code' };
    const found = await ask({ ...question, notFound: INVALID_CODE }, (text) => find(admissionDay(bloc), text));
    if (found) keep({ [codeType]: found });
  };
  return (
    <LoadingPage {...waiting}>
      <HospitalStepPage
        way={bloc}
        name={name}
        heading={`Please enter the ${code} for the main reason for admission/scan`}
        description={`Please enter ${article} ${code} that represents the reason for your admission/scan. If you are unsure, please check with your healthcare provider.`}
        canGoOn={Boolean(reason)}
      >
        <InvitationTile icon={Plus} text="Tap to add a code" onPress={() => void getICD10Code()} />
        <DeletableListWidget
          label="Reason for admission code"
          items={reason ? [formatCode(reason)] : []}
          onDelete={() => keep({ [codeType]: null })}
        />
      </HospitalStepPage>
    </LoadingPage>
  );
}
