import { useState } from 'react';
import { View } from 'react-native';
import { ListWidget } from '../../../forms/wizard/ListWidget';
import { SwitchItemWidget } from '../../../forms/wizard/SwitchItemWidget';
import { AddDependantStepPage, type PageProps } from './AddDependantStepPage';
import { getExpectedDocuments } from './relationships';
import { steps } from './steps';

export function AddDependantExpectedDocumentsPage({ bloc }: PageProps) {
  const relationship = bloc.getData('relationshipType');
  const [{ required, other }] = useState(() =>
    relationship ? getExpectedDocuments(relationship) : { required: [], other: [] },
  );
  const [confirmations, setConfirmations] = useState<Readonly<Record<string, boolean>>>({});
  return (
    <AddDependantStepPage
      bloc={bloc}
      step={steps.expectedDocuments}
      heading="Do you have these files ready to upload?"
      isReady={required.every((name) => confirmations[name])}
    >
      <View>
        {required.map((name, index) => (
          <SwitchItemWidget
            key={name}
            name={name}
            label={index === 0 ? 'You will need these documents to proceed' : null}
            caption={name}
            onChanged={(confirmed) => setConfirmations({ ...confirmations, ...confirmed })}
          />
        ))}
      </View>
      {other.length > 0 && <ListWidget label="You may need  these documents to proceed" items={other} />}
    </AddDependantStepPage>
  );
}
