import { type ComponentProps, useState } from 'react';
import { ChoiceSheet } from './ChoiceSheet';
import { PickBox } from './PickBox';

interface Props extends Omit<ComponentProps<typeof PickBox>, 'onPress'> {
  options: readonly string[];
  /** Without it the box is disabled. */
  onChoose?: (option: string) => void;
}

/** A field with a few options, which a tap shows in a sheet. */
export function ChoiceBox({ options, onChoose, ...box }: Props) {
  const [isOpen, setIsOpen] = useState(false);
  const choose = (option: string) => {
    setIsOpen(false);
    onChoose?.(option);
  };
  return (
    <>
      <PickBox {...box} onPress={onChoose && (() => setIsOpen(true))} />
      {isOpen && (
        <ChoiceSheet
          title={box.label || box.hint || ''}
          options={options}
          chosen={box.text}
          onChoose={choose}
          onClose={() => setIsOpen(false)}
        />
      )}
    </>
  );
}
