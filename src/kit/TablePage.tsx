import { type ComponentType, useEffect, useState } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Nav, type PageName } from '../core/Nav';
import { Variables } from '../core/Variables';
import { AppBarWidget } from './AppBarWidget';
import { WaitingRows } from './loading/WaitingRows';
import { fill } from './theme/layout';

/**
 * A page of the route table. Its code comes when it is first shown.
 * It does without `lazy`: React would hold the page back for 300 ms once it has drawn what stands in for it.
 */
export function TablePage({ name }: { name: PageName }) {
  const [Page, setPage] = useState(() => Nav.loaded(name));
  useEffect(() => {
    const show = (page: ComponentType) => setPage(() => page);
    const ready = Nav.loaded(name);
    // Some routes make their page anew each time: the one in sight would begin again, and ask for everything twice.
    if (ready) return show(ready);
    Nav.load(name).then(show, (error) =>
      // Thrown while drawing, it reaches the guard around the page.
      setPage(() => {
        throw error;
      }),
    );
  }, [name]);
  return Page ? <Page /> : <Coming />;
}

/** Only the pages of somebody who has signed in have a bar. */
function Coming() {
  const { top } = useSafeAreaInsets();
  const hasBar = Variables.primaryUser !== null;
  return (
    <View style={fill}>
      {hasBar && <AppBarWidget showHelpButton={false} />}
      <View style={[fill, !hasBar && { marginTop: top }]}>
        <WaitingRows />
      </View>
    </View>
  );
}
