import { Platform } from 'react-native';

import { Text, TextInput, type TextProps } from './text';

interface DetectedTextProps extends Pick<TextProps, 'style'> {
  readonly children: string;
}

/** Can be copied, and the phone makes links of the numbers, addresses and dates in it. */
export const DetectedText = ({ children, style }: DetectedTextProps) =>
  Platform.OS === 'ios' ? (
    <TextInput
      multiline
      editable={false}
      scrollEnabled={false}
      dataDetectorTypes="all"
      value={children}
      style={style}
    />
  ) : (
    <Text selectable dataDetectorType="all" style={style}>
      {children}
    </Text>
  );
