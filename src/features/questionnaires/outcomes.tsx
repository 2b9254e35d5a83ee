import { usePage } from '../../core/Nav';
import { ErrorPage } from '../../kit/prompts/ErrorPage';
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

/** What went wrong, until the member has read it. */
export function Failure(props: Props) {
  const { close } = usePage();
  return <ErrorPage {...texts(props)} label="Got it" onPress={() => close()} />;
}

/** What went well, until the member has read it. */
export function Success(props: Props) {
  const { close } = usePage();
  return <SuccessWidget {...texts(props)} onPress={() => close()} />;
}

export const NotLoaded = () => (
  <Failure
    title="Questionnaire Error"
    heading="Error loading questionnaire"
    description="Could not load questionnaire. Please try again"
  />
);

/** The member has stopped waiting for the reply. */
export const NoReply = ({ title }: Pick<Props, 'title'>) => (
  <Failure
    title={title}
    heading="We don't know if your answers arrived"
    description="If you send them again, we may get them twice"
  />
);

export const Saved = ({ title }: Pick<Props, 'title'>) => (
  <Success title={title} heading="Questionnaire saved!" description={'Thank your for completing\nthe questionnaire'} />
);
