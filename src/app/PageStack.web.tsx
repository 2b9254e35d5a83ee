import { createNavigatorFactory, StackRouter, useNavigationBuilder } from '@react-navigation/native';
import type { createNativeStackNavigator, NativeStackNavigatorProps } from '@react-navigation/native-stack';
import { ignoreDoubleTap } from '../kit/TapGuard';
import { ViewSwitcher } from '../kit/ViewSwitcher';

/** The native stack brings headers and animations that no page uses here. Leaving it out keeps the web bundle small. */
function PageStack(props: NativeStackNavigatorProps) {
  const { state, descriptors, render } = useNavigationBuilder(StackRouter, props);
  const views = state.routes.map(({ key }) => ({ key, content: descriptors[key]?.render() }));
  return render(
    <ViewSwitcher views={views} chosen={state.routes[state.index]?.key ?? ''} onChange={ignoreDoubleTap} />,
  );
}

export const createPageStack: typeof createNativeStackNavigator = createNavigatorFactory(PageStack);
