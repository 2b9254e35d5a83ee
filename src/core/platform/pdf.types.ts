import type { FileDetails } from '../models/FileDetails';

export interface PdfViewProps {
  file: FileDetails;
  /** How many times as wide as its place the document is. On a phone two fingers enlarge it. */
  zoom: number;
  /** The first page can be seen. */
  onLoaded: () => void;
  /** This is no document that can be read. */
  onFailed: () => void;
}
