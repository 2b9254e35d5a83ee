import { getChronicAuthorisations } from '../../../clients/product/authorisations';
import type { MedicationAuthorization } from '../../../clients/product/authorisations/ChronicAuthorisation';
import { type DependantCode, PRINCIPAL } from '../../../core/memberNumber';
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
import { getBeneficiaries, getBeneficiaryNumber, isCurrentUserOrPrimary, nameKnown } from '../../member';
import { noneIfNotFound } from '../noneIfNotFound';
import { ChronicAuthorisationsMedicationPage } from './ChronicAuthorisationsMedicationPage';

interface Props {
  /** Null for everybody whose conditions the member may see. */
  code: DependantCode | null;
}

async function loadConditions(code: DependantCode | null): Promise<readonly MedicationAuthorization[]> {
  const conditions = await noneIfNotFound(
    getChronicAuthorisations(code).then(({ medicationAuthorizations }) => medicationAuthorizations),
  );
  // The back end may answer for the whole family, whoever asks.
  if (code) return conditions.filter(({ dependantCode }) => (dependantCode ?? code) === code);
  await Promise.all([getBeneficiaryNumber(), getBeneficiaries()]);
  return conditions.filter(({ dependantCode }) => isCurrentUserOrPrimary(dependantCode ?? PRINCIPAL));
}

function ChronicAuthorisationsConditionsPage({ code }: Props) {
  const [conditions, tryAgain] = useLoaded(loadConditions, code);
  const isThere = typeof conditions !== 'string';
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
      {isThere ? (
        <Conditions code={code} conditions={conditions} />
      ) : (
        <LoadState state={conditions} onRetry={tryAgain} />
      )}
    </Page>
  );
}

export const openConditions = (code: DependantCode | null): Promise<unknown> =>
  Nav.push('/chronic-authorisations-conditions-page', <ChronicAuthorisationsConditionsPage code={code} />);

interface ConditionsProps extends Props {
  conditions: readonly MedicationAuthorization[];
}

const Conditions = ({ code, conditions }: ConditionsProps) => (
  <RowList
    header={<ListHeaderWidget title="Chronic conditions" subtitle={nameKnown(code)} />}
    nothing={<EmptySection message="No authorisations found." />}
    items={conditions}
    keyOf={({ diagnosis }) => diagnosis.diagnosisDisplay}
    row={(condition) => {
      const { dependantCode, diagnosis, provider, medication, isPMB } = condition;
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
          {!code && <LabelledValue label="Patient:" value={nameKnown(dependantCode)} />}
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
