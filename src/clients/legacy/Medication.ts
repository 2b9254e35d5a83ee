import { anything, record, text } from '../../core/records';

/** A medicine in the format of the legacy back end. */
export class Medication extends record({
  ID: text,
  DepartmentCode: anything,
  StockCode: anything,
  ReferredStockCode: anything,
  /** The full name. */
  LongDescription: text,
  SupplierCode: anything,
  SupplierStockCode: anything,
  AllocationCode: anything,
  ManufacturerCode: anything,
  PackSize: text,
  Dosage: text,
  Format: text,
  ZazazuzFormat: text,
  CreationDate: anything,
  Barcode: text,
  NAPPICode: text,
  Schedule: anything,
  ShortDescription: anything,
  Temp: anything,
  TypeID: text,
  IncompleteType: text,
}) {}
