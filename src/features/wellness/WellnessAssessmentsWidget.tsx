import { View } from 'react-native';
import { SvgUri } from 'react-native-svg';
import { getHealthRecords } from '../../clients/virtual-care/healthRecords';
import type { Consultation } from '../../clients/virtual-care/healthRecords/HealthRecord';
import { logData } from '../../core/log/usageLog';
import { Nav } from '../../core/Nav';
import { own } from '../../core/records';
import { configuration } from '../../core/Variables';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { LoadPage } from '../../kit/LoadPage';
import { ListRow } from '../../kit/lists/ListRow';
import { EmptySection } from '../../kit/prompts/EmptySection';
import { iconTile } from '../../kit/theme/layout';
import { usePrefetch } from '../../kit/usePrefetch';

const REPORT = '/wellness-report';

export function WellnessAssessmentsWidget() {
  usePrefetch(REPORT);
  return (
    <LoadPage from={getHealthRecords} appBar={<AppBarWidget title="Health records" />}>
      {({ consultations }) =>
        consultations.length === 0 ? (
          <EmptySection message="No health records found" />
        ) : (
          <View>
            {consultations.map((visit, index) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: one day may have two visits of a kind
              <Visit key={index} visit={visit} />
            ))}
          </View>
        )
      }
    </LoadPage>
  );
}

function Visit({ visit }: { visit: Consultation }) {
  const { serviceName, visitDate, assessmentID } = visit;
  const open = () => {
    // Keeps measurements out of the usage log.
    const { consultationServiceMeasurements, ...counted } = visit.toMap();
    void logData('/personal-health-records', counted);
    void Nav.push(`${REPORT}?${new URLSearchParams({ assessmentID: assessmentID ?? '' })}`, null, serviceName);
  };
  return (
    <ListRow
      title={serviceName ?? ''}
      description={visitDate}
      start={<ServicePicture serviceName={serviceName} />}
      onPress={open}
    />
  );
}

/** Some editions have a picture for a service. The space stays empty until it has loaded. */
function ServicePicture({ serviceName }: Pick<Consultation, 'serviceName'>) {
  const name = serviceName?.toLowerCase().replaceAll(' ', '_') ?? '';
  const address = own(configuration().assets ?? {}, name);
  return (
    typeof address === 'string' && (
      <View aria-hidden style={iconTile}>
        <SvgUri uri={address} width={iconTile.width} height={iconTile.height} onError={() => {}} />
      </View>
    )
  );
}
