import type { FileDetails } from '../models/FileDetails';

export interface PdfViewProps {
  file: FileDetails;
  /** The width of the document as a multiple of the view's width. On a phone the member pinches to zoom instead. */
  zoom: number;
  /** The first page is visible. */
  onLoaded: () => void;
  /** The file can't be read as a document. */
  onFailed: () => void;
}
