import { useEffect, useState } from 'react';
import { usePage } from '../../core/Nav';
import { getColor } from '../../core/style';
import { configuration, getString } from '../../core/Variables';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { WideButtonPrimarySolid } from '../../kit/buttons/WideButtonPrimarySolid';
import { Page } from '../../kit/Page';
import { Nothing } from '../../kit/prompts/Nothing';
import { Text } from '../../kit/Text';
import { WebViewWidget } from '../../kit/web/WebViewWidget';
import { webAddress } from '../../kit/web/webAddress';

/** Terms that take longer count as missing, until they come after all. */
const PATIENCE = 15_000;

interface Props {
  /** The whole document in place of the summary. */
  showComplete?: boolean;
  /** What accepting the terms does. Without it the page is there to read, and its button closes it. */
  onAccept?: () => void;
  /** What going on does while the terms cannot be shown. Without it the member has to wait for them. */
  onLater?: () => void;
  /** Documents of another matter, such as a claim, in place of the edition's own. */
  termsUrl?: string | null;
  completeTermsUrl?: string | null;
  title?: string;
}

/** Terms and conditions. */
export function LegalPage({ showComplete, onAccept, onLater, termsUrl, completeTermsUrl, title }: Props) {
  const { close } = usePage();
  const { termsAndConditionsSummary, termsAndConditionsComplete } = configuration();
  const { legal, loading, continueText } = getString();
  const url = showComplete ? (completeTermsUrl ?? termsAndConditionsComplete) : (termsUrl ?? termsAndConditionsSummary);
  // Where there is no document, waiting for it would keep everybody out.
  const [state, setState] = useState<'loading' | 'shown' | 'failed'>(webAddress(url) === null ? 'shown' : 'loading');
  useEffect(() => {
    const timer = setTimeout(() => setState((now) => (now === 'loading' ? 'failed' : now)), PATIENCE);
    return () => clearTimeout(timer);
  }, []);
  // Nobody accepts what has not been shown.
  const goOn = { loading: undefined, shown: onAccept, failed: onLater }[state];
  const button = onAccept ? (
    <WideButtonPrimarySolid label={continueText} onPress={goOn} />
  ) : (
    <WideButtonPrimarySolid label="Done" onPress={close} />
  );
  return (
    <Page
      appBar={<AppBarWidget title={title ?? legal} backgroundColor={getColor('LegalPage', 'color1')} />}
      pinned={
        <>
          {state === 'failed' && onLater && (
            <Text>We can't show you the terms now. You can go on, and we ask you again the next time.</Text>
          )}
          {button}
        </>
      }
      scrolls={false}
      flush
    >
      {url ? (
        <WebViewWidget
          url={url}
          title={title ?? legal}
          loadingText={loading}
          onLoaded={() => setState('shown')}
          onFailed={() => setState('failed')}
        />
      ) : (
        <Nothing message="No terms and conditions" />
      )}
    </Page>
  );
}
