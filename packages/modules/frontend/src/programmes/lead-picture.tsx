import { IllegalArgumentError } from '@ql/core/errors';
import { reportError } from '@ql/core/reporting';
import type { BlurHashImage } from '@ql/domain/programmes';
import { isNetworkConnectedSelector } from '@ql/state/sign-in';
import type { RootState } from '@ql/state/store';
import { Image } from 'expo-image';
import { View } from 'react-native';
import { useStore } from 'react-redux';

/** Blurred until it has arrived. */
export function LeadPicture({ blurHash, source }: BlurHashImage) {
  const store = useStore<RootState>();
  const { width = 2, height = 1 } = source[0] ?? {};
  return (
    <View aria-hidden>
      <Image
        source={[...source]}
        placeholder={{ blurhash: blurHash }}
        placeholderContentFit="cover"
        transition={200}
        style={{ width: '100%', aspectRatio: width / height }}
        onError={({ error }) => {
          if (!isNetworkConnectedSelector(store.getState())) return;
          reportError(new IllegalArgumentError(`Error fetching image: ${error}`));
        }}
      />
    </View>
  );
}
