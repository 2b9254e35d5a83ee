import { useState } from 'react';
import { useChanges } from '../../core/changes';
import { Nav } from '../../core/Nav';
import { configuration, Variables } from '../../core/Variables';
import { NOT_SUBMITTED } from '../../forms/flow/ResultPage';
import { WhiteOutlineButton } from '../../kit/buttons/WhiteOutlineButton';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { HealthStoryBloc } from '../health-story';
import { HealthStoryPage } from '../health-story/views';
import { exportClaims } from './shownClaims';

/** Sends the list to the member, and says so once it has gone. */
async function sendList(bloc: HealthStoryBloc): Promise<void> {
  const isSent = await bloc.wait(
    () =>
      exportClaims().then(
        () => true,
        () => false,
      ),
    'Exporting document',
  );
  if (isSent === null) return;
  const message = isSent ? `Claims sent to ${Variables.primaryUser?.emailAddress}` : NOT_SUBMITTED;
  await AlertPage.show('Claims', message, ['OK'], { success: isSent });
}

/** The family's claims as a timeline, with the ways to send them on and to make a new one. */
export function ClaimsPage() {
  const [bloc] = useState(() => new HealthStoryBloc());
  useChanges(() => void bloc.renew());
  return (
    <HealthStoryPage
      types={types}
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

const types = ['claims'];
