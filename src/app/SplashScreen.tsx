import { Platform, View } from 'react-native';
import edition from '#edition/appconfig.json';
import { readColour } from '../core/config/colours';
import { Rosette } from '../kit/drawings/Rosette';
import { Rotating } from '../kit/drawings/Rotating';
import { centred } from '../kit/theme/layout';
import { useDelayedSpinner } from '../kit/useDelayedSpinner';

const { color1, color3, color5 } = edition.style.colors.App;

/** The size of the flower on the native splash screen, which this one replaces. */
const SIZE = 140;
/** A browser has no splash screen: there the flower would only flash. */
const hasFlower = Platform.OS !== 'web';

/** The splash screen while the configuration loads. It uses the colours that the app was built with. */
export function SplashScreen() {
  const isSlow = useDelayedSpinner();
  return (
    <View style={[centred, { backgroundColor: String(readColour(color1)) }]}>
      {(isSlow || hasFlower) && <Flower isTurning={isSlow} />}
    </View>
  );
}

function Flower({ isTurning }: { isTurning: boolean }) {
  const flower = <Rosette size={SIZE} color={String(readColour(color5))} petalColor={String(readColour(color3))} />;
  return (
    <View accessible role="progressbar" aria-label="Loading">
      {isTurning ? <Rotating>{flower}</Rotating> : flower}
    </View>
  );
}
