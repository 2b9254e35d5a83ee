import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { boldText, getColor, largeText } from '../core/style';
import { AppBarWidget } from './AppBarWidget';
import { Banner } from './drawings/Banner';
import { Logo } from './drawings/Logo';
import { LoadingPage } from './loading/LoadingPage';
import { Page } from './Page';
import { Text } from './Text';
import { useIsShortScreen } from './useIsShortScreen';
import { Task } from './useTask';

interface Props {
  /** The page's name in the edition's style. */
  styleKey: string;
  heading: string;
  /** What to do, in a sentence. */
  text?: string;
  /** The name of a picture above the heading. */
  banner?: string;
  /** A spinner covers the page while this runs. */
  task?: Task;
  pinned?: ReactNode;
  children?: ReactNode;
}

/** For pages that send nothing. */
const noTask = new Task();

/** A page of the single sign-on, with the logo in its app bar. */
export function LogoPage({ styleKey, heading, text, banner, task = noTask, pinned, children }: Props) {
  const isLow = useIsShortScreen();
  const logo = <Logo width={90} color={getColor(styleKey, 'color5')} />;
  return (
    <LoadingPage task={task} cancellable>
      <Page
        isForm
        appBar={<AppBarWidget title={logo} showHelpButton={false} backgroundColor={getColor(styleKey, 'color1')} />}
        pinned={pinned}
      >
        {banner && !isLow && (
          <View style={styles.banner}>
            <Banner asset={banner} />
          </View>
        )}
        <Text heading={1} style={[largeText, boldText, styles.heading, banner !== undefined && styles.centred]}>
          {heading}
        </Text>
        {text && <Text style={[styles.text, banner !== undefined && styles.centred]}>{text}</Text>}
        {children}
      </Page>
    </LoadingPage>
  );
}

const styles = StyleSheet.create({
  banner: { marginBottom: 20 },
  heading: { marginBottom: 20 },
  text: { marginTop: -10, marginBottom: 20 },
  centred: { textAlign: 'center' },
});
