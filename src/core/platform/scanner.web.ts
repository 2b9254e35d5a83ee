import type { ComponentType } from 'react';
import type { ScannerProps } from './scanner.types';

/** Few browsers can read barcodes, so there the member types them. */
export const Scanner: ComponentType<ScannerProps> | null = null;
