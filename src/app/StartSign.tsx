import { View } from 'react-native';
import edition from '../../config/appconfig.json';
import { readColour } from '../core/config/colours';
import { Rosette } from '../kit/drawings/Rosette';
import { Turning } from '../kit/drawings/Turning';
import { centred } from '../kit/theme/layout';
import { useIsSlow } from '../kit/useIsSlow';

const { color1, color3 } = edition.style.colors.App;

/** Shown while the configuration is on its way: nothing but the flower, in the colours that the app was built with. */
export function StartSign() {
  if (!useIsSlow()) return null;
  return (
    <View style={centred}>
      <View role="progressbar" aria-label="Loading">
        <Turning>
          <Rosette size={106} color={String(readColour(color1))} petalColor={String(readColour(color3))} />
        </Turning>
      </View>
    </View>
  );
}
