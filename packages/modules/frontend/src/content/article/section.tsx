import { IllegalStateError } from '@ql/core/errors';
import { reportError } from '@ql/core/reporting';
import type { Location } from '@ql/domain/content';
import { contentActions } from '@ql/state/content';
import { createContext, useEffect, useState, type ReactNode } from 'react';
import { View } from 'react-native';
import { useDispatch } from 'react-redux';

import { styled } from '../../theme';
import { ExpandableContainer, roomForFocusRing, Text } from '../../widgets';
import type { Attributes } from './read-page';

/** Whether the nearest section around is open. */
export const ArticleSectionContext = createContext<boolean | undefined>(undefined);

export function locationOf({ sectionid, articleid, packageid }: Attributes): Location {
  const packageId = String(packageid);
  return { id: String(sectionid), packageId, context: { id: String(articleid), packageId } };
}

interface Nested {
  readonly isNested: boolean;
}

const PlainFrame = styled(View, {}, (_, { primitives: { spacing } }) => ({
  gap: spacing.default,
  paddingVertical: spacing.default,
}));

const PlainTitle = styled(Text, {}, ({ isNested }: Nested, { library: { article } }) => ({
  ...article.sectionSubtitleFontSize,
  ...article.sectionSubtitleFontWeight,
  color: isNested ? article.nestedSectionSubtitleColor : article.anchoredSectionTitles.color,
}));

/** It begins at the edge of the screen. */
const Anchor = styled(
  View,
  { alignSelf: 'flex-start', borderTopRightRadius: 100, borderBottomRightRadius: 100 },
  (_, { library: { article }, primitives: { spacing } }) => ({
    marginLeft: -article.horizontalPadding,
    paddingLeft: article.horizontalPadding,
    paddingRight: spacing.large,
    paddingVertical: spacing.smaller,
    backgroundColor: article.anchoredSectionTitles.backgroundColor,
  }),
);

const Frame = styled(View, {}, ({ isNested }: Nested, { library: { article } }) => ({
  borderBottomWidth: article.sectionBorderWidth,
  borderBottomColor: article.sectionBorderColor,
  ...(!isNested && {
    marginHorizontal: -article.horizontalPadding,
    paddingHorizontal: article.horizontalPadding,
  }),
}));

const BarTitle = styled(Text, {}, ({ isNested }: Nested, { library: { article }, primitives }) => ({
  ...article.listItemFontSize,
  ...(isNested ? article.nestedSectionSubtitleFontWeight : article.sectionSubtitleFontWeight),
  color: article.nestedSectionExpandableSubtitleColor,
  marginLeft: isNested ? article.nestedSectionSubtitleIndentation : 0,
  marginVertical: primitives.spacing.default,
}));

const Body = styled(View, {}, ({ isNested }: Nested, { primitives: { spacing } }) => ({
  gap: spacing.default,
  paddingBottom: spacing.large,
  paddingHorizontal: isNested ? spacing.large : 0,
}));

interface SectionInputs {
  readonly attributes: Attributes;
  readonly parent: string;
  readonly children: ReactNode;
}

export function Section({ attributes, parent, children }: SectionInputs) {
  const { title, expandable, startsexpanded } = attributes;
  const startsOpen = startsexpanded === 'true';
  const [isOpen, setOpen] = useState(startsOpen);
  const isNested = parent === 'section';
  const dispatch = useDispatch();
  const lacksTitle = expandable !== undefined && !title;
  useEffect(() => {
    if (!lacksTitle) return;
    const problem =
      'Expandable sections must have titles - this should have been picked up by the content validator';
    reportError(new IllegalStateError(problem));
  }, [lacksTitle]);

  if (title && expandable !== undefined) {
    const toggle = (opens: boolean) => {
      const { sectionExpanded, sectionCollapsed } = contentActions;
      dispatch((opens ? sectionExpanded : sectionCollapsed)(locationOf(attributes)));
      setOpen(opens);
    };
    return (
      <Frame isNested={isNested}>
        <ExpandableContainer
          // Films need their place, also while they can't be seen.
          keepsBody
          shouldStartExpanded={startsOpen}
          style={roomForFocusRing}
          onToggle={toggle}
          headingContent={<BarTitle isNested={isNested}>{title}</BarTitle>}
          bodyContent={
            <Body isNested={isNested}>
              <ArticleSectionContext value={isOpen}>{children}</ArticleSectionContext>
            </Body>
          }
        />
      </Frame>
    );
  }
  const heading = title && (
    <PlainTitle role="heading" isNested={isNested}>
      {title}
    </PlainTitle>
  );
  return (
    <PlainFrame>
      {heading && (isNested ? heading : <Anchor>{heading}</Anchor>)}
      <ArticleSectionContext value={true}>{children}</ArticleSectionContext>
    </PlainFrame>
  );
}
