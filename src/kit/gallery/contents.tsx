import type { FileDetails } from '../../core/models/FileDetails';
import { Nav } from '../../core/Nav';
import { decodeBase64 } from '../../core/utils';
import { AppBarWidget } from '../AppBarWidget';
import { PrimaryOutlineButton } from '../buttons/PrimaryOutlineButton';
import { ImageViewPage } from '../documents/ImageViewPage';
import { PDFPage } from '../documents/PDFPage';
import { ListRow } from '../lists/ListRow';
import { RowList } from '../lists/RowList';
import { Page } from '../Page';
import { showInfoPopup } from '../prompts/showInfoPopup';
import { BotWidget } from '../web/BotWidget';
import { WebViewPage } from '../web/WebViewPage';

async function loadGuide(): Promise<FileDetails> {
  const reply = await fetch('/product/documents/member-guide.pdf');
  if (!reply.ok) throw new Error('The guide did not come');
  return { name: 'member-guide.pdf', extension: 'pdf', bytes: new Uint8Array(await reply.arrayBuffer()) };
}

const broken: FileDetails = { name: 'broken.pdf', extension: 'pdf', bytes: new TextEncoder().encode('No document') };
const drawing =
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 9 9"><circle cx="5" cy="5" r="4" fill="teal"/></svg>';

const showPicture = (uri: string) => () =>
  void Nav.push(
    '/gallery-example',
    <ImageViewPage
      title="Your new picture"
      file={{ name: 'picture', uri }}
      buttonTitle="Use this picture"
      callback={() => {}}
    />,
  );

const report = `<h1>Your lifestyle</h1><button onclick="App.postMessage('Done')">Done</button>`;

const show = (title: string, message: string) =>
  showInfoPopup(title, message, (close) => <PrimaryOutlineButton label="OK" onPress={close} />);

const manyClaims = Array.from({ length: 5000 }, (_, index) => index + 1);

/** For measuring the scrolling with `tools/bench`. */
const LongList = () => (
  <Page scrolls={false} flush appBar={<AppBarWidget title="5,000 rows" />}>
    <RowList
      items={manyClaims}
      keyOf={(number) => number}
      row={(number) => (
        <ListRow
          title="Dr Lerato Dube"
          description={`Claim ${number}`}
          status={{ kind: 'success', label: 'Approved' }}
          value="R 450"
          onPress={() => {}}
        />
      )}
    />
  </Page>
);

/** The pages that show external content, and how the gallery opens each. */
export const contents: Readonly<Record<string, () => void>> = {
  PDFPage: () => void Nav.push('/gallery-example', <PDFPage title="Member guide" loader={loadGuide} />),
  'PDFPage, broken file': () => PDFPage.nav('Member guide', broken),
  ImageViewPage: showPicture(`data:image/svg+xml,${encodeURIComponent(drawing)}`),
  'ImageViewPage, broken file': showPicture('data:image/png,'),
  WebViewPage: () => WebViewPage.nav('Learning centre', '/product/pages/learning-centre'),
  'WebViewPage, HTML that talks': () =>
    void Nav.push(
      '/gallery-example',
      <WebViewPage title="Report" html={report} onMessage={(text) => show('The page says', text)} />,
    ),
  'WebViewPage without an address': () => WebViewPage.nav('Articles', null),
  'BotWidget, a rating': () =>
    void BotWidget.launch('/product/bot/after-consultation', {
      title: 'Rating',
      end: (payload) => show('The bot says', decodeBase64(payload)),
    }),
  'BotWidget, a guide': () => void BotWidget.launch('/product/bot/carescout', { title: 'Find care' }),
  'RowList, 5,000 rows': () => void Nav.push('/gallery-example', <LongList />),
};
