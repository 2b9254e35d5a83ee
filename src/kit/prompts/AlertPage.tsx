import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Result } from '../../core/models/Result';
import { Nav } from '../../core/Nav';
import { getString } from '../../core/Variables';
import { WhiteOutlineButton } from '../buttons/WhiteOutlineButton';
import { type Close, PromptPage } from './PromptPage';

interface Options {
  /** The picture; without it a tick or a cross, as `success` says. */
  asset?: string;
  buttonWidth?: number;
  /** Decides what a tap does; the page stays open until it is closed. Without it a tap closes the page. */
  callback?: (index: number, close: Close) => void;
  hasBackButton?: boolean;
  success?: boolean;
  /** Stands in place of the picture. */
  topWidget?: ReactNode;
}

interface Props extends Options {
  title: string;
  message: string;
  buttons: readonly string[];
}

/** The outcome of a request, with the ways on. */
export function AlertPage({ title, message, buttons, success = true, buttonWidth = 100, ...options }: Props) {
  const {
    asset = success ? 'assets/images/success.png' : 'assets/images/error.png',
    callback = (index, close) => close(index),
    hasBackButton,
    topWidget,
  } = options;
  return (
    <PromptPage
      hasBranding
      hasBackButton={hasBackButton}
      topWidget={topWidget}
      content={{ title, asset, description: message, items: buttons.map((label) => ({ title: label })) }}
      onTap={callback}
      buttonBuilder={(_, item, onPress) => (
        <View style={[styles.button, { minWidth: buttonWidth }]}>
          <WhiteOutlineButton label={item.title} onPress={onPress} />
        </View>
      )}
    />
  );
}

/** Answers the index of the tapped button, null when the member went back: compare with null, 0 is a button. */
AlertPage.show = (title: string, message: string, buttons: readonly string[], options: Options = {}) =>
  Nav.push<number>('/alert', <AlertPage {...options} title={title} message={message} buttons={buttons} />);

/** Tells what didn't work. Ends once the member has read it. */
AlertPage.showFailure = (title: string, message: string) =>
  AlertPage.show(title, message, [getString().ok], { success: false });

/** Tells of a change that was not accepted, or of which nobody knows. Ends once the member has read it. */
AlertPage.showRefusal = (title: string, { isUnknown, message }: Result, otherwise = '') =>
  AlertPage.showFailure(isUnknown ? 'We cannot say yet' : title, message || otherwise);

const styles = StyleSheet.create({ button: { maxWidth: '100%' } });
