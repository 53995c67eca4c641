import type { Theme as NavigationTheme } from '@react-navigation/native';
import { StyleSheet } from 'react-native';

import type { ThemeBackground } from './backgrounds';
import { brandColors as brand } from './brand-colors';
import { featureTokens } from './feature-tokens';
import type { themePrimitives } from './primitives';

export type Theme = ReturnType<typeof createTheme>;

declare module '@ql/core/container' {
  interface Bindings {
    Theme: Theme;
  }
}

/** The whole look of this edition. A token that it leaves open is listed as undefined. */
export function createTheme(primitives: typeof themePrimitives) {
  const { colors, font, spacing, corners } = primitives;

  const button = {
    color: brand.darkBlue,
    fontWeight: font.weight.regular,
    fontSize: font.size.large,
    borderRadius: corners.large,
    borderWidth: 0,
    borderStyle: undefined as 'dashed' | undefined,
    borderColor: colors.transparent,
    backgroundColor: brand.lightGrey,
    disabledColor: colors.grey.darker,
    disabledBackgroundColor: colors.grey.light,
    disabledBorderColor: colors.grey.light,
  };
  const buttonOnColour = { ...button, color: colors.white };

  const headerFont = ({ fontFamily }: { fontFamily: string }) => ({
    fontFamily,
    // Each cut is a font of its own: asking for bold would embolden the bold one.
    fontWeight: 'normal' as const,
  });
  const navigationTheme: NavigationTheme = {
    dark: false,
    colors: {
      text: brand.purple,
      primary: colors.black,
      background: brand.lightGreyLighter,
      card: brand.lightGreyLighter,
      border: brand.lightGrey,
      notification: colors.error,
    },
    fonts: {
      regular: headerFont(font.weight.regular),
      medium: headerFont(font.weight.semibold),
      bold: headerFont(font.weight.bold),
      heavy: headerFont(font.weight.bold),
    },
  };

  return {
    navigationTheme,
    primitives,
    form: { inlineFormLabelColor: brand.purple },
    button: {
      default: button,
      nav: { ...button },
      confirm: { ...buttonOnColour, backgroundColor: brand.deepBlue },
      placeholder: {
        ...button,
        backgroundColor: colors.transparent,
        borderStyle: 'dashed' as const,
        borderColor: 'rgba(28,19,46,0.5)',
        borderWidth: 1,
      },
      critical: { ...buttonOnColour, backgroundColor: brand.red },
      icon: {
        ...button,
        borderRadius: corners.larger,
        borderWidth: StyleSheet.hairlineWidth,
        borderColor: colors.grey.lighter,
        backgroundColor: colors.white,
        iconColor: brand.purple,
      },
    },
    text: {
      defaultColor: colors.black,
      invertedDefaultColor: colors.white,
      linkColor: brand.deepBlue,
    },
    layout: { screenPadding: spacing.default },
    pressable: { rippleColor: 'rgba(0,0,0,0.26)' },
    background: { backgroundColor: brand.lightGreyLighter } as ThemeBackground,
    activityIndicator: { defaultColor: brand.purple, invertedColor: colors.white },
    summaryPanel: {
      headerColor: colors.black,
      panelBorderWidth: StyleSheet.hairlineWidth,
      panelBorderColor: brand.lightGreyDarker,
      bodyBackgroundColor: colors.white,
      bodyInsetBackgroundColor: brand.lightGreyLighter,
      borderRadius: corners.larger,
      borderWidth: StyleSheet.hairlineWidth,
      borderColor: brand.lightGreyDarker,
    },
    checkbox: { color: colors.black },
    switch: { backgroundColor: colors.white },
    textField: {
      fontSize: font.size.large,
      color: brand.darkBlue,
      colorError: colors.error,
      placeholderColor: colors.grey.base,
      borderRadius: corners.default,
      borderColor: colors.grey.dark,
      borderWidth: 1,
      backgroundColor: colors.white,
      translucentBackgroundColor: 'rgba(255,255,255,0.75)',
      borderColorError: colors.error,
      backgroundColorError: colors.white,
      errorMessageColor: colors.white,
      errorMessageBackgroundColor: colors.error,
    },
    ...featureTokens(primitives),
  };
}
