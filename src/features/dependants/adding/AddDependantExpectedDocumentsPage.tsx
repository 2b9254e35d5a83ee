import { useState } from 'react';
import { View } from 'react-native';
import { ListWidget } from '../../../forms/blocks/ListWidget';
import { SwitchItemWidget } from '../../../forms/blocks/SwitchItemWidget';
import type { StepProps } from '../../../forms/flow/Flow';
import { StepPage } from '../../../forms/flow/StepPage';
import type { DependantAnswers } from './DependantAnswers';
import { getExpectedDocuments } from './relationships';

export function AddDependantExpectedDocumentsPage({ answers }: StepProps<DependantAnswers>) {
  const relationship = answers.relationshipType;
  const { required, other } = relationship ? getExpectedDocuments(relationship) : { required: [], other: [] };
  const [confirmations, setConfirmations] = useState<Readonly<Record<string, boolean>>>({});
  return (
    <StepPage
      heading="Do you have these files ready to upload?"
      canGoOn={required.every((name) => confirmations[name])}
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
    </StepPage>
  );
}
