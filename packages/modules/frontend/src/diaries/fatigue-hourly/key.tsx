import { View } from 'react-native';

import { styled } from '../../theme';
import { Bold, Text } from '../../widgets';
import { activityLevels } from './levels';
import { MatrixCell } from './matrix-cell';

const Level = styled(View, { flexDirection: 'row' }, (_, { primitives }) => ({
  gap: primitives.spacing.default,
  paddingBottom: primitives.spacing.default,
}));

const Name = styled(Bold, {}, (_, { primitives }) => primitives.font.size.default);

const Description = styled(Text, {}, (_, { primitives }) => primitives.font.size.small);

/** What the colours and letters of the matrix mean. */
export const MatrixKey = () =>
  activityLevels.map((level) => (
    <Level key={level.choice}>
      <View style={{ width: 30 }}>
        <MatrixCell level={level} isFilled isEnabled />
      </View>
      <View style={{ flex: 1 }}>
        <Name>{level.label}</Name>
        <Description>{level.description}</Description>
      </View>
    </Level>
  ));
