import { getPreAuthorisations, medicationAuthorisations } from '../../clients/administrator/authorisations';
import { formatDay } from '../../core/days';
import { icons } from '../../core/icons';
import { toSentenceCase } from '../../core/utils';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { LabelledValue } from '../../kit/LabelledValue';
import { LoadState, useLoaded } from '../../kit/Load';
import { ListRow } from '../../kit/lists/ListRow';
import { RowList } from '../../kit/lists/RowList';
import { LoadingPage } from '../../kit/loading/LoadingPage';
import { Page } from '../../kit/Page';
import { EmptySection } from '../../kit/prompts/EmptySection';
import { LoadFailed } from '../../kit/prompts/LoadFailed';
import { showError } from '../../kit/prompts/showError';
import { Text } from '../../kit/Text';
import { useTask } from '../../kit/useTask';
import { getBeneficiaryNumber } from '../member';
import { authorisationStatusKind } from './describe';
import { patientName } from './Patient';
import { hasStayPage, openStay, stayAddress } from './stayDetails';

interface DisplayItem {
  patient: string;
  title: string;
  subtitle: string;
  detail: string;
  /** Missing for a stay: only its details page shows it. */
  status?: string;
  icon: number;
  /** Fetches the URL of the details page. */
  details?: () => Promise<string>;
}

/** Only the signed-in member's own. */
async function medicines(): Promise<DisplayItem[]> {
  const beneficiaryNumber = await getBeneficiaryNumber();
  const [authorised, patient] = await Promise.all([
    medicationAuthorisations(beneficiaryNumber),
    patientName(beneficiaryNumber),
  ]);
  return authorised.flatten().flatMap(({ medication: [medicine], providerDisplay, serviceDate, status }) =>
    medicine
      ? {
          patient,
          title: toSentenceCase(medicine.display),
          subtitle: toSentenceCase(providerDisplay),
          detail: serviceDate ? formatDay(serviceDate) : '',
          status: toSentenceCase(status),
          icon: icons.pill,
        }
      : [],
  );
}

async function stays(): Promise<DisplayItem[]> {
  const code = await getBeneficiaryNumber();
  const [{ authorisations }, patient] = await Promise.all([getPreAuthorisations(code), patientName(code)]);
  return authorisations.map((stay) => ({
    patient: stay.name ?? patient,
    title: 'Hospital Authorisation',
    subtitle: 'Authorisation no:',
    detail: toSentenceCase(stay.number),
    icon: icons.shield,
    details: hasStayPage() ? () => stayAddress(code, stay) : undefined,
  }));
}

/** If one of the two requests fails, the other's items are still shown. */
async function loadItems() {
  const kinds = await Promise.allSettled([medicines(), stays()]);
  const items = kinds.flatMap((kind) => (kind.status === 'fulfilled' ? kind.value : []));
  const failure = kinds.find((kind) => kind.status === 'rejected');
  if (failure && items.length === 0) throw failure.reason;
  return { items, isComplete: !failure };
}

export function AuthorisationsPageV2() {
  const [loaded, tryAgain] = useLoaded(loadItems);
  const task = useTask();
  const open = async (details: () => Promise<string>) => {
    try {
      openStay(await task.run(details));
    } catch (failure) {
      await showError(failure);
    }
  };
  return (
    <LoadingPage task={task} cancellable>
      <Page flush scrolls={false} appBar={<AppBarWidget title="Authorisations" showHelpButton={false} />}>
        {typeof loaded === 'string' ? (
          <LoadState state={loaded} onRetry={tryAgain} />
        ) : (
          <RowList
            items={loaded.items}
            keyOf={({ title, detail }) => `${title} ${detail}`}
            header={loaded.isComplete ? undefined : <LoadFailed onRetry={tryAgain} />}
            nothing={<EmptySection message="No Authorisations" />}
            row={({ patient, title, subtitle, detail, status, icon, details }) => (
              <ListRow
                icon={icon}
                title={title}
                description={subtitle}
                status={status ? { kind: authorisationStatusKind({ status }), label: status } : undefined}
                wayOn={details && 'Check status'}
                onPress={details && (() => void open(details))}
              >
                <Text>{detail}</Text>
                <LabelledValue label="Patient:" value={patient} />
              </ListRow>
            )}
          />
        )}
      </Page>
    </LoadingPage>
  );
}
