import type { PDFPageProxy } from 'pdfjs-dist';
import { useEffect, useEffectEvent, useMemo, useRef, useState } from 'react';
import { FlatList, type FlatListInstance, View, type ViewStyle } from 'react-native';
import type { PdfViewProps } from './pdf.types';

/** The folder with the viewer's files, which load only when a document is opened. */
const PARTS = '/pdf';
const GAP = 10;
const ROLLS_SIDEWAYS = { overflowX: 'auto' } as ViewStyle;

async function open(bytes: Uint8Array) {
  const { getDocument, GlobalWorkerOptions } = await import('pdfjs-dist');
  GlobalWorkerOptions.workerSrc = `${PARTS}/worker.js`;
  return getDocument({
    // The viewer takes ownership of the bytes, but the member may still want to share them.
    data: bytes.slice(),
    wasmUrl: `${PARTS}/wasm/`,
    standardFontDataUrl: `${PARTS}/standard_fonts/`,
  });
}

type Opening = Awaited<ReturnType<typeof open>>;

async function pagesOf(opening: Opening): Promise<PDFPageProxy[]> {
  const document = await opening.promise;
  return Promise.all(Array.from({ length: document.numPages }, (_, index) => document.getPage(index + 1)));
}

/** Draws only the visible pages. */
export function PdfView({ file, zoom, onLoaded, onFailed }: PdfViewProps) {
  const [pages, setPages] = useState<PDFPageProxy[]>([]);
  const [place, setPlace] = useState(0);
  const width = place * zoom;
  const fail = useEffectEvent(onFailed);
  useEffect(() => {
    let isShown = true;
    const opening = open(file.bytes);
    opening
      .then(pagesOf)
      .then((opened) => isShown && setPages(opened))
      .catch(() => isShown && fail());
    return () => {
      isShown = false;
      opening.then((task) => task.destroy()).catch(() => {});
    };
  }, [file]);

  const frames = useMemo(() => framesOf(pages, width), [pages, width]);

  const list = useRef<FlatListInstance>(null);
  // Keeps the reading position when the zoom changes.
  const readTo = useRef(0);
  useEffect(() => list.current?.scrollToOffset({ offset: readTo.current * width, animated: false }), [width]);

  return (
    <View style={{ flex: 1 }} onLayout={({ nativeEvent }) => setPlace(nativeEvent.layout.width)}>
      {/* A list that starts empty would keep drawing only its first row. */}
      {frames.length > 0 && (
        <FlatList
          ref={list}
          tabIndex={0}
          style={ROLLS_SIDEWAYS}
          contentContainerStyle={{ width }}
          onScroll={({ nativeEvent }) => {
            readTo.current = nativeEvent.contentOffset.y / width;
          }}
          data={frames}
          keyExtractor={({ index }) => String(index)}
          getItemLayout={(_, index) => frames[index] ?? { index, length: 0, offset: 0 }}
          initialNumToRender={1}
          windowSize={3}
          renderItem={({ item }) => <Sheet page={item.page} width={width} onDrawn={onLoaded} onFailed={onFailed} />}
        />
      )}
    </View>
  );
}

/** The position of each page, so that the list can jump straight to the last one. */
function framesOf(pages: PDFPageProxy[], width: number) {
  let offset = 0;
  return pages.map((page, index) => {
    const frame = { page, index, offset, length: sizeOf(page, width).height + GAP };
    offset += frame.length;
    return frame;
  });
}

function sizeOf(page: PDFPageProxy, width: number) {
  const natural = page.getViewport({ scale: 1 });
  return page.getViewport({ scale: width / natural.width });
}

interface SheetProps {
  page: PDFPageProxy;
  width: number;
  onDrawn: () => void;
  onFailed: () => void;
}

function Sheet({ page, width, onDrawn, onFailed }: SheetProps) {
  const canvas = useRef<HTMLCanvasElement>(null);
  const [text, setText] = useState('');
  const succeed = useEffectEvent(onDrawn);
  const fail = useEffectEvent(onFailed);
  useEffect(() => {
    if (!canvas.current) return;
    let isShown = true;
    // At least double resolution, so that the page stays sharp when the member zooms in.
    const viewport = sizeOf(page, width * Math.max(window.devicePixelRatio, 2));
    Object.assign(canvas.current, { width: viewport.width, height: viewport.height });
    const drawing = page.render({ canvas: canvas.current, viewport });
    drawing.promise
      .then(() => {
        if (isShown) succeed();
        return page.getTextContent();
      })
      .then(({ items }) => isShown && setText(items.map((item) => ('str' in item ? item.str : '')).join(' ')))
      .catch(() => isShown && fail());
    return () => {
      isShown = false;
      drawing.cancel();
    };
  }, [page, width]);
  // Text within a canvas isn't shown, but screen readers read it.
  return (
    <canvas ref={canvas} style={{ display: 'block', width, height: sizeOf(page, width).height, marginBottom: GAP }}>
      {text}
    </canvas>
  );
}
