import { type BarcodeType, CameraView } from 'expo-camera';
import { type ComponentType, useRef } from 'react';
import { StyleSheet } from 'react-native';
import type { ScannerProps } from './scanner.types';

/** The kinds that are printed on packs. */
const barcodeTypes: BarcodeType[] = ['ean13', 'ean8', 'upc_a', 'upc_e'];

/** Some phones add a 0 in front of the twelve digits of an American pack. No catalogue has that number. */
const asPrinted = (barcode: string): string => barcode.replace(/^0(?=\d{12}$)/, '');

function BarcodeCamera({ onScanned, onFailed }: ScannerProps) {
  const hasScanned = useRef(false);
  const take = (barcode: string) => {
    // The camera keeps reporting barcodes while the page closes.
    if (hasScanned.current) return;
    hasScanned.current = true;
    onScanned(asPrinted(barcode));
  };
  return (
    <CameraView
      barcodeScannerSettings={{ barcodeTypes }}
      onBarcodeScanned={({ data }) => take(data)}
      onMountError={onFailed}
      style={StyleSheet.absoluteFill}
    />
  );
}

/** The member must have allowed the camera. */
export const Scanner: ComponentType<ScannerProps> | null = BarcodeCamera;
