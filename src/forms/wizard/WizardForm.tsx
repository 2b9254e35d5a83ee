import { createContext, type ReactNode, use, useEffect, useState } from 'react';

/** A block that has something to check, or several that come and go together. */
interface Block {
  /** Shows what is wrong with the answer; true when nothing is. */
  check(): boolean;
  /** Takes the member to what the last check found wrong. */
  pointOut(): void;
}

/** Asks the blocks of a page whether their answers are right. */
class BlockChecks implements Block {
  /** In the order in which they joined: from top to bottom. */
  private readonly blocks = new Set<Block>();
  private wrong: Block[] = [];

  /** Answers the way to leave. */
  join(block: Block): () => void {
    this.blocks.add(block);
    return () => this.blocks.delete(block);
  }

  /** Each block shows what is wrong with it. The member stays where they are, as while typing. */
  check = (): boolean => {
    this.wrong = [...this.blocks].filter((block) => !block.check());
    return this.wrong.length === 0;
  };

  pointOut = (): void => this.wrong[0]?.pointOut();

  /** Checks, and takes the member to the first mistake. */
  validate = (): boolean => {
    const isRight = this.check();
    this.pointOut();
    return isRight;
  };
}

export const BlockChecksContext = createContext<BlockChecks | null>(null);

export function useWizardForm(): BlockChecks {
  const [form] = useState(() => new BlockChecks());
  return form;
}

interface Props {
  /** Of `useWizardForm`. */
  form: BlockChecks;
  children: ReactNode;
}

/** Stands around the blocks that one button checks together. */
export function WizardForm({ form, children }: Props) {
  return <BlockChecksContext value={form}>{children}</BlockChecksContext>;
}

/** Blocks that an answer shows or hides: when they join late, they still keep their place among the others. */
export function BlockGroup({ children }: { children: ReactNode }) {
  const around = use(BlockChecksContext);
  const group = useWizardForm();
  useEffect(() => around?.join(group), [around, group]);
  return <WizardForm form={group}>{children}</WizardForm>;
}
