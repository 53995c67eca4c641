import { Platform, type ViewStyle } from 'react-native';

export const defaultDropShadow: ViewStyle = {
  shadowOpacity: 0.2,
  shadowRadius: 2,
  shadowColor: 'black',
  shadowOffset: { width: 0, height: 1 },
  elevation: 1,
};

/** For what clips its content: on iOS it would cut off the shadow above. */
export const liftedBox: ViewStyle = { boxShadow: '0 1px 2px rgba(0,0,0,0.2)' };

// Clipping keeps a ripple inside round corners; on iOS it would cut off the shadow.
export const androidOverflowHidden: ViewStyle = Platform.OS === 'ios' ? {} : { overflow: 'hidden' };

export const themedPressableDropShadow: ViewStyle = {
  ...defaultDropShadow,
  ...androidOverflowHidden,
};
