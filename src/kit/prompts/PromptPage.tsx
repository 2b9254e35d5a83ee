import { Fragment, type ReactElement, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ItemModel } from '../../core/models/ItemModel';
import { usePage } from '../../core/Nav';
import { boldText, getColor, largeText, textStyleColor, xlargeText } from '../../core/style';
import { AppBarWidget } from '../AppBarWidget';
import { WhiteOutlineButton } from '../buttons/WhiteOutlineButton';
import { BrandingWidget } from '../cards/BrandingWidget';
import { Emblem } from '../drawings/Emblem';
import { Page } from '../Page';
import { Text } from '../Text';
import { useIsLow } from '../useIsLow';
import { flowing } from './flowing';

interface PromptContent {
  title: string;
  /** The picture above the title, unless the page has a `topWidget`. */
  asset?: string;
  description?: string | null;
  /** Each becomes a button. */
  items: readonly ItemModel[];
}

export type Close = (result?: unknown) => void;

interface Props {
  content: PromptContent;
  /** Told which item was tapped, with the way to close this page. */
  onTap?: (index: number, close: Close) => void;
  popAfterTap?: boolean;
  /** Draws the button of an item in place of the usual one. */
  buttonBuilder?: (index: number, item: ItemModel, onPress: () => void) => ReactElement;
  topWidget?: ReactNode;
  hasBranding?: boolean;
  hasBackButton?: boolean;
}

const usualButton: NonNullable<Props['buttonBuilder']> = (_, item, onPress) => (
  <WhiteOutlineButton label={item.title} onPress={onPress} />
);

/** Says something in the middle of a coloured page and offers a few answers. */
export function PromptPage({ content, onTap, popAfterTap, buttonBuilder = usualButton, ...look }: Props) {
  const { title, asset, description, items } = content;
  // Words and buttons come first.
  const isLow = useIsLow();
  const { topWidget = asset && !isLow && <Emblem asset={asset} onDark />, hasBranding, hasBackButton } = look;
  const { close } = usePage();
  const choose = (index: number) => {
    onTap?.(index, close);
    if (popAfterTap) close();
  };
  const white = textStyleColor('PromptPage', 'color5');
  return (
    <Page
      centred
      background={getColor('PromptPage', 'color1')}
      appBar={hasBackButton ? <AppBarWidget showHelpButton={false} /> : undefined}
      pinned={hasBranding && !isLow && <BrandingWidget textOnly />}
    >
      {topWidget && <View style={styles.picture}>{topWidget}</View>}
      {title !== '' && (
        <Text heading={1} style={[largeText, boldText, white, styles.centred]}>
          {title}
        </Text>
      )}
      {description && (
        <Text style={[title === '' ? [largeText, boldText] : xlargeText, white, styles.centred]}>
          {flowing(description)}
        </Text>
      )}
      <View style={styles.answers}>
        {items.map((item, index) => (
          <Fragment key={item.title}>{buttonBuilder(index, item, () => choose(index))}</Fragment>
        ))}
      </View>
    </Page>
  );
}

const styles = StyleSheet.create({
  picture: { marginBottom: 40 },
  centred: { maxWidth: 300, marginTop: 10, textAlign: 'center' },
  answers: { maxWidth: '100%', alignItems: 'center', gap: 20, marginTop: 30 },
});
