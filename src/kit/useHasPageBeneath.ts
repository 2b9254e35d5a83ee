import { useContext } from 'react';
import { navigation, PageId, type Screens } from '../core/Nav';

/** Whether there is a page to go back to. */
export function useHasPageBeneath(): boolean {
  const id = useContext(PageId);
  if (!navigation.isReady()) return false;
  const first = navigation.getRootState()?.routes[0]?.params as Screens['page'] | undefined;
  return first?.id !== id;
}
