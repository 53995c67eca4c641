import { View } from 'react-native';

import { styled } from '../../theme';
import { Bold } from '../../widgets';
import { activityShare, energyShare, TIME_WIDTH } from './grid-row';

const Row = styled(
  View,
  { flexDirection: 'row', alignItems: 'flex-end', paddingLeft: TIME_WIDTH },
  (_, { primitives }) => ({ paddingBottom: primitives.spacing.smaller }),
);

const HeadingText = styled(Bold, { textAlign: 'center' }, (_, { primitives }) => ({
  ...primitives.font.size.smaller,
}));

const Heading = ({ children }: { readonly children: string }) => (
  <HeadingText
    numberOfLines={1}
    adjustsFontSizeToFit
    minimumFontScale={0.8}
    maxFontSizeMultiplier={1.3}
  >
    {children}
  </HeadingText>
);

/** Each cell says what it is: only eyes need them. */
export const GridHeadings = () => (
  <Row aria-hidden pointerEvents="none">
    <View style={[energyShare, { gap: 3 }]}>
      <Heading>ENERGY USE</Heading>
      <View style={{ flexDirection: 'row' }}>
        {['SLEEP', 'REST', 'LOW', 'HIGH'].map((name) => (
          <View key={name} style={{ flex: 1 }}>
            <Heading>{name}</Heading>
          </View>
        ))}
      </View>
    </View>
    <View style={activityShare}>
      <Heading>ACTIVITY</Heading>
    </View>
  </Row>
);
