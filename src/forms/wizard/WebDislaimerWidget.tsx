import { StyleSheet, View } from 'react-native';
import { WebViewWidget } from '../../kit/web/WebViewWidget';

interface Props {
  url: string | null | undefined;
  /** What a screen reader calls the site. */
  title: string;
}

/** Terms to read before one agrees. They are a part of the page, and take the height that it has left. */
export const WebDislaimerWidget = ({ url, title }: Props) => (
  <View style={styles.terms}>
    <WebViewWidget url={url} title={title} loadingText="Loading..." />
  </View>
);

const styles = StyleSheet.create({
  // The site brings the space at its sides, as the page does.
  terms: { flexGrow: 1, flexShrink: 1, flexBasis: 300, minHeight: 200, marginHorizontal: -20 },
});
