import type { ReactNode } from 'react';
import type { ImageSourcePropType } from 'react-native';

import {
  Bold,
  InformationCardBodyContainer,
  InformationCardHeader,
  InformationCardHeadingImage,
  InformationCardIconBackground,
  InformationCardIconContainer,
  InformationCardParagraph,
  type IconType,
} from '../widgets';
import type { InformationCard } from './registry';

interface HelpCardText extends Pick<InformationCard, 'buttonLabel' | 'buttonType'> {
  /** What analytics hears. */
  readonly title: string;
  readonly heading: ReactNode;
  /** The first paragraph, in bold. */
  readonly lead?: string;
  readonly paragraphs: readonly ReactNode[];
}

const Texts = ({ heading, lead, paragraphs }: HelpCardText) => (
  <>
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
  </>
);

const card = ({ title, buttonLabel, buttonType }: HelpCardText, body: ReactNode) => ({
  title,
  buttonLabel,
  buttonType,
  suppressContentPadding: true,
  body,
});

/** One card of what a feature is for, with its icon. */
export const helpCard = ({
  Icon,
  ...text
}: HelpCardText & { readonly Icon: IconType }): InformationCard =>
  card(
    text,
    <InformationCardBodyContainer>
      <InformationCardIconContainer>
        <InformationCardIconBackground>
          <Icon width={80} height={80} fill="white" />
        </InformationCardIconBackground>
      </InformationCardIconContainer>
      <Texts {...text} />
    </InformationCardBodyContainer>,
  );

/** The same with a picture, which reaches to the edges of the card. */
export const pictureCard = ({
  picture,
  ...text
}: HelpCardText & { readonly picture: ImageSourcePropType }): InformationCard =>
  card(
    text,
    <>
      <InformationCardHeadingImage source={picture} />
      <InformationCardBodyContainer>
        <Texts {...text} />
      </InformationCardBodyContainer>
    </>,
  );
