import { useState } from 'react';
import { fileToBase64 } from '../../../core/files/base64';
import { nullOnError } from '../../../core/log/nullOnError';
import { getString } from '../../../core/Variables';
import type { StepProps } from '../../../forms/flow/Flow';
import { OptionsWizardPage } from '../../../forms/pickers/OptionsWizardPage';
import { getCroppedImage } from '../../../forms/pictures/getCroppedImage';
import type { CourseAnswers } from './answers';

const keys = ['medical_container_picture', 'medication_barcode_picture', 'medication_picture'] as const;
const SKIP = keys.length;

export function AddPhotosPage({ answers, keep, next }: StepProps<CourseAnswers>) {
  const { addPhotos, addPicturesOfMedication, medicationBarcode, medication, add, next: nextLabel } = getString();
  const { pictures = {} } = answers;
  const [marked] = useState(() => new Set(keys.flatMap((key, row) => (pictures[key] ? [row] : []))));
  const take = async (row: number) => {
    const key = keys[row];
    if (!key) return;
    const file = await getCroppedImage({ circleShape: false, imageSource: 'camera' });
    const picture = file && (await nullOnError('medicine_photo', () => fileToBase64(file)));
    if (!picture) return;
    marked.add(row);
    keep({ pictures: { ...pictures, [key]: picture } });
  };
  return (
    <OptionsWizardPage
      multiSelect
      showChecks
      title={addPhotos}
      description={answers.medication?.LongDescription ?? ''}
      question={addPicturesOfMedication}
      options={['Medication Container', medicationBarcode, medication, 'Skip']}
      selectedMap={marked}
      rowActionText={add}
      noActionRow={SKIP}
      onSelect={(row) => void take(row)}
      buttonText={nextLabel}
      onButton={() => void next()}
    />
  );
}
