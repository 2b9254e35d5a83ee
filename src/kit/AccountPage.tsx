import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { getColor, textStyleColor } from '../core/style';
import { AppBarWidget } from './AppBarWidget';
import { BrandingWidget } from './cards/BrandingWidget';
import { LoadingPage } from './loading/LoadingPage';
import { Page } from './Page';
import { Text } from './Text';
import type { Task } from './useTask';

interface Props {
  title: string;
  /** The page's name in the edition's style. */
  styleKey: string;
  hasBranding?: boolean;
  introduction?: string;
  /** Runs the form's request. */
  task: Task;
  children: ReactNode;
}

/** The frame of a form about the member's account. Cancelling the wait closes the page. */
export function AccountPage({ title, styleKey, hasBranding, introduction, task, children }: Props) {
  return (
    <LoadingPage task={task} cancellable popOnCancel>
      <Page
        isForm
        appBar={<AppBarWidget title={title} backgroundColor={getColor(styleKey, 'color1')} />}
        band={hasBranding && <BrandingWidget />}
        background={getColor(styleKey, 'color5')}
      >
        {introduction ? (
          <Text style={[textStyleColor(styleKey, 'color8'), styles.introduction]}>{introduction}</Text>
        ) : null}
        {children}
      </Page>
    </LoadingPage>
  );
}

const styles = StyleSheet.create({ introduction: { marginBottom: 20 } });
