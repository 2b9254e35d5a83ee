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
  /** Without it the button closes the page. */
  onRetry?: () => void;
}

export function Failure({ onRetry, ...props }: Props & Retry) {
  const { close } = usePage();
  const label = onRetry ? getString().tryAgain : 'Got it';
  return <ErrorPage {...texts(props)} label={label} onPress={onRetry ?? (() => close())} />;
}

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

export const UNKNOWN = {
  heading: 'We cannot say yet whether your answers have arrived',
  description: 'If you send them again, we may get them twice.',
};

/** Shown when the reply is lost or the member has cancelled while sending. */
export function Unknown({ title, onRetry }: Pick<Props, 'title'> & Retry) {
  const { close } = usePage();
  return (
    <OutcomePage {...UNKNOWN} title={title ?? ''} asset="question_mark" label="Got it" onPress={() => close()}>
      {onRetry && (
        <View style={styles.again}>
          <PrimaryOutlineButton label={getString().tryAgain} onPress={onRetry} />
        </View>
      )}
    </OutcomePage>
  );
}

/** The answers were saved, but the report can't be shown. */
export const SavedWithoutReport = ({ title }: Pick<Props, 'title'>) => (
  <Success title={title} heading="Questionnaire saved!" description="We can't show you your report" />
);

export const Saved = ({ title }: Pick<Props, 'title'>) => (
  <Success title={title} heading="Questionnaire saved!" description={'Thank your for completing\nthe questionnaire'} />
);

const styles = StyleSheet.create({ again: { marginTop: 30 } });
