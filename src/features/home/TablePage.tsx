import { type ComponentType, useEffect, useState } from 'react';
import { loadPage } from './loadPage';
import { SplashPage } from './SplashPage';

/**
 * A page of the route table, shown in place of being opened above this one.
 * It does without `lazy`: React would hold the page back for 300 ms once it has drawn what stands in for it.
 */
export function TablePage({ name }: { name: string }) {
  const [Page, setPage] = useState<ComponentType | null>(null);
  useEffect(() => {
    loadPage(name).then(
      (page) => setPage(() => page),
      (error) =>
        // Thrown while drawing, it reaches the guard around the page.
        setPage(() => {
          throw error;
        }),
    );
  }, [name]);
  return Page ? <Page /> : <SplashPage />;
}
