import { type BarcodeType, CameraView } from 'expo-camera';
import { type ComponentType, useRef } from 'react';
import { StyleSheet } from 'react-native';
import type { ScannerProps } from './scanner.types';

/** Those that stand on packs. */
const barcodeTypes: BarcodeType[] = ['ean13', 'ean8', 'upc_a', 'upc_e'];

/** Some phones put a 0 before the twelve digits of an American pack. No catalogue has it. */
const asPrinted = (barcode: string): string => barcode.replace(/^0(?=\d{12}$)/, '');

function BarcodeCamera({ onScanned, onFailed }: ScannerProps) {
  const hasScanned = useRef(false);
  const take = (barcode: string) => {
    // The camera goes on telling what it sees while the page closes.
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

/** Reads barcodes with the phone's camera, which the member has allowed. */
export const Scanner: ComponentType<ScannerProps> | null = BarcodeCamera;
