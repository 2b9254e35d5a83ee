import type { ReactNode } from 'react';
import { GO_ON_AFTERWARDS, SIGN_IN_AGAIN, wordsOf } from '../../core/http/wordsFor';
import type { Result } from '../../core/models/Result';
import { Nav } from '../../core/Nav';
import { slots } from '../../core/slots';
import { getString } from '../../core/Variables';
import { type Close, PromptPage } from './PromptPage';

interface Options {
  /** The picture, where it is neither of those that `success` stands for. */
  asset?: string;
  /** Decides what a tap does; the page stays open until it is closed. Without it a tap closes the page. */
  callback?: (index: number, close: Close) => void;
  hasBackButton?: boolean;
  /** A tick for what has arrived, a cross for what failed. Without it several answers make a question. */
  success?: boolean;
  /** Stands in place of the picture. */
  topWidget?: ReactNode;
  /** The first answer sends something. */
  sends?: boolean;
}

interface Props extends Options {
  title: string;
  message: string;
  buttons: readonly string[];
}

/** The outcome of a request, or a question, with the ways on. */
export function AlertPage({ title, message, buttons, success, ...options }: Props) {
  const usual = success === false ? 'error' : success || buttons.length === 1 ? 'success' : 'question_mark';
  const { asset = `assets/images/${usual}.png`, callback = (index, close) => close(index) } = options;
  return (
    <PromptPage
      hasBranding
      hasBackButton={options.hasBackButton}
      topWidget={options.topWidget}
      sends={options.sends}
      content={{ title, asset, description: message, items: buttons.map((label) => ({ title: label })) }}
      onTap={callback}
    />
  );
}

/** Answers the index of the tapped button, null when the member went back: compare with null, 0 is a button. */
AlertPage.show = (title: string, message: string, buttons: readonly string[], options: Options = {}) =>
  Nav.push<number>('/alert', <AlertPage {...options} title={title} message={message} buttons={buttons} />);

/** Tells what didn't work. Ends once the member has read it. */
AlertPage.showFailure = (title: string, message: string) =>
  AlertPage.show(title, message, [getString().ok], { success: false });

/** Tells that there is no connection: nothing has failed that another try would not mend. */
AlertPage.showNoConnection = () =>
  AlertPage.show(getString().noConnection, wordsOf('no connection'), [getString().ok], {
    asset: 'assets/animations/kelo_no_network_no_bg.json',
  });

/**
 * Tells of a change that was not accepted, or of which nobody knows. Ends once the member has read it, and is back from the
 * sign-in if that was the reason.
 */
AlertPage.showRefusal = async (title: string, outcome: Result, otherwise = ''): Promise<void> => {
  const { isUnknown, isSignedOut, message } = outcome;
  const { ok, login } = getString();
  if (isUnknown) {
    const asset = 'assets/images/question_mark.png';
    await AlertPage.show('We cannot say yet', message ?? '', [ok], { asset, sends: true });
  } else if (isSignedOut) {
    const asset = 'assets/images/info.png';
    const answer = await AlertPage.show(SIGN_IN_AGAIN, GO_ON_AFTERWARDS, [login], { asset });
    if (answer !== null) await slots.signInAgain();
  } else await AlertPage.showFailure(title, message || otherwise);
};
