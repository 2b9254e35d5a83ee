import { type ComponentProps, useState } from 'react';
import { ChoiceSheet } from './ChoiceSheet';
import { PickBox } from './PickBox';

interface Props extends Omit<ComponentProps<typeof PickBox>, 'onPress'> {
  options: readonly string[];
  onOpen?: () => void;
  /** Without it the box is disabled. */
  onChoose?: (option: string) => void;
}

/** A field whose text is one of a few options; a tap shows them. */
export function ChoiceBox({ options, onOpen, onChoose, ...box }: Props) {
  const [isOpen, setIsOpen] = useState(false);
  const open = () => {
    setIsOpen(true);
    onOpen?.();
  };
  const choose = (option: string) => {
    setIsOpen(false);
    onChoose?.(option);
  };
  return (
    <>
      <PickBox {...box} onPress={onChoose && open} />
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
