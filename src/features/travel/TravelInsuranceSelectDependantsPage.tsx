import type { Beneficiary } from '../../clients/product/membership/BeneficiariesV2';
import { usePage } from '../../core/Nav';
import { getString } from '../../core/Variables';
import { byLabel } from '../../forms/byLabel';
import { useAnswers } from '../../forms/flow/useAnswers';
import { OptionList } from '../../forms/wizard/OptionList';
import { StepPage } from '../../forms/wizard/StepPage';
import { LoadState, useLoaded } from '../../kit/Load';
import { EmptyStateWidget } from '../../kit/prompts/EmptyStateWidget';
import { type PageProps, TITLE } from './TravelInsuranceBloc';

const nameOf = ({ name: { official } }: Beneficiary): string =>
  [official.given, official.family].filter(Boolean).join(' ');

export function TravelInsuranceSelectDependantsPage({ bloc }: PageProps) {
  const { close } = usePage();
  const [family, tryAgain] = useLoaded(() => bloc.getDependants(), null, 'fresh');
  if (family === 'loading' || family === 'no connection') {
    return <LoadState state={family} onRetry={tryAgain} onCancel={() => close()} />;
  }
  if (typeof family !== 'string') return <Travellers bloc={bloc} family={family} />;
  return (
    <EmptyStateWidget
      showAppBar
      title={TITLE}
      message="Could not load dependants"
      asset="assets/images/error.png"
      label={getString().tryAgain}
      onPress={tryAgain}
    />
  );
}

function Travellers({ bloc, family }: PageProps & { family: readonly Beneficiary[] }) {
  const keep = useAnswers(bloc);
  const selected = bloc.getData('selectedDependants') ?? [];
  const labels = byLabel(family, nameOf, ({ beneficiaryNumber }) => beneficiaryNumber);
  const toggle = (label: string) => {
    const tapped = labels.get(label);
    const others = selected.filter((one) => one !== tapped);
    keep({ selectedDependants: tapped && others.length === selected.length ? [...selected, tapped] : others });
  };
  // If a traveller is too old, `next` clears the selection. `keep` redraws the page.
  const goOn = async () => {
    await bloc.next('travel-insurance-select-dependants');
    keep({});
  };
  return (
    <StepPage
      way={bloc}
      name="travel-insurance-select-dependants"
      heading="Who is travelling?"
      sends
      buttonText="Next step"
      canGoOn={selected.length > 0}
      onNext={goOn}
    >
      <OptionList
        allowMultiple
        label="You can select more than one dependant"
        options={[...labels.keys()]}
        selection={[...labels].filter(([, one]) => selected.includes(one)).map(([label]) => label)}
        onPress={toggle}
      />
    </StepPage>
  );
}
