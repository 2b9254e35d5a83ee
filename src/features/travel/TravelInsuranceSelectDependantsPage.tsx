import type { Beneficiary } from '../../clients/product/membership/BeneficiariesV2';
import { usePage } from '../../core/Nav';
import { getString } from '../../core/Variables';
import { useAnswers } from '../../forms/flow/useAnswers';
import { OptionList } from '../../forms/wizard/OptionList';
import { LoadState, useLoaded } from '../../kit/Load';
import { EmptyStateWidget } from '../../kit/prompts/EmptyStateWidget';
import { type PageProps, TITLE, TravelInsuranceStepPage } from './TravelInsuranceStepPage';

const nameOf = ({ name: { official } }: Beneficiary): string =>
  [official.given, official.family].filter(Boolean).join(' ');

/** Two of one name are told apart by their numbers. */
const labelsOf = (family: readonly Beneficiary[]): string[] =>
  family.map((one) => {
    const name = nameOf(one);
    const isShared = family.some((other) => other !== one && nameOf(other) === name);
    return isShared ? `${name} (${one.beneficiaryNumber})` : name;
  });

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
  const labels = labelsOf(family);
  const toggle = (label: string) => {
    const tapped = family.filter((_, index) => labels[index] === label);
    const others = selected.filter((one) => !tapped.includes(one));
    keep({ selectedDependants: others.length < selected.length ? others : [...selected, ...tapped] });
  };
  // Somebody too old for the trip takes the whole choice back: the page must show it when the member returns.
  const goOn = async () => {
    await bloc.next('travel-insurance-select-dependants');
    keep({});
  };
  return (
    <TravelInsuranceStepPage sends step={3} heading="Who is travelling?" canGoOn={selected.length > 0} onNext={goOn}>
      <OptionList
        allowMultiple
        label="You can select more than one dependant"
        options={labels}
        selection={labels.filter((_, index) => family[index] && selected.includes(family[index]))}
        onPress={toggle}
      />
    </TravelInsuranceStepPage>
  );
}
