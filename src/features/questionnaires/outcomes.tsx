import { StyleSheet, View } from 'react-native';
import { usePage } from '../../core/Nav';
import { getString } from '../../core/Variables';
import { PrimaryOutlineButton } from '../../kit/buttons/PrimaryOutlineButton';
import { ErrorPage } from '../../kit/prompts/ErrorPage';
import { OutcomePage } from '../../kit/prompts/OutcomePage';
import { SuccessWidget } from '../../kit/prompts/SuccessWidget';

interface Props {
  title: string | null;
  heading: string | null;
  description: string | null;
}

const texts = ({ title, heading, description }: Props) => ({
  title: title ?? '',
  heading: heading ?? '',
  description: description ?? '',
});

interface Retry {
  /** Without it the page closes once it has been read. */
  onRetry?: () => void;
}

/** What went wrong. */
export function Failure({ onRetry, ...props }: Props & Retry) {
  const { close } = usePage();
  const label = onRetry ? getString().tryAgain : 'Got it';
  return <ErrorPage {...texts(props)} label={label} onPress={onRetry ?? (() => close())} />;
}

/** What went well, until the member has read it. */
export function Success(props: Props) {
  const { close } = usePage();
  return <SuccessWidget {...texts(props)} onPress={() => close()} />;
}

export const NotLoaded = (retry: Retry) => (
  <Failure
    {...retry}
    title="Questionnaire Error"
    heading="Error loading questionnaire"
    description="Could not load questionnaire. Please try again"
  />
);

export const NO_REPLY = {
  heading: 'We cannot say yet whether your answers have arrived',
  description: 'If you send them again, we may get them twice.',
};

/** The reply is lost, or the member has stopped waiting for it. */
export function NoReply({ title, onRetry }: Pick<Props, 'title'> & Retry) {
  const { close } = usePage();
  return (
    <OutcomePage {...NO_REPLY} title={title ?? ''} asset="question_mark" label="Got it" onPress={() => close()}>
      {onRetry && (
        <View style={styles.again}>
          <PrimaryOutlineButton label={getString().tryAgain} onPress={onRetry} />
        </View>
      )}
    </OutcomePage>
  );
}

/** The answers have arrived, even if the report about them can't be read. */
export const SavedWithoutReport = ({ title }: Pick<Props, 'title'>) => (
  <Success title={title} heading="Questionnaire saved!" description="We can't show you your report" />
);

export const Saved = ({ title }: Pick<Props, 'title'>) => (
  <Success title={title} heading="Questionnaire saved!" description={'Thank your for completing\nthe questionnaire'} />
);

const styles = StyleSheet.create({ again: { marginTop: 30 } });
