export interface ScannerProps {
  /** Takes the first barcode in sight, and no other. */
  onScanned: (barcode: string) => void;
  onFailed: () => void;
}
