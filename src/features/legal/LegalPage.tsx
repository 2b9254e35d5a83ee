import { useEffect, useState } from 'react';
import { webAddress } from '../../core/http/webAddress';
import { usePage } from '../../core/Nav';
import { getColor } from '../../core/style';
import { configuration, getString } from '../../core/Variables';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { WideButtonPrimarySolid } from '../../kit/buttons/WideButtonPrimarySolid';
import { Page } from '../../kit/Page';
import { EmptySection } from '../../kit/prompts/EmptySection';
import { Text } from '../../kit/Text';
import { WebViewWidget } from '../../kit/web/WebViewWidget';

/** After this time the terms count as failed, unless they still load later. */
const TIMEOUT = 15_000;

interface Props {
  /** Shows the whole document instead of the summary. */
  showComplete?: boolean;
  /** Called when the member accepts. Without it the terms are only to read, and the button closes the page. */
  onAccept?: () => void;
  /** Called when the member goes on although the terms failed to load. */
  onLater?: () => void;
  /** Other documents, such as the terms of a claim, instead of the edition's own. */
  termsUrl?: string | null;
  completeTermsUrl?: string | null;
  title?: string;
}

export function LegalPage({ showComplete, onAccept, onLater, termsUrl, completeTermsUrl, title }: Props) {
  const { close } = usePage();
  const { termsAndConditionsSummary, termsAndConditionsComplete } = configuration();
  const { legal, loading, continueText } = getString();
  const url = showComplete ? (completeTermsUrl ?? termsAndConditionsComplete) : (termsUrl ?? termsAndConditionsSummary);
  // Without a document there is nothing to wait for.
  const [state, setState] = useState<'loading' | 'shown' | 'failed'>(webAddress(url) === null ? 'shown' : 'loading');
  useEffect(() => {
    const timer = setTimeout(() => setState((now) => (now === 'loading' ? 'failed' : now)), TIMEOUT);
    return () => clearTimeout(timer);
  }, []);
  // Terms can't be accepted before they were shown.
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
        <EmptySection message="No terms and conditions" />
      )}
    </Page>
  );
}
