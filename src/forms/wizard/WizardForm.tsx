import { createContext, type ReactNode, use, useEffect, useLayoutEffect, useState } from 'react';

/** A block that has something to check. */
interface Block {
  /** Shows what is wrong with the answer, and answers it; null when nothing is. */
  check(): string | null;
  /** Takes the member there, and tells them what is wrong. */
  goThere(mistake: string | null): void;
}

/** The blocks of a page, from top to bottom. Some come and go together. */
class BlockChecks {
  private readonly members = new Set<Block | BlockChecks>();
  /** The whole page, for blocks that are a part of it. */
  readonly root: BlockChecks;
  /** What the Enter key does in the last block. */
  onEnd = (): void => {};

  constructor(around: BlockChecks | null = null) {
    this.root = around?.root ?? this;
  }

  /** Answers the way to leave. */
  join(member: Block | BlockChecks): () => void {
    this.members.add(member);
    return () => this.members.delete(member);
  }

  /** Each block shows what is wrong with it. The member stays where they are, as while typing. */
  check = (): boolean => this.mistakes().length === 0;

  /** Checks, and takes the member to the first mistake. */
  validate = (): boolean => {
    const [first] = this.mistakes();
    first?.block.goThere(first.mistake);
    return !first;
  };

  /** The Enter key leads from one block to the next. */
  enter(block: Block): void {
    const blocks = this.blocks();
    const next = blocks[blocks.indexOf(block) + 1];
    if (next) next.goThere(null);
    else this.onEnd();
  }

  private blocks(): Block[] {
    return [...this.members].flatMap((member) => (member instanceof BlockChecks ? member.blocks() : member));
  }

  private mistakes() {
    return this.blocks()
      .map((block) => ({ block, mistake: block.check() }))
      .filter(({ mistake }) => mistake !== null);
  }
}

export const BlockChecksContext = createContext<BlockChecks | null>(null);

export function useWizardForm(): BlockChecks {
  const [form] = useState(() => new BlockChecks());
  return form;
}

interface Props {
  /** Of `useWizardForm`. */
  form: BlockChecks;
  /** What the Enter key does in the last block: the same as the button below. */
  onEnd?: () => void;
  children: ReactNode;
}

/** Stands around the blocks that one button checks together. */
export function WizardForm({ form, onEnd, children }: Props) {
  useLayoutEffect(() => {
    if (onEnd) form.onEnd = onEnd;
  });
  return <BlockChecksContext value={form}>{children}</BlockChecksContext>;
}

/** Blocks that an answer shows or hides: when they join late, they still keep their place among the others. */
export function BlockGroup({ children }: { children: ReactNode }) {
  const around = use(BlockChecksContext);
  const [group] = useState(() => new BlockChecks(around));
  useEffect(() => around?.join(group), [around, group]);
  return <BlockChecksContext value={group}>{children}</BlockChecksContext>;
}
