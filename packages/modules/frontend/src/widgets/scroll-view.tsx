import type { ComponentPropsWithRef } from 'react';
import { ScrollView as NativeScrollView } from 'react-native';

export function ScrollView(inputs: ComponentPropsWithRef<typeof NativeScrollView>) {
  return <NativeScrollView indicatorStyle="black" {...inputs} />;
}
