import type { ReactElement } from 'react';
import { usePage } from '../../core/Nav';
import { getString } from '../../core/Variables';
import { EmptyStateWidget } from '../../kit/prompts/EmptyStateWidget';
import { PrincipalMemberWidget } from '../member/views';

const HER_ACCOUNTS = 'The bank accounts belong to the main member. Only the main member can see and change them.';

interface Props {
  title: string;
  /** What dependants read instead. */
  message?: string;
  children: ReactElement;
}

/** Shows a page about bank accounts, or what they pay, to the principal member. They are hers, not the family's. */
export function OnlyAccountHolder({ title, message = HER_ACCOUNTS, children }: Props) {
  const { close } = usePage();
  return (
    <PrincipalMemberWidget
      title={title}
      principalBuilder={() => children}
      dependantBuilder={() => (
        <EmptyStateWidget
          showAppBar
          title={title}
          asset="assets/images/info.png"
          message={message}
          label={getString().ok}
          onPress={() => close()}
        />
      )}
    />
  );
}
