import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { usePage } from '../../core/Nav';
import { getColor } from '../../core/style';
import { configuration, getString } from '../../core/Variables';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { PrimaryOutlineButton } from '../../kit/buttons/PrimaryOutlineButton';
import { Page } from '../../kit/Page';
import { WebViewWidget } from '../../kit/web/WebViewWidget';
import { webAddress } from '../../kit/web/webAddress';

interface Props {
  /** The whole document in place of the summary. */
  showComplete?: boolean;
  /** What accepting the terms does. Without it the page is there to read, and its button closes it. */
  onAccept?: () => void;
  /** Documents of another matter, such as a claim, in place of the edition's own. */
  termsUrl?: string | null;
  completeTermsUrl?: string | null;
  title?: string;
}

/** Terms and conditions. */
export function LegalPage({ showComplete, onAccept, termsUrl, completeTermsUrl, title }: Props) {
  const { close } = usePage();
  const { termsAndConditionsSummary, termsAndConditionsComplete } = configuration();
  const { legal, loading, continueText } = getString();
  const url = showComplete ? (completeTermsUrl ?? termsAndConditionsComplete) : (termsUrl ?? termsAndConditionsSummary);
  const [hasLoaded, setHasLoaded] = useState(false);
  // Nobody accepts what has not been shown. Where there is no document, waiting for it would keep everybody out.
  const canAccept = hasLoaded || webAddress(url) === null;
  const button = onAccept ? (
    <PrimaryOutlineButton label={continueText} onPress={canAccept ? onAccept : undefined} />
  ) : (
    <PrimaryOutlineButton label="Done" onPress={close} />
  );
  return (
    <Page
      appBar={<AppBarWidget title={title ?? legal} backgroundColor={getColor('LegalPage', 'color1')} />}
      pinned={<View style={styles.button}>{button}</View>}
      scrolls={false}
      flush
    >
      <WebViewWidget url={url} title={title ?? legal} loadingText={loading} onLoaded={() => setHasLoaded(true)} />
    </Page>
  );
}

const styles = StyleSheet.create({ button: { alignItems: 'flex-end' } });
