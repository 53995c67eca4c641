import { brandColors } from './brand-colors';

// Only Android adds padding above and below a font, and only it reads the last line.
const font = (fontFamily: string) => ({
  fontFamily,
  backgroundColor: 'transparent',
  includeFontPadding: false,
});

export const themePrimitives = {
  colors: {
    grey: {
      darkest: brandColors.darkGrey,
      darker: brandColors.darkGreyLightest,
      dark: brandColors.midGrey,
      base: brandColors.midGrey,
      light: brandColors.lightGreyDarker,
      lighter: brandColors.lightGrey,
      lightest: brandColors.lightGreyLighter,
    },
    error: '#df2434',
    warning: '#FA6400',
    success: '#4F8500',
    black: '#000',
    white: '#fff',
    transparent: 'rgba(0,0,0,0)',
  },
  font: {
    size: {
      largest: { fontSize: 30, lineHeight: 34 },
      larger: { fontSize: 25, lineHeight: 30 },
      large: { fontSize: 17, lineHeight: 22 },
      default: { fontSize: 15, lineHeight: 20 },
      small: { fontSize: 13, lineHeight: 18 },
      smaller: { fontSize: 10, lineHeight: 13 },
      smallest: { fontSize: 8, lineHeight: 10 },
    },
    weight: {
      regular: font('DMSans-Regular'),
      semibold: font('DMSans-Medium'),
      bold: font('DMSans-Bold'),
    },
    italic: font('DMSans-Italic'),
  },
  spacing: {
    largest: 40,
    larger: 30,
    large: 20,
    default: 15,
    small: 10,
    smaller: 5,
    smallest: 1,
    none: 0,
  },
  corners: {
    largest: 18,
    larger: 14,
    large: 10,
    default: 8,
    small: 4,
    smaller: 3,
    smallest: 1,
    none: 0,
  },
};
