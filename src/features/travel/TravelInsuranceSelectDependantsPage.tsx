import type { Beneficiary } from '../../clients/product/membership/BeneficiariesV2';
import { usePage } from '../../core/Nav';
import { getString } from '../../core/Variables';
import { OptionList } from '../../forms/blocks/OptionList';
import { byLabel } from '../../forms/byLabel';
import type { StepProps } from '../../forms/flow/Flow';
import { StepPage } from '../../forms/flow/StepPage';
import { LoadState, useLoaded } from '../../kit/Load';
import { EmptyStateWidget } from '../../kit/prompts/EmptyStateWidget';
import { getDependants, isTravellerRefused, TRAVEL_TITLE, type Trip } from './travelInsurance';

const nameOf = ({ name: { official } }: Beneficiary): string =>
  [official.given, official.family].filter(Boolean).join(' ');

export function TravelInsuranceSelectDependantsPage(step: StepProps<Trip>) {
  const { close } = usePage();
  const [family, tryAgain] = useLoaded(getDependants, null, 'fresh');
  if (family === 'loading' || family === 'no connection') {
    return <LoadState state={family} onRetry={tryAgain} onCancel={() => close()} />;
  }
  if (typeof family !== 'string') return <Travellers {...step} family={family} />;
  return (
    <EmptyStateWidget
      showAppBar
      title={TRAVEL_TITLE}
      message="Could not load dependants"
      asset="assets/images/error.png"
      label={getString().tryAgain}
      onPress={tryAgain}
    />
  );
}

function Travellers({ answers, keep, next, family }: StepProps<Trip> & { family: readonly Beneficiary[] }) {
  const { selectedDependants: selected = [] } = answers;
  const numbers = selected.map(({ beneficiaryNumber }) => beneficiaryNumber);
  const labels = byLabel(family, nameOf, ({ beneficiaryNumber }) => beneficiaryNumber);
  const toggle = (label: string) => {
    const tapped = labels.get(label);
    const others = selected.filter(({ beneficiaryNumber }) => beneficiaryNumber !== tapped?.beneficiaryNumber);
    keep({ selectedDependants: tapped && others.length === selected.length ? [...selected, tapped] : others });
  };
  const goOn = async () => {
    await next();
    if (isTravellerRefused(answers)) keep({ selectedDependants: [] });
  };
  return (
    <StepPage heading="Who is travelling?" sends buttonText="Next step" canGoOn={selected.length > 0} onNext={goOn}>
      <OptionList
        allowMultiple
        label="You can select more than one dependant"
        options={[...labels.keys()]}
        selection={[...labels].filter(([, one]) => numbers.includes(one.beneficiaryNumber)).map(([label]) => label)}
        onPress={toggle}
      />
    </StepPage>
  );
}
