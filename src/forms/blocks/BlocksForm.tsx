import { createContext, type ReactNode, use, useEffect, useLayoutEffect, useState } from 'react';

/** A block that can be validated. */
interface Block {
  /** Shows the error and returns it; null if the answer is valid. */
  check(): string | null;
  /** Moves the focus to the block and announces the error. */
  focusField(mistake: string | null): void;
}

/** The blocks of a page, from top to bottom. A group of them can come and go together. */
class BlockChecks {
  private readonly members = new Set<Block | BlockChecks>();
  /** The whole page, for a group within it. */
  readonly root: BlockChecks;
  /** Called for the Enter key in the last block. */
  onEnd = (): void => {};

  constructor(around: BlockChecks | null = null) {
    this.root = around?.root ?? this;
  }

  /** Returns a function that removes the member. */
  join(member: Block | BlockChecks): () => void {
    this.members.add(member);
    return () => this.members.delete(member);
  }

  /** Shows all errors, but leaves the focus where it is. */
  check = (): boolean => this.mistakes().length === 0;

  /** Shows all errors and goes to the first. */
  validate = (): boolean => {
    const [first] = this.mistakes();
    first?.block.focusField(first.mistake);
    return !first;
  };

  /** The Enter key goes to the next block. */
  enter(block: Block): void {
    const blocks = this.blocks();
    const next = blocks[blocks.indexOf(block) + 1];
    if (next) next.focusField(null);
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

export function useBlocksForm(): BlockChecks {
  const [form] = useState(() => new BlockChecks());
  return form;
}

interface Props {
  /** From `useBlocksForm`. */
  form: BlockChecks;
  /** Called for the Enter key in the last block. It does the same as the button below. */
  onEnd?: () => void;
  children: ReactNode;
}

/** Surrounds the blocks that one button validates together. */
export function BlocksForm({ form, onEnd, children }: Props) {
  useLayoutEffect(() => {
    if (onEnd) form.onEnd = onEnd;
  });
  return <BlockChecksContext value={form}>{children}</BlockChecksContext>;
}

/** Blocks that an answer shows or hides. The group keeps their place among the others, even if they join late. */
export function BlockGroup({ children }: { children: ReactNode }) {
  const around = use(BlockChecksContext);
  const [group] = useState(() => new BlockChecks(around));
  useEffect(() => around?.join(group), [around, group]);
  return <BlockChecksContext value={group}>{children}</BlockChecksContext>;
}
