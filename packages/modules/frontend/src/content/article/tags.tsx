import type { ComponentType } from 'react';
import { View, type TextStyle, type ViewStyle } from 'react-native';

import { styled, useTheme, type Theme } from '../../theme';
import { BunnynetFilm, YouTubeFilm } from './films';
import { SectionSubheading, Subtitle, Title } from './headings';
import { Lines } from './line';
import { lineTags } from './line-tags';
import { BulletedList, NumberedList } from './lists';
import { ArticleImage, BlockLink } from './pictures';
import { Section } from './section';
import { SuggestedGoal } from './suggested-goal';
import type { TagInputs } from './tag';

const box = (lookOf: (theme: Theme) => ViewStyle) => {
  const Box = styled(View, {}, (_, theme) => ({
    gap: theme.primitives.spacing.default,
    ...lookOf(theme),
  }));
  return ({ children }: TagInputs) => <Box>{children}</Box>;
};

const wording = (lookOf: (theme: Theme) => TextStyle) =>
  function Wording({ children }: TagInputs) {
    return <Lines style={lookOf(useTheme())}>{children}</Lines>;
  };

const small = wording(({ primitives }) => primitives.font.size.small);
const BoldWords = wording(({ primitives }) => primitives.font.weight.bold);
const indented = box(({ primitives }) => ({ marginLeft: primitives.spacing.large }));

const CellBox = styled(View, { borderLeftWidth: 1 }, (_, { primitives: { colors, spacing } }) => ({
  padding: spacing.smaller,
  borderColor: colors.grey.light,
}));

/** No line parts it from the cell above that it belongs to. */
const Cell = ({ attributes: { share, continued }, children }: TagInputs) => (
  <CellBox style={{ width: `${Number(share)}%`, borderTopWidth: continued === undefined ? 1 : 0 }}>
    <Lines adjustsFontSizeToFit>{children}</Lines>
  </CellBox>
);

/** What stands alone. All others are no more than what they hold. */
const tags: Readonly<Record<string, ComponentType<TagInputs>>> = {
  // Those of a line, around what stands alone.
  ...Object.fromEntries(Object.entries(lineTags).map(([name, look]) => [name, wording(look)])),
  a: BlockLink,
  articlebody: box(({ library: { article }, primitives: { colors, spacing } }) => ({
    gap: 0,
    backgroundColor: colors.white,
    paddingHorizontal: article.horizontalPadding,
    paddingBottom: spacing.larger,
  })),
  blockquote: box(({ library: { article }, primitives: { spacing } }) => ({
    borderLeftWidth: 3,
    borderLeftColor: article.sectionBorderColor,
    paddingLeft: spacing.default,
  })),
  bunnynetvideo: BunnynetFilm,
  caption: small,
  dd: indented,
  dt: BoldWords,
  figcaption: small,
  h1: SectionSubheading,
  h2: SectionSubheading,
  h3: SectionSubheading,
  h4: SectionSubheading,
  h5: SectionSubheading,
  h6: SectionSubheading,
  hr: box(({ library: { article } }) => ({
    height: article.sectionBorderWidth,
    backgroundColor: article.sectionBorderColor,
  })),
  img: ArticleImage,
  ol: NumberedList,
  section: Section,
  'section-subheading': SectionSubheading,
  subtitle: Subtitle,
  'suggest-goal-button': SuggestedGoal,
  table: box(({ primitives }) => ({
    gap: 0,
    borderBottomWidth: 1,
    borderColor: primitives.colors.grey.light,
  })),
  td: Cell,
  th: ({ children, ...inputs }) => (
    <Cell {...inputs}>
      <BoldWords {...inputs}>{children}</BoldWords>
    </Cell>
  ),
  title: Title,
  tr: box(({ primitives }) => ({
    flexDirection: 'row',
    gap: 0,
    borderRightWidth: 1,
    borderColor: primitives.colors.grey.light,
  })),
  ul: BulletedList,
  youtube: YouTubeFilm,
};

const Plain = ({ children }: TagInputs) => children;

export const componentOf = (name: string) => tags[name] ?? Plain;
