import { StyleSheet, View } from 'react-native';
import { Constants } from '../../core/Constants';
import { getColor } from '../../core/style';
import { WebViewWidget } from '../../kit/web/WebViewWidget';

interface Props {
  url: string | null | undefined;
  /** What a screen reader calls the site. */
  title: string;
}

/** Terms to read before one agrees. Takes the height that the page has left. */
export function WebDislaimerWidget({ url, title }: Props) {
  return (
    <View style={[styles.frame, { flexBasis: Constants.maxWidth, borderColor: getColor('App', 'color6') }]}>
      <WebViewWidget url={url} title={title} loadingText="Loading..." />
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flexGrow: 1, flexShrink: 1, minHeight: 200, borderWidth: 1, borderRadius: 14, overflow: 'hidden' },
});
