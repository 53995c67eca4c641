import type { ComponentPropsWithRef } from 'react';
import { ScrollView as NativeScrollView } from 'react-native';

/** What a reference to the component holds. */
export type ScrollView = NativeScrollView;

export function ScrollView(inputs: ComponentPropsWithRef<typeof NativeScrollView>) {
  return <NativeScrollView indicatorStyle="black" {...inputs} />;
}
