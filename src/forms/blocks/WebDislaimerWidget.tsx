import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTextScale } from '../../core/platform/textScale';
import { Text } from '../../kit/Text';
import { WebViewWidget } from '../../kit/web/WebViewWidget';

/** The height of the whole text. */
const WHOLE = 200;
/** The height of the message in its place if it didn't load. */
const FAILURE = 440;

interface Props {
  url: string | null | undefined;
  /** For screen readers. */
  title: string;
}

/**
 * Terms to read before the member agrees, if the edition has any. They fill the height that the page has left. She can go on
 * without them, because treatment can't wait for a web site.
 */
export function WebDislaimerWidget({ url, title }: Props) {
  const scale = useTextScale();
  const [hasFailed, setFailed] = useState(false);
  if (!url) return null;
  // Letters twice as large need four times the room. If the page has less, it scrolls.
  const minHeight = Math.max(WHOLE * scale * scale, hasFailed ? FAILURE * scale : 0);
  return (
    <>
      <View style={[styles.terms, { minHeight }]}>
        <WebViewWidget
          url={url}
          title={title}
          loadingText="Loading..."
          onLoaded={() => setFailed(false)}
          onFailed={() => setFailed(true)}
        />
      </View>
      {hasFailed && <Text aria-live="polite">The terms didn't load. You can go on without reading them now.</Text>}
    </>
  );
}

const styles = StyleSheet.create({
  // The web page has its own padding at the sides.
  terms: { flexGrow: 1, flexShrink: 1, flexBasis: WHOLE, marginHorizontal: -20 },
});
