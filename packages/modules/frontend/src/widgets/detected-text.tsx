import { device } from '@ql/platform/device';

import { Text, TextInput, type TextProps } from './text';

interface DetectedTextProps extends Pick<TextProps, 'style'> {
  readonly children: string;
}

/** An address of any kind, or three digits close together. */
const mayHoldLink = /[^\s.][.@][^\s.]|\d\D?\d\D?\d/;

/** The phone makes links of the numbers, addresses and dates in it. */
export const DetectedText = ({ children, style }: DetectedTextProps) =>
  device.isIOS ? (
    <TextInput
      multiline
      editable={false}
      scrollEnabled={false}
      dataDetectorTypes="all"
      value={children}
      style={style}
    />
  ) : (
    <Text
      // Android opens no links in a text that can be copied.
      {...(mayHoldLink.test(children) ? { dataDetectorType: 'all' } : { selectable: true })}
      style={style}
    >
      {children}
    </Text>
  );
