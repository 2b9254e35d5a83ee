import { useEffect, useEffectEvent } from 'react';
import { StyleSheet } from 'react-native';
import type { Specialty } from '../../../core/models/Specialty';
import { Nav, usePage } from '../../../core/Nav';
import { boldText, getColor, largeText, textStyleColor } from '../../../core/style';
import { toSentenceCase } from '../../../core/utils';
import { getString } from '../../../core/Variables';
import { AppBarWidget } from '../../../kit/AppBarWidget';
import { Load } from '../../../kit/Load';
import { Page } from '../../../kit/Page';
import { Text } from '../../../kit/Text';
import { ChoiceBand } from '../ChoiceBand';
import { loadSpecialties } from '../loadSpecialties';
import { SpecialtyList } from '../SpecialtyList';

const KEY = 'ProviderSelectorWidget';

interface Props {
  /** Lists its sub-specialities. Without it, all specialities. */
  parent?: Specialty;
  callback: (specialty: Specialty) => void;
}

/** Asks what kind of doctor the member needs, level by level. */
export function ProviderSelectorWidget({ parent, callback }: Props) {
  const { close } = usePage();
  const { findAProvider, chooseSpecialty, showingResultsFrom } = getString();
  const choose = (specialty: Specialty) => {
    if (specialty.subSpecialties) ProviderSelectorWidget.nav(callback, specialty);
    else callback(specialty);
  };
  return (
    <Page
      background={getColor(KEY, 'color5')}
      appBar={<AppBarWidget title={findAProvider} backgroundColor={getColor(KEY, 'color1')} />}
      band={
        parent && (
          <ChoiceBand
            styleKey={KEY}
            label={`${toSentenceCase(showingResultsFrom)}:`}
            choice={toSentenceCase(parent.name)}
            onPress={() => close()}
          />
        )
      }
    >
      {parent ? (
        <SpecialtyList specialties={parent.subSpecialties ?? []} onPress={choose} />
      ) : (
        <>
          <Text heading={2} style={[largeText, boldText, textStyleColor(KEY, 'color7'), styles.question]}>
            {chooseSpecialty}
          </Text>
          <Load from={loadSpecialties}>
            {(specialties) => {
              const [only, ...others] = specialties;
              if (only && others.length === 0) return <Skip to={() => callback(only)} />;
              return <SpecialtyList specialties={specialties} onPress={choose} />;
            }}
          </Load>
        </>
      )}
    </Page>
  );
}

/** With a single speciality there is nothing to choose: the next page replaces this one. */
function Skip({ to }: { to: () => void }) {
  const { close } = usePage();
  const skip = useEffectEvent(() => {
    to();
    close();
  });
  useEffect(() => skip(), []);
  return null;
}

/** Opens one level. The callback receives the speciality that is chosen here or on a level below. */
ProviderSelectorWidget.nav = (callback: Props['callback'], parent?: Specialty): void =>
  void Nav.push('/choose-specialty', <ProviderSelectorWidget parent={parent} callback={callback} />);

const styles = StyleSheet.create({ question: { marginBottom: 20 } });
