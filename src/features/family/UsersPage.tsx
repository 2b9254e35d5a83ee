import { useRef, useState } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  type ScrollViewInstance,
  StyleSheet,
  useWindowDimensions,
  View,
} from 'react-native';
import { icons } from '../../core/icons';
import type { ItemModel } from '../../core/models/ItemModel';
import { Nav } from '../../core/Nav';
import { useObserver } from '../../core/Observer';
import { getColor } from '../../core/style';
import { getString } from '../../core/Variables';
import { type SliderController, SliderWidget } from '../../forms/SliderWidget';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { HeaderBand } from '../../kit/HeaderBand';
import { CustomPlainListWidget } from '../../kit/lists/CustomPlainListWidget';
import { Page } from '../../kit/Page';
import { UserManagementBloc } from '../accounts';
import { FAMILY_TITLE, fullName, useCommunity } from './community';
import { UserDetailsWidget } from './UserDetailsWidget';

const color = () => getColor('UserSelectorWidget', 'color1');

/** The member and the people added on this phone, each with a menu. */
export function UsersPage() {
  const people = useObserver(UserManagementBloc.usersStream);
  const { detailsOf } = useCommunity();
  const strip = useRef<SliderController>(null);
  const pager = useRef<ScrollViewInstance>(null);
  /** The page that the strip is scrolling to. Until it is reached, scroll events must not move the strip back. */
  const ledTo = useRef(-1);
  const [width, setWidth] = useState(useWindowDimensions().width);
  const { manage, editCommunity } = getString();
  const items: ItemModel[] = people.map((person) => {
    const name = fullName(person);
    return { title: name, description: name };
  });
  const manageRow: ItemModel = { title: manage, icon: icons.people, description: editCommunity };
  const show = (index: number) => {
    ledTo.current = index;
    pager.current?.scrollTo({ x: index * width });
  };
  const tap = (item: ItemModel) => {
    strip.current?.animateToPage(items.indexOf(item));
    show(items.indexOf(item));
  };
  const follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const index = Math.round(nativeEvent.contentOffset.x / width);
    if (ledTo.current < 0) strip.current?.animateToPage(index);
    else if (ledTo.current === index) ledTo.current = -1;
  };

  return (
    <Page
      flush
      appBar={<AppBarWidget title={FAMILY_TITLE} backgroundColor={color()} />}
      band={
        <HeaderBand background={color()} style={styles.band}>
          <SliderWidget showButton controller={strip} items={items} onPageChanged={show} onTap={tap} />
        </HeaderBand>
      }
    >
      <ScrollView
        ref={pager}
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
        scrollEventThrottle={32}
        onScroll={follow}
      >
        {people.map((person, index) => (
          <View key={person.uuid} style={{ width }}>
            {index === 0 ? (
              <CustomPlainListWidget items={[manageRow]} onPress={() => void Nav.push('/communit-manager')} />
            ) : (
              <UserDetailsWidget user={detailsOf(person)} />
            )}
          </View>
        ))}
      </ScrollView>
    </Page>
  );
}

const styles = StyleSheet.create({ band: { paddingHorizontal: 0 } });
