import type { DependantCode } from '../../core/memberNumber';
import { usePage } from '../../core/Nav';
import { getColor } from '../../core/style';
import { getString } from '../../core/Variables';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { Load } from '../../kit/Load';
import { ListHeaderWidget } from '../../kit/lists/ListHeaderWidget';
import { ListRow } from '../../kit/lists/ListRow';
import { RowList } from '../../kit/lists/RowList';
import { RowNumber } from '../../kit/lists/RowNumber';
import { Page } from '../../kit/Page';
import { EmptySection } from '../../kit/prompts/EmptySection';
import { isCurrentUserOrPrimary, loadFamily } from './family';

interface Props {
  title: string;
  hint?: string;
  /** Gets the beneficiary number, and the page stays open. Without it the page closes with the number. */
  callback?: (beneficiaryNumber: DependantCode | null) => void;
}

export function SelectDependantWidget({ title, hint, callback }: Props) {
  const { close } = usePage<DependantCode>();
  const choose = callback ?? close;
  return (
    <Page
      appBar={<AppBarWidget title={title} backgroundColor={getColor('SelectDependantWidget', 'color1')} />}
      scrolls={false}
      flush
    >
      <Load from={loadFamily}>
        {({ entry }) => (
          <RowList
            header={<ListHeaderWidget title="Select a dependant" subtitle={hint} />}
            // The page opens before it is known who she is. A dependant then sees only himself.
            items={entry.filter(({ resource: { id } }) => isCurrentUserOrPrimary(id ?? ''))}
            nothing={<EmptySection message={getString().tryAgainContactSupport} />}
            keyOf={({ resource }) => resource.id}
            row={({ resource: { id, shortName } }) => (
              <ListRow start={<RowNumber number={id} />} title={shortName} onPress={() => choose(id)} />
            )}
          />
        )}
      </Load>
    </Page>
  );
}
