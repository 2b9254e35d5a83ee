import type { FileDetails } from '../models/FileDetails';

export interface PdfViewProps {
  file: FileDetails;
  /** The first page can be seen. */
  onLoaded: () => void;
  /** This is no document that can be read. */
  onFailed: () => void;
}
