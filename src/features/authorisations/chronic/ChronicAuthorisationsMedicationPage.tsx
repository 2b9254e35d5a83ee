import type { MedicationAuthorization } from '../../../clients/product/authorisations/ChronicAuthorisation';
import { Nav } from '../../../core/Nav';
import { spellDay } from '../../../forms/pickers/days';
import { AppBarWidget } from '../../../kit/AppBarWidget';
import { Fact } from '../../../kit/Fact';
import { ListHeaderWidget } from '../../../kit/lists/ListHeaderWidget';
import { ListRow } from '../../../kit/lists/ListRow';
import { SimpleListWidget } from '../../../kit/lists/SimpleListWidget';
import { Page } from '../../../kit/Page';
import { Nothing } from '../../../kit/prompts/Nothing';
import { ChronicAuthorisationsMedicationDetailsPage } from './ChronicAuthorisationsMedicationDetailsPage';

interface Props {
  authorisation: MedicationAuthorization;
}

/** The medicine that was authorised for one chronic condition. */
export const ChronicAuthorisationsMedicationPage = ({ authorisation: { diagnosis, provider, medication } }: Props) => (
  <Page flush scrolls={false} appBar={<AppBarWidget title="Authorisations" />}>
    <SimpleListWidget
      header={<ListHeaderWidget title={diagnosis.diagnosisDisplay ?? ''} />}
      nothing={<Nothing message="No medicines" />}
      itemCount={medication.length}
      rowBuilder={(index) => {
        const medicine = medication[index];
        if (!medicine) return null;
        return (
          <ListRow
            title={medicine.medicationName ?? ''}
            onPress={() =>
              void Nav.push(
                '/chronic-authorisations-medication-directions',
                <ChronicAuthorisationsMedicationDetailsPage medicine={medicine} />,
              )
            }
          >
            <Fact label="Practitioner:" value={provider.providerDisplay ?? ''} />
            <Fact label="Valid from" value={spellDay(medicine.startDate)} />
          </ListRow>
        );
      }}
    />
  </Page>
);
