import { useState } from 'react';
import { fileToBase64 } from '../../../core/files/base64';
import { nullOnError } from '../../../core/log/nullOnError';
import { getString } from '../../../core/Variables';
import { getCroppedImage } from '../../../forms/pictures';
import { OptionsWizardPage } from '../../../forms/wizard/OptionsWizardPage';
import type { CourseAnswers } from './answers';

const keys = ['medical_container_picture', 'medication_barcode_picture', 'medication_picture'] as const;
const SKIP = keys.length;

interface Props {
  medicine: string;
  pictures: CourseAnswers['pictures'];
  onChanged: (pictures: CourseAnswers['pictures']) => void;
  onNext: () => void;
}

export function AddPhotosPage({ medicine, pictures, onChanged, onNext }: Props) {
  const { addPhotos, addPicturesOfMedication, medicationBarcode, medication, add, next } = getString();
  const [marked] = useState(() => new Set(keys.flatMap((key, row) => (pictures[key] ? [row] : []))));
  const take = async (row: number) => {
    const key = keys[row];
    if (!key) return;
    const file = await getCroppedImage({ circleShape: false, imageSource: 'camera' });
    const picture = file && (await nullOnError('medicine_photo', () => fileToBase64(file)));
    if (!picture) return;
    marked.add(row);
    onChanged({ ...pictures, [key]: picture });
  };
  return (
    <OptionsWizardPage
      multiSelect
      showChecks
      title={addPhotos}
      description={medicine}
      question={addPicturesOfMedication}
      options={['Medication Container', medicationBarcode, medication, 'Skip']}
      selectedMap={marked}
      rowActionText={add}
      noActionRow={SKIP}
      onSelect={(row) => void take(row)}
      buttonText={next}
      onButton={onNext}
    />
  );
}
