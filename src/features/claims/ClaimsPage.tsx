import { useState } from 'react';
import { Nav } from '../../core/Nav';
import { configuration, Variables } from '../../core/Variables';
import { NOT_SUBMITTED } from '../../forms/flow/ResultPage';
import { notSent } from '../../forms/flow/Sending';
import { WhiteOutlineButton } from '../../kit/buttons/WhiteOutlineButton';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { HealthStoryBloc } from '../health-story';
import { HealthStoryPage } from '../health-story/views';
import { exportClaims } from './exportClaims';

async function askForMailbox(): Promise<void> {
  const message = "We don't have your e-mail address. Please add it first.";
  const asset = 'assets/images/info.png';
  if ((await AlertPage.show('Claims', message, ['Update your information'], { asset })) !== null)
    void Nav.push('/contact-details');
}

/** E-mails the list to the member. */
async function sendList(bloc: HealthStoryBloc): Promise<void> {
  const mailbox = Variables.primaryUser?.emailAddress;
  if (!mailbox) return askForMailbox();
  const send = (signal: AbortSignal) => exportClaims(bloc.period.latest, mailbox, signal).catch(notSent);
  const result = await bloc.wait(send, 'Exporting document');
  if (!result) return;
  const message = result.status === 'unknown' ? `Please look whether your claims are at ${mailbox}.` : result.message;
  if (result.status === 'accepted')
    await AlertPage.show('Claims', `Claims sent to ${mailbox}`, ['OK'], { success: true });
  else await AlertPage.showRefusal('Claims', { ...result, message }, NOT_SUBMITTED);
}

export function ClaimsPage() {
  const [bloc] = useState(() => new HealthStoryBloc());
  return (
    <HealthStoryPage
      types={['claims']}
      bloc={bloc}
      headers={
        configuration().csvGeneratorUrl && (
          <WhiteOutlineButton onBar label="Export" onPress={() => void sendList(bloc)} />
        )
      }
      showDateRange
      showFilter
      actionLabel="New claim"
      callback={() => void Nav.push('/new-claim')}
    />
  );
}
