import { type ComponentType, useEffect, useState } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Nav, type PageName } from '../core/Nav';
import { Variables } from '../core/Variables';
import { AppBarWidget } from './AppBarWidget';
import { SkeletonRows } from './loading/SkeletonRows';
import { fill } from './theme/layout';

/**
 * A page of the route table. Its code is fetched when it is first shown.
 * It doesn't use `lazy`: React keeps a fallback visible for at least 300 ms.
 */
export function TablePage({ name }: { name: PageName }) {
  const [Page, setPage] = useState(() => Nav.loaded(name));
  useEffect(() => {
    const show = (page: ComponentType) => setPage(() => page);
    const ready = Nav.loaded(name);
    // Some routes create a new component each time. A second one would remount the page and repeat its requests.
    if (ready) return show(ready);
    Nav.load(name).then(show, (error) =>
      // Rethrown during render, so that the page's error boundary catches it.
      setPage(() => {
        throw error;
      }),
    );
  }, [name]);
  return Page ? <Page /> : <ComingPage />;
}

/** Stands in for a page that is on its way. Only the pages behind the sign-in have an app bar. */
export function ComingPage() {
  const { top } = useSafeAreaInsets();
  const hasBar = Variables.primaryUser !== null;
  return (
    <View style={fill}>
      {hasBar && <AppBarWidget showHelpButton={false} />}
      <View role="main" style={[fill, !hasBar && { marginTop: top }]}>
        <SkeletonRows />
      </View>
    </View>
  );
}
