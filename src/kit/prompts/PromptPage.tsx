import type { ReactElement, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ItemModel } from '../../core/models/ItemModel';
import { usePage } from '../../core/Nav';
import { boldText, getColor, largeText, textStyleColor, xlargeText } from '../../core/style';
import { AppBarWidget } from '../AppBarWidget';
import type { ButtonProps } from '../buttons/Button';
import { LinkButton } from '../buttons/LinkButton';
import { PrimaryOutlineButton } from '../buttons/PrimaryOutlineButton';
import { WideButtonPrimarySolid } from '../buttons/WideButtonPrimarySolid';
import { BrandingWidget } from '../cards/BrandingWidget';
import { Emblem } from '../drawings/Emblem';
import { Page } from '../Page';
import { Text } from '../Text';
import { useIsShortScreen } from '../useIsShortScreen';
import { unwrapLines } from './unwrapLines';
import { WayThere } from './WayThere';

interface PromptContent {
  title: string;
  /** The picture above the title, unless the page has a `topWidget`. */
  asset?: string;
  description?: string | null;
  /** Each becomes a button. The first is the main one; the last of several is the way out, such as "Cancel". */
  items: readonly ItemModel[];
}

/** Closes with the index of the tapped item. */
export type Close = (index?: number | null) => void;

interface Props {
  content: PromptContent;
  /** Receives the index of the tapped item, and a function that closes this page. */
  onTap?: (index: number, close: Close) => void;
  popAfterTap?: boolean;
  topWidget?: ReactNode;
  hasBranding?: boolean;
  hasBackButton?: boolean;
  /** Replaces the app bar that `hasBackButton` adds. */
  appBar?: ReactElement;
  /** All buttons are answers, so the last one is no way out. */
  isChoice?: boolean;
  /** The first button sends something, so it is disabled until the member can have read the question. */
  sends?: boolean;
}

/** A message in the middle of a page, with a few buttons. */
export function PromptPage({ content, onTap, popAfterTap, ...look }: Props) {
  const { title, asset, description, items } = content;
  // On a low screen the text and the buttons need the room.
  const isLow = useIsShortScreen();
  const { topWidget = asset && !isLow && <Emblem asset={asset} />, hasBranding, hasBackButton, isChoice, sends } = look;
  const { appBar = hasBackButton ? <AppBarWidget showHelpButton={false} /> : undefined } = look;
  const { close } = usePage<number>();
  const choose = (index: number) => {
    onTap?.(index, close);
    if (popAfterTap) close();
  };
  const quiet = textStyleColor('PromptPage', 'color8');
  const heading = look.appBar ? 2 : 1;
  return (
    <Page
      centred
      isForm
      background={getColor('PromptPage', 'color5')}
      appBar={appBar}
      pinned={hasBranding && !isLow && <BrandingWidget textOnly color={quiet.color as string} />}
    >
      {topWidget && <View style={styles.picture}>{topWidget}</View>}
      {title !== '' && (
        <Text heading={heading} style={[largeText, boldText, styles.centred]}>
          {title}
        </Text>
      )}
      {description && (
        <Text
          heading={title === '' ? heading : undefined}
          style={[title === '' ? [largeText, boldText] : [xlargeText, quiet], styles.centred]}
        >
          {unwrapLines(description)}
        </Text>
      )}
      <View style={styles.answers}>
        {items.map(({ title: label }, index) => (
          <Answer
            key={label}
            label={label}
            isFirst={index === 0}
            sends={sends}
            isLast={!isChoice && index === items.length - 1}
            onPress={() => choose(index)}
          />
        ))}
        <WayThere after={description} />
      </View>
    </Page>
  );
}

interface AnswerProps extends ButtonProps {
  isFirst: boolean;
  isLast: boolean;
  sends?: boolean;
}

function Answer({ isFirst, isLast, sends, ...button }: AnswerProps) {
  if (isFirst) return <WideButtonPrimarySolid inForm sends={sends} {...button} />;
  if (!isLast) return <PrimaryOutlineButton {...button} />;
  return (
    <View style={styles.wayOut}>
      <LinkButton {...button} />
    </View>
  );
}

const styles = StyleSheet.create({
  picture: { marginBottom: 20 },
  centred: { maxWidth: 300, marginTop: 10, textAlign: 'center' },
  answers: { alignSelf: 'stretch', gap: 10, marginTop: 30 },
  wayOut: { alignItems: 'center' },
});
