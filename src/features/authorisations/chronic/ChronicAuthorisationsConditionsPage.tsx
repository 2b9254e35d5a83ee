import { getChronicAuthorisations } from '../../../clients/product/authorisations';
import type { MedicationAuthorization } from '../../../clients/product/authorisations/ChronicAuthorisation';
import type { DependantCode } from '../../../core/memberNumber';
import { Nav } from '../../../core/Nav';
import { boldText } from '../../../core/style';
import { AppBarWidget } from '../../../kit/AppBarWidget';
import { WideButtonPrimarySolid } from '../../../kit/buttons/WideButtonPrimarySolid';
import { LabelledValue } from '../../../kit/LabelledValue';
import { LoadState, useLoaded } from '../../../kit/Load';
import { ListHeaderWidget } from '../../../kit/lists/ListHeaderWidget';
import { ListRow } from '../../../kit/lists/ListRow';
import { RowList } from '../../../kit/lists/RowList';
import { Page } from '../../../kit/Page';
import { EmptySection } from '../../../kit/prompts/EmptySection';
import { Text } from '../../../kit/Text';
import { nameKnown } from '../Patient';
import { ChronicAuthorisationsMedicationPage } from './ChronicAuthorisationsMedicationPage';

interface Props {
  /** The beneficiary. With null the back end chooses. */
  code: DependantCode | null;
}

const nothing = <EmptySection message="No authorisations found." />;

function ChronicAuthorisationsConditionsPage({ code }: Props) {
  const [known, tryAgain] = useLoaded(getChronicAuthorisations, code);
  const isThere = typeof known !== 'string';
  return (
    <Page
      flush
      scrolls={false}
      appBar={<AppBarWidget title="Authorisations" />}
      pinned={
        isThere && (
          <WideButtonPrimarySolid
            label="Request Chronic Authorisation"
            onPress={() => void Nav.push('/request-chronic-authorisations')}
          />
        )
      }
    >
      {isThere && <Conditions patient={nameKnown(code)} conditions={known.medicationAuthorizations} />}
      {known === 'not found' && nothing}
      {!isThere && known !== 'not found' && <LoadState state={known} onRetry={tryAgain} />}
    </Page>
  );
}

export const openConditions = (code: DependantCode | null): Promise<unknown> =>
  Nav.push('/chronic-authorisations-conditions-page', <ChronicAuthorisationsConditionsPage code={code} />);

interface ConditionsProps {
  patient: string;
  conditions: readonly MedicationAuthorization[];
}

const Conditions = ({ patient, conditions }: ConditionsProps) => (
  <RowList
    header={<ListHeaderWidget title="Chronic conditions" subtitle={patient} />}
    nothing={nothing}
    items={conditions}
    keyOf={({ diagnosis }) => diagnosis.diagnosisDisplay}
    row={(condition) => {
      const { diagnosis, provider, medication, isPMB } = condition;
      return (
        <ListRow
          title={diagnosis.diagnosisDisplay ?? ''}
          onPress={() =>
            void Nav.push(
              '/chronic-authorisations-medication',
              <ChronicAuthorisationsMedicationPage authorisation={condition} />,
            )
          }
        >
          <LabelledValue label="Practitioner:" value={provider.providerDisplay ?? ''} />
          <MedicineCount count={medication.length} />
          {isPMB && <Text style={boldText}>PMB</Text>}
        </ListRow>
      );
    }}
  />
);

function MedicineCount({ count }: { count: number }) {
  if (count === 0) return <Text>No medicines</Text>;
  return (
    <Text>
      <Text style={boldText}>{count}</Text>
      {count === 1 ? ' medicine' : ' medicines'}
    </Text>
  );
}
