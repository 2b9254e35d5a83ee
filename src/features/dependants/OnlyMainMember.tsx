import { usePage } from '../../core/Nav';
import { ErrorPage } from '../../kit/prompts/ErrorPage';

export function OnlyMainMember() {
  const { close } = usePage();
  return (
    <ErrorPage
      title="Manage your dependants"
      heading="Cannot add or remove dependants"
      description="Only main member can add or remove dependants"
      label="Got it"
      onPress={() => close()}
    />
  );
}
