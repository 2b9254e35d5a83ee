import { flag, nested, real, record, text, whole } from '../../../core/records';
import { Medication } from '../../legacy/Medication';
import { listOrNone } from '../listOrNone';

class ProductList extends record({
  dateFormat: text,
  name: text,
  nappiCodeFirstSixDigits: text,
  nappiCodeSuffixLastThreeDigits: text,
  strengthMetric1: text,
  unitOfMeasure1: text,
  volumeMetric2: text,
  unitOfMeasure2: text,
  volumeMetric3: text,
  unitOfMeasure3: text,
  presentationCode: text,
  standardPacksize: whole,
  dispensingVolumePacksize: text,
  volumePackFlag: flag,
  drugSchedule: text,
  nonSubstitutableProductFlag: flag,
  productStatus: flag,
  singleExitPrice: real,
  edlFlag: flag,
  oncologyFlag: flag,
  barcode: text,
  product0201: whole,
  fullDescription: text,
}) {
  /** The same medicine in the format that the app stores. */
  v1(): Medication {
    return new Medication({
      LongDescription: this.fullDescription,
      ShortDescription: this.name,
      Barcode: this.barcode,
      Dosage: this.drugSchedule,
      PackSize: this.standardPacksize === null ? null : String(this.standardPacksize),
    });
  }
}

/** Medicines from the partner's catalogue. */
export class MedicationV2 extends record({
  totalCount: whole,
  id: text,
  productList: listOrNone(nested(ProductList)),
}) {}
