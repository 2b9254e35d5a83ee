import { type ReactElement, type ReactNode, useEffect, useRef, useState } from 'react';
import { type HostInstance, Platform, StyleSheet, View } from 'react-native';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { WideButtonPrimarySolid } from '../../kit/buttons/WideButtonPrimarySolid';
import { Page } from '../../kit/Page';
import { oneAtATime } from '../oneAtATime';
import { BlocksForm, useBlocksForm } from './BlocksForm';

export interface BlocksPageProps {
  title: string;
  /** A `StepTitleWidget` with the question of this page. */
  header?: ReactElement;
  /** The button sends the request. */
  sends?: boolean;
  buttonText?: string;
  /** Whether the answers are complete. Until then the button is disabled. */
  canGoOn?: boolean;
  /** Invalid answers keep the member on this page. Otherwise they only show an error. */
  isStrict?: boolean;
  /** Opens the next page. Further taps do nothing until the returned promise settles. */
  onNext: () => unknown;
  showHelpButton?: boolean;
  /** Of the app bar. */
  backgroundColor?: string;
  children: ReactNode;
}

/** A page of input blocks with a button to go on. Pages of a `Flow` use `StepPage`. */
export function BlocksPage({ title, header, canGoOn = true, onNext, ...props }: BlocksPageProps) {
  const { sends = false, buttonText = sends ? 'Submit' : 'Next step', isStrict = false, children } = props;
  const { showHelpButton, backgroundColor } = props;
  const form = useBlocksForm();
  const [handOver] = useState(oneAtATime);
  const frame = useFocusOnHeading();
  const goOn = () => {
    const isRight = form.validate();
    // The Enter key calls this too, before the owner has rendered the latest answer.
    if (isStrict ? isRight : canGoOn) void handOver(onNext);
  };
  return (
    <Page
      isForm
      appBar={<AppBarWidget title={title} showHelpButton={showHelpButton} backgroundColor={backgroundColor} />}
      pinned={<WideButtonPrimarySolid label={buttonText} onPress={goOn} enabled={canGoOn} sends={sends} />}
    >
      <View ref={frame}>{header}</View>
      <BlocksForm form={form} onEnd={goOn}>
        <View style={styles.blocks}>{children}</View>
      </BlocksForm>
    </Page>
  );
}

/** In a browser the focus starts at the question. The app bar's title is the same on every page of a flow. */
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
