import { type ReactElement, useState } from 'react';
import { StyleSheet } from 'react-native';
import { boldText, getColor, largeText, mediumText, textStyleColor } from '../../core/style';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { WideButtonPrimarySolid } from '../../kit/buttons/WideButtonPrimarySolid';
import { HeaderBand } from '../../kit/HeaderBand';
import { Page } from '../../kit/Page';
import { Text } from '../../kit/Text';
import { SelectorButtonsWidget } from './SelectorButtonsWidget';

interface Props {
  /** Shown in the app bar. Without it there is no app bar. */
  title?: string;
  /** Replaces the default app bar. */
  appBar?: ReactElement;
  /** Shown in a coloured band above the question. */
  description?: string;
  question?: string;
  options: readonly string[];
  /** An action at the end of each row except `noActionRow`. */
  rowActionText?: string;
  noActionRow?: number;
  buttonText: string;
  onButton?: () => void;
  onSelect: (index: number) => void;
  /** Shows the button from the start. Otherwise it appears with the first choice. */
  showButton?: boolean;
  singleSelect?: boolean;
  multiSelect?: boolean;
  showChecks?: boolean;
  selectedIndex?: number;
  /** The indexes of the chosen rows. The page changes this set itself. */
  selectedMap?: Set<number>;
}

const KEY = 'OptionsWizardPage';

/** A page with one question and the options that answer it. */
export function OptionsWizardPage(props: Props) {
  const { title, appBar = <AppBarWidget title={title} />, description, question, onSelect, ...rest } = props;
  const { selectedIndex = -1, selectedMap, buttonText, onButton } = rest;
  const [hasChoice, setHasChoice] = useState(rest.showButton || selectedIndex >= 0 || (selectedMap?.size ?? 0) > 0);
  const select = (index: number) => {
    setHasChoice(true);
    onSelect(index);
  };
  return (
    <Page
      appBar={title === undefined ? undefined : appBar}
      band={description && <Header text={description} />}
      pinned={hasChoice && <WideButtonPrimarySolid label={buttonText} onPress={onButton} />}
    >
      {question && (
        <Text heading={title ? 2 : 1} style={[largeText, boldText, styles.question]}>
          {question}
        </Text>
      )}
      <SelectorButtonsWidget
        labels={rest.options}
        callback={select}
        singleSelect={rest.singleSelect}
        multiSelect={rest.multiSelect}
        showChecks={rest.showChecks}
        initialSelected={selectedIndex}
        initialSelections={selectedMap}
        actionText={rest.rowActionText}
        hideActionIndex={rest.noActionRow}
      />
    </Page>
  );
}

const Header = ({ text }: { text: string }) => (
  <HeaderBand background={getColor(KEY, 'color1')}>
    <Text style={[mediumText, boldText, textStyleColor(KEY, 'color5'), styles.description]}>{text}</Text>
  </HeaderBand>
);

const styles = StyleSheet.create({
  description: { textAlign: 'center' },
  question: { marginBottom: 20 },
});
