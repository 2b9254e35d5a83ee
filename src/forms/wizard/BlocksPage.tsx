import { type ReactElement, type ReactNode, useEffect, useRef, useState } from 'react';
import { type HostInstance, Platform, StyleSheet, View } from 'react-native';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { WideButtonPrimarySolid } from '../../kit/buttons/WideButtonPrimarySolid';
import { Page } from '../../kit/Page';
import { oneAtATime } from '../oneAtATime';
import { useWizardForm, WizardForm } from './WizardForm';

export interface BlocksPageProps {
  /** Stands in the app bar. */
  title: string;
  /** A `StepTitleWidget`, which says what this page asks. */
  header?: ReactElement;
  /** Its button sends the request. */
  sends?: boolean;
  buttonText?: string;
  /** Whether the answers suffice. Until then the button rests. */
  canGoOn?: boolean;
  /** What the blocks find wrong holds the member back. Otherwise it is only said. */
  isStrict?: boolean;
  /** Leads on. While the promise that it answers is open, nothing more leads on. */
  onNext: () => unknown;
  showHelpButton?: boolean;
  /** Of the app bar. */
  backgroundColor?: string;
  /** The blocks. */
  children: ReactNode;
}

/** Blocks, and the button that leads on. A page of a `Flow` is a `StepPage`. */
export function BlocksPage({ title, header, canGoOn = true, onNext, ...props }: BlocksPageProps) {
  const { sends = false, buttonText = sends ? 'Submit' : 'Next step', isStrict = false, children } = props;
  const { showHelpButton, backgroundColor } = props;
  const form = useWizardForm();
  const [handOver] = useState(oneAtATime);
  const frame = useFocusOnHeading();
  const goOn = () => {
    const isRight = form.validate();
    // The Enter key comes here too, before the owner has drawn what it has just heard.
    if (isStrict ? isRight : canGoOn) void handOver(onNext);
  };
  return (
    <Page
      isForm
      appBar={<AppBarWidget title={title} showHelpButton={showHelpButton} backgroundColor={backgroundColor} />}
      pinned={<WideButtonPrimarySolid label={buttonText} onPress={goOn} enabled={canGoOn} sends={sends} />}
    >
      <View ref={frame}>{header}</View>
      <WizardForm form={form} onEnd={goOn}>
        <View style={styles.blocks}>{children}</View>
      </WizardForm>
    </Page>
  );
}

/** In a browser the keyboard begins at what is asked here: the name of the way is the same on every page. */
function useFocusOnHeading() {
  const frame = useRef<HostInstance>(null);
  useEffect(() => {
    if (Platform.OS !== 'web') return;
    const heading = (frame.current as unknown as HTMLElement).querySelector<HTMLElement>('[role="heading"]');
    if (!heading) return;
    Object.assign(heading, { tabIndex: -1 }).style.outline = 'none';
    heading.focus({ preventScroll: true });
  }, []);
  return frame;
}

const styles = StyleSheet.create({ blocks: { flexGrow: 1, gap: 20 } });
