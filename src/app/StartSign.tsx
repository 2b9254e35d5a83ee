import { View } from 'react-native';
import edition from '../../config/appconfig.json';
import { readColour } from '../core/config/colours';
import { Rosette } from '../kit/drawings/Rosette';
import { Turning } from '../kit/drawings/Turning';
import { centred } from '../kit/theme/layout';

const { color1, color3, color5 } = edition.style.colors.App;

/** As large as the flower of the phone's own start, which it takes over from. */
const SIZE = 140;

/** Shown while the configuration is on its way: nothing but the flower, in the colours that the app was built with. */
export const StartSign = () => (
  <View style={[centred, { backgroundColor: String(readColour(color1)) }]}>
    <View role="progressbar" aria-label="Loading">
      <Turning>
        <Rosette size={SIZE} color={String(readColour(color5))} petalColor={String(readColour(color3))} />
      </Turning>
    </View>
  </View>
);
