import { View, type TextStyle } from 'react-native';

import { styled, useTheme, type Theme } from '../../theme';
import { Lines } from './line';
import type { TagInputs } from './tag';

const heading = (lookOf: (theme: Theme) => TextStyle) =>
  function Heading({ children }: Pick<TagInputs, 'children'>) {
    return (
      <Lines role="heading" style={lookOf(useTheme())}>
        {children}
      </Lines>
    );
  };

export const SectionSubheading = heading(({ library: { article } }) => ({
  ...article.sectionSubtitleFontSize,
  ...article.sectionSubtitleFontWeight,
  color: article.sectionSubtitleColor,
}));

const TitleLines = heading(({ library: { article } }) => ({
  ...article.titleFontSize,
  ...article.titleFontWeight,
  color: article.titleColor,
}));

/** Reaches both edges of the screen. */
const Band = styled(View, {}, (_, { library: { article }, primitives }) => ({
  marginHorizontal: -article.horizontalPadding,
  paddingHorizontal: article.horizontalPadding,
  paddingTop: primitives.spacing.default,
  paddingBottom: article.subtitleBottomMargin,
  backgroundColor: article.titlesBackgroundColor,
}));

function warnOutsideBody(parent: string) {
  if (parent !== 'articlebody') console.warn(`Unrecognised title parentTag: ${parent}`);
}

export function Title({ parent, children }: TagInputs) {
  warnOutsideBody(parent);
  return (
    <Band>
      <TitleLines>{children}</TitleLines>
    </Band>
  );
}

/** Of the article, or of a part of a section's text. */
export function Subtitle({ parent, children }: TagInputs) {
  const { article } = useTheme().library;
  if (parent === 'section') return <SectionSubheading>{children}</SectionSubheading>;
  warnOutsideBody(parent);
  return (
    <Band style={{ paddingTop: 0 }}>
      <Lines
        style={[
          article.subtitleFontSize,
          article.subtitleFontWeight,
          { color: article.subtitleColor },
        ]}
      >
        {children}
      </Lines>
    </Band>
  );
}
