import { createContext, memo, useContext, useRef, useState } from 'react';
import {
  KeyboardAvoidingView,
  StyleSheet,
  View,
  type KeyboardAvoidingViewProps,
  type StyleProp,
  type ViewProps,
  type ViewStyle,
} from 'react-native';

import { brandColors } from '../theme/brand-colors';
import { styled, useTheme } from '../theme/styled';
import { LiveRegion } from './live-region';
import { Text, TextInput, type TextInputProps } from './text';

export const TEXT_FIELD_CONTAINER_HEIGHT = 45;

export const FormLabel = styled(Text, {}, (_, { form, primitives: { font, spacing } }) => ({
  ...font.size.large,
  color: form.inlineFormLabelColor,
  marginBottom: spacing.smaller,
}));

interface ErrorState {
  readonly hasError?: boolean;
}

const TextFieldContainer = styled(
  View,
  { minHeight: TEXT_FIELD_CONTAINER_HEIGHT, overflow: 'hidden' },
  ({ hasError, isFocused }: ErrorState & { isFocused: boolean }, { textField }) => ({
    borderRadius: textField.borderRadius,
    borderWidth: textField.borderWidth,
    borderColor: hasError ? textField.borderColorError : textField.borderColor,
    backgroundColor: hasError
      ? textField.backgroundColorError
      : textField.translucentBackgroundColor,
    ...(isFocused && {
      outlineWidth: 2,
      outlineOffset: -1,
      outlineStyle: 'solid',
      outlineColor: hasError ? textField.borderColorError : brandColors.purple,
    }),
  }),
);

const StyledTextInput = styled(
  TextInput,
  // The box around it shows the focus: a browser's own ring would be cut off.
  { flexGrow: 1, flexShrink: 1, textAlignVertical: 'top', outlineStyle: 'solid', outlineWidth: 0 },
  ({ hasError }: ErrorState, { textField, primitives }) => ({
    fontSize: textField.fontSize.fontSize,
    padding: primitives.spacing.small,
    color: hasError ? textField.colorError : textField.color,
  }),
);

interface TextFieldProps extends Omit<TextInputProps, 'style'>, ErrorState {
  /** That of the box around the input, which a reference reaches. */
  readonly style?: StyleProp<ViewStyle>;
}

export const TextField = memo(function TextField({ style, ...inputs }: TextFieldProps) {
  const { placeholderColor } = useTheme().textField;
  const [isFocused, setFocused] = useState(false);
  return (
    <TextFieldContainer style={style} hasError={inputs.hasError} isFocused={isFocused}>
      <StyledTextInput
        // A placeholder vanishes while typing, so it can't be the only name.
        accessibilityLabel={inputs.placeholder}
        aria-invalid={inputs.hasError}
        placeholderTextColor={placeholderColor}
        underlineColorAndroid="transparent"
        // It grows instead: iOS brings no field above the keyboard that scrolls itself.
        scrollEnabled={!inputs.multiline}
        {...inputs}
        onFocus={(event) => {
          setFocused(true);
          inputs.onFocus?.(event);
        }}
        onBlur={(event) => {
          setFocused(false);
          inputs.onBlur?.(event);
        }}
      />
    </TextFieldContainer>
  );
});

interface FlatEdge {
  /** The edge at which the bubble joins its field. */
  readonly flatEdge?: 'top' | 'bottom';
}

/** Holds what is wrong with a field. */
export function ErrorMessageContainer({ flatEdge, ...inputs }: ViewProps & FlatEdge) {
  const { textField, primitives } = useTheme();
  const corner = (edge: 'top' | 'bottom') => (flatEdge === edge ? 0 : primitives.corners.large);
  return (
    <View
      {...inputs}
      style={[
        {
          backgroundColor: textField.errorMessageBackgroundColor,
          padding: primitives.spacing.small,
          marginHorizontal: primitives.spacing.default,
          borderTopLeftRadius: corner('top'),
          borderTopRightRadius: corner('top'),
          borderBottomLeftRadius: corner('bottom'),
          borderBottomRightRadius: corner('bottom'),
        },
        flatEdge === 'top' && { marginTop: -StyleSheet.hairlineWidth },
        flatEdge === 'bottom' && { marginBottom: -StyleSheet.hairlineWidth },
        inputs.style,
      ]}
    />
  );
}

const ErrorWords = styled(Text, {}, (_, { textField, primitives }) => ({
  ...primitives.font.size.small,
  color: textField.errorMessageColor,
}));

/** A screen reader reads it out when it appears. */
export const ErrorMessageText = ({ children }: { readonly children: string }) => (
  <LiveRegion text={children}>
    <ErrorWords>{children}</ErrorWords>
  </LiveRegion>
);

/** How far below the screen's upper edge a card begins: places on it are counted from there. */
export const TopOfCard = createContext(0);

/** Keeps what it holds above the keyboard, whatever lies over it on the screen. */
export function AboveKeyboard({ style, onLayout, ...inputs }: KeyboardAvoidingViewProps) {
  const place = useRef<View>(null);
  const topOfCard = useContext(TopOfCard);
  const [offset, setOffset] = useState(0);
  return (
    <View
      ref={place}
      style={[{ flex: 1 }, style]}
      onLayout={(event) => {
        place.current?.measureInWindow((_, top) => setOffset(top));
        onLayout?.(event);
      }}
    >
      <KeyboardAvoidingView
        behavior="padding"
        keyboardVerticalOffset={topOfCard + offset}
        style={{ flex: 1 }}
        {...inputs}
      />
    </View>
  );
}
