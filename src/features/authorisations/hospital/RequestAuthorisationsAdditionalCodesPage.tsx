import Plus from 'lucide-react-native/icons/plus';
import { getICD10CodeDescription } from '../../../clients/administrator/lookups';
import { DeletableListWidget } from '../../../forms/blocks/DeletableListWidget';
import { InvitationTile } from '../../../forms/blocks/InvitationTile';
import { YesNo } from '../../../forms/blocks/YesNo';
import type { StepProps } from '../../../forms/flow/Flow';
import { StepPage } from '../../../forms/flow/StepPage';
import { LoadingPage } from '../../../kit/loading/LoadingPage';
import { codeQuestion, formatCode } from './codes';
import { admissionDay, type StayAnswers } from './stayRequest';
import { useLookup } from './useLookup';

const question = { ...codeQuestion, hint: 'ICD-10 code' };

export function RequestAuthorisationsAdditionalCodesPage({ answers, keep }: StepProps<StayAnswers>) {
  const { ask, waiting } = useLookup();
  const hasMore = answers.hasMoreCodes;
  const codes = answers.additionalCodes ?? [];
  const getICD10Code = async () => {
    const found = await ask(question, (text) => getICD10CodeDescription(admissionDay(answers), text));
    if (found) keep({ additionalCodes: [...codes, found] });
  };
  return (
    <LoadingPage {...waiting}>
      <StepPage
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
      </StepPage>
    </LoadingPage>
  );
}
