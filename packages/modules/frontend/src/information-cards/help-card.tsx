import type { ReactNode } from 'react';
import type { ImageSourcePropType } from 'react-native';

import {
  Bold,
  InformationCardBodyContainer,
  InformationCardHeader,
  InformationCardHeadingImage,
  InformationCardParagraph,
} from '../widgets';
import type { InformationCard } from './registry';

interface HelpCard extends Pick<InformationCard, 'buttonLabel' | 'buttonType'> {
  /** What analytics hears. */
  readonly title: string;
  /** Reaches to the edges of the card. */
  readonly picture: ImageSourcePropType;
  readonly heading: ReactNode;
  /** The first paragraph, in bold. */
  readonly lead?: string;
  readonly paragraphs: readonly ReactNode[];
}

/** One card of what a feature is for. */
export const helpCard = ({
  title,
  picture,
  heading,
  lead,
  paragraphs,
  buttonLabel,
  buttonType,
}: HelpCard): InformationCard => ({
  title,
  buttonLabel,
  buttonType,
  suppressContentPadding: true,
  body: (
    <>
      <InformationCardHeadingImage source={picture} />
      <InformationCardBodyContainer>
        <InformationCardHeader role="heading" maxFontSizeMultiplier={1.5}>
          {heading}
        </InformationCardHeader>
        {lead && (
          <InformationCardParagraph>
            <Bold>{lead}</Bold>
          </InformationCardParagraph>
        )}
        {paragraphs.map((paragraph, place) => (
          <InformationCardParagraph key={place}>{paragraph}</InformationCardParagraph>
        ))}
      </InformationCardBodyContainer>
    </>
  ),
});
