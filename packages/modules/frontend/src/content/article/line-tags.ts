import type { TextStyle } from 'react-native';

import type { Theme } from '../../theme';

type Look = (theme: Theme) => TextStyle;

const plain: Look = () => ({});
const bold: Look = ({ primitives }) => primitives.font.weight.bold;
// Not the italic font: within bold words it would take their weight away.
const slanted: Look = () => ({ fontStyle: 'italic' });
const small: Look = ({ primitives }) => primitives.font.size.small;

export const linkLook: Look = ({ library: { article } }) => ({
  ...article.linkFontWeight,
  color: article.linkColor,
  // Colour alone would not tell everybody.
  textDecorationLine: 'underline',
});

/** What stands within a line. */
export const lineTags: Readonly<Record<string, Look>> = {
  a: linkLook,
  b: bold,
  code: plain,
  em: slanted,
  i: slanted,
  mark: ({ primitives }) => ({ backgroundColor: primitives.colors.grey.light }),
  s: () => ({ textDecorationLine: 'line-through' }),
  small,
  span: plain,
  strong: bold,
  sub: small,
  sup: small,
  u: () => ({ textDecorationLine: 'underline' }),
};
