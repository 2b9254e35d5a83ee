import type { ComponentProps } from 'react';
import { GO_ON_AFTERWARDS, messageForReason, SIGN_IN_AGAIN } from '../../core/http/errorMessage';
import { injected } from '../../core/injected';
import type { Result } from '../../core/models/Result';
import { type Asking, Nav } from '../../core/Nav';
import { getString } from '../../core/Variables';
import { type Close, PromptPage } from './PromptPage';

interface Options extends Pick<ComponentProps<typeof PromptPage>, 'hasBackButton' | 'sends' | 'topWidget'> {
  /** The picture, if it is not one of those that `success` selects. */
  asset?: string;
  /** Called for a tap. The page then stays open until `close` is called. Without it a tap closes the page. */
  callback?: (index: number, close: Close) => void;
  /** True shows a tick, false a cross. Without it, several buttons show a question mark. */
  success?: boolean;
}

interface Props extends Options {
  title: string;
  message: string;
  buttons: readonly string[];
}

/** The outcome of a request, or a question, with its buttons. */
export function AlertPage({ title, message, buttons, success, ...options }: Props) {
  const usual = success === false ? 'error' : success || buttons.length === 1 ? 'success' : 'question_mark';
  const { asset = `assets/images/${usual}.png`, callback = (index, close) => close(index), ...page } = options;
  return (
    <PromptPage
      hasBranding
      {...page}
      content={{ title, asset, description: message, items: buttons.map((label) => ({ title: label })) }}
      onTap={callback}
    />
  );
}

/** Returns the index of the tapped button, or null for "back". Compare with null, as 0 is a button too. */
AlertPage.show = (title: string, message: string, buttons: readonly string[], options: Options = {}) =>
  Nav.push('/alert' as Asking<number>, <AlertPage {...options} title={title} message={message} buttons={buttons} />);

/** Says what didn't work, or only that she may try again. Resolves once the member has read it. */
AlertPage.showFailure = (title = getString().tryAgain, message = getString().tryAgainContactSupport) =>
  AlertPage.show(title, message, [getString().ok], { success: false });

/** Says that there is no connection. This is not shown as an error, because another try may work. */
AlertPage.showNoConnection = () =>
  AlertPage.show(getString().noConnection, messageForReason('no connection'), [getString().ok], {
    asset: 'assets/animations/kelo_no_network_no_bg.json',
  });

/**
 * Says why a change is not accepted. Resolves like `show` once the member has read it and, if her session had expired, has
 * signed in again.
 */
AlertPage.showRefusal = async (title: string, { status, message }: Result, otherwise = ''): Promise<number | null> => {
  const { ok, login } = getString();
  if (status === 'unknown') {
    const asset = 'assets/images/question_mark.png';
    return AlertPage.show('We cannot say yet', message ?? '', [ok], { asset, sends: true });
  }
  if (status !== 'signed out') return AlertPage.showFailure(title, message || otherwise);
  const asset = 'assets/images/info.png';
  const answer = await AlertPage.show(SIGN_IN_AGAIN, GO_ON_AFTERWARDS, [login], { asset });
  if (answer !== null) await injected.signInAgain();
  return answer;
};
