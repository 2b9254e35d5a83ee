import Plus from 'lucide-react-native/icons/plus';
import { getICD10CodeDescription, getProcedureCodeDescription } from '../../../clients/administrator/lookups';
import { DeletableListWidget } from '../../../forms/blocks/DeletableListWidget';
import { InvitationTile } from '../../../forms/blocks/InvitationTile';
import type { StepProps } from '../../../forms/flow/Flow';
import { StepPage } from '../../../forms/flow/StepPage';
import { LoadingPage } from '../../../kit/loading/LoadingPage';
import { codeQuestion, formatCode } from './codes';
import { admissionDay, type StayAnswers } from './stayRequest';
import { useLookup } from './useLookup';

const kinds = {
  procedure: { article: 'a', code: 'procedure code', hint: 'Procedure code', find: getProcedureCodeDescription },
  diagnosis: { article: 'an', code: 'ICD-10 code', hint: 'ICD-10 code', find: getICD10CodeDescription },
};

interface Props extends StepProps<StayAnswers> {
  codeType: keyof typeof kinds;
}

export function RequestAuthorisationsAdmissionReasonPage({ answers, keep, codeType }: Props) {
  const { ask, waiting } = useLookup();
  const { article, code, hint, find } = kinds[codeType];
  const reason = answers[codeType];
  const getICD10Code = async () => {
    const question = { ...codeQuestion, title: `Enter your ${code}`, hint };
    const found = await ask(question, (text) => find(admissionDay(answers), text));
    if (found) keep({ [codeType]: found });
  };
  return (
    <LoadingPage {...waiting}>
      <StepPage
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
      </StepPage>
    </LoadingPage>
  );
}
