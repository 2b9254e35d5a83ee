import type { MedicationAuthorization } from '../../../clients/product/authorisations/ChronicAuthorisation';
import { formatDay } from '../../../core/days';
import { Nav } from '../../../core/Nav';
import { AppBarWidget } from '../../../kit/AppBarWidget';
import { LabelledValue } from '../../../kit/LabelledValue';
import { ListHeaderWidget } from '../../../kit/lists/ListHeaderWidget';
import { ListRow } from '../../../kit/lists/ListRow';
import { RowList } from '../../../kit/lists/RowList';
import { Page } from '../../../kit/Page';
import { EmptySection } from '../../../kit/prompts/EmptySection';
import { ChronicAuthorisationsMedicationDetailsPage } from './ChronicAuthorisationsMedicationDetailsPage';

interface Props {
  authorisation: MedicationAuthorization;
}

export const ChronicAuthorisationsMedicationPage = ({ authorisation: { diagnosis, provider, medication } }: Props) => (
  <Page flush scrolls={false} appBar={<AppBarWidget title="Authorisations" />}>
    <RowList
      header={<ListHeaderWidget title={diagnosis.diagnosisDisplay ?? ''} />}
      nothing={<EmptySection message="No medicines" />}
      items={medication}
      keyOf={({ medicationName }) => medicationName}
      row={(medicine) => (
        <ListRow
          title={medicine.medicationName ?? ''}
          onPress={() =>
            void Nav.push(
              '/chronic-authorisations-medication-directions',
              <ChronicAuthorisationsMedicationDetailsPage medicine={medicine} />,
            )
          }
        >
          <LabelledValue label="Practitioner:" value={provider.providerDisplay ?? ''} />
          <LabelledValue label="Valid from" value={formatDay(medicine.startDate)} />
        </ListRow>
      )}
    />
  </Page>
);
