import { StyleSheet, View } from 'react-native';
import { useTextScale } from '../../core/platform/textScale';
import { WebViewWidget } from '../../kit/web/WebViewWidget';

/** So much can be read at once, also where a small phone has no more to give; and so much they need. */
const [LEAST, WHOLE] = [120, 200];

interface Props {
  url: string | null | undefined;
  /** What a screen reader calls the site. */
  title: string;
}

/** Terms to read before one agrees, where the edition has some. They are a part of the page, and take the height that it has left. */
export function WebDislaimerWidget({ url, title }: Props) {
  const scale = useTextScale();
  if (!url) return null;
  // Letters twice as large need four times the room: then the page scrolls, and they stand there as a whole.
  const minHeight = scale > 1 ? WHOLE * scale * scale : LEAST;
  return (
    <View style={[styles.terms, { minHeight }]}>
      <WebViewWidget url={url} title={title} loadingText="Loading..." />
    </View>
  );
}

const styles = StyleSheet.create({
  // The site brings the space at its sides, as the page does.
  terms: { flexGrow: 1, flexShrink: 1, flexBasis: LEAST, marginHorizontal: -20 },
});
