import { Image, View } from 'react-native';

import { styled } from '../theme';
import { ThemedActivityIndicator } from '../widgets';

const size = { width: 125, height: 125 };

const Circle = styled(
  View,
  { ...size, alignItems: 'center', justifyContent: 'center', borderRadius: 100 },
  (_, { primitives }) => ({ backgroundColor: primitives.colors.grey.light }),
);

interface ExercisePictureInputs {
  readonly url: string | undefined;
  readonly isLoading: boolean;
}

export const ExercisePicture = ({ url, isLoading }: ExercisePictureInputs) =>
  url ? (
    <Image alt="" source={{ uri: url }} style={size} />
  ) : (
    <Circle>{isLoading && <ThemedActivityIndicator color="black" />}</Circle>
  );
