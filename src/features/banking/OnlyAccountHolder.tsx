import type { ReactElement } from 'react';
import { usePage } from '../../core/Nav';
import { getString } from '../../core/Variables';
import { EmptyStateWidget } from '../../kit/prompts/EmptyStateWidget';
import { PrincipalMemberWidget } from '../member/views';

interface Props {
  title: string;
  children: ReactElement;
}

/** Shows a page with bank accounts to the principal member. They are hers, not the family's. */
export function OnlyAccountHolder({ title, children }: Props) {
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
          message="The bank accounts belong to the main member. Only the main member can see and change them."
          label={getString().ok}
          onPress={() => close()}
        />
      )}
    />
  );
}
