import type { ComponentType } from 'react';
import type { ScannerProps } from './scanner.types';

/** Few browsers read barcodes. There they are typed. */
export const Scanner: ComponentType<ScannerProps> | null = null;
