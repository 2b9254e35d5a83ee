import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { usePage } from '../../core/Nav';
import { getColor, textStyleColor } from '../../core/style';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { BrandingWidget } from '../../kit/cards/BrandingWidget';
import { LoadingPage } from '../../kit/loading/LoadingPage';
import { Page } from '../../kit/Page';
import { Text } from '../../kit/Text';
import { UserManagementBloc } from './UserManagementBloc';

interface Props {
  title: string;
  /** The page's name in the edition's style. */
  styleKey: string;
  hasBranding?: boolean;
  /** What the form is for. */
  introduction?: string;
  /** Ends the try that is waited for. */
  onCancel?: () => void;
  children: ReactNode;
}

/** The frame of a page whose form the user service sends. Whoever cancels the waiting leaves the page. */
export function AccountPage({ title, styleKey, hasBranding, introduction, onCancel, children }: Props) {
  const { close } = usePage();
  const cancel = () => {
    // Before the page has slid away, an answer could still come.
    onCancel?.();
    close();
  };
  return (
    <LoadingPage observer={UserManagementBloc.instance.loading} cancellable onCancel={cancel}>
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
