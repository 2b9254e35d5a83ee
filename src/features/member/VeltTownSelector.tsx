import { useEffect } from 'react';
import { getTowns } from '../../clients/administrator/membership';
import type { TownInfo } from '../../clients/administrator/membership/VeltLocation';
import { icons } from '../../core/icons';
import { logPath } from '../../core/log/usageLog';
import { type Asking, usePage } from '../../core/Nav';
import { getColor } from '../../core/style';
import { toSentenceCase } from '../../core/utils';
import { getString } from '../../core/Variables';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { LoadState, useLoaded } from '../../kit/Load';
import { ListHeaderWidget } from '../../kit/lists/ListHeaderWidget';
import { ListRow } from '../../kit/lists/ListRow';
import { RowList } from '../../kit/lists/RowList';
import { Page } from '../../kit/Page';
import { AlertPage } from '../../kit/prompts/AlertPage';

async function veltTowns(searchText: string): Promise<TownInfo[]> {
  const { towns } = await getTowns(searchText);
  return towns.flatMap(({ townInfo }) => townInfo ?? []);
}

/** Towns that match a typed suburb. Closes with the chosen one. */
export function VeltTownSelector({ searchText }: { searchText: string }) {
  const { close } = usePage(VeltTownSelector.path);
  const [towns, tryAgain] = useLoaded(veltTowns, searchText);
  useEffect(() => void logPath(VeltTownSelector.path), []);
  if (typeof towns !== 'string' && towns.length === 0) {
    const { ok, tryAgainContactSupport } = getString();
    return (
      <AlertPage
        title="Address not recognised"
        message={tryAgainContactSupport}
        buttons={[ok]}
        asset="assets/images/no_data.png"
        callback={() => close()}
      />
    );
  }
  return (
    <Page
      appBar={<AppBarWidget title="Suburb" backgroundColor={getColor('VeltTownSelector', 'color1')} />}
      scrolls={false}
      flush
    >
      {typeof towns === 'string' ? (
        <LoadState state={towns} onRetry={tryAgain} />
      ) : (
        <RowList
          header={<ListHeaderWidget title="Select your suburb" />}
          items={towns}
          keyOf={({ code }) => code}
          row={(town) => {
            const place = `${toSentenceCase(town.name)} ${town.postalCode?.toLowerCase() ?? ''}`;
            return (
              <ListRow icon={icons.place} title={town.suburb ?? ''} description={place} onPress={() => close(town)} />
            );
          }}
        />
      )}
    </Page>
  );
}

VeltTownSelector.path = '/velt-town-selector' as Asking<TownInfo>;
