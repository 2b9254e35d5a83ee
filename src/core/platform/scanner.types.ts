export interface ScannerProps {
  /** Called once, with the first barcode. */
  onScanned: (barcode: string) => void;
  onFailed: () => void;
}
