import type { InformationCard } from '@ql/frontend/information-cards';
import { brandColors, styled } from '@ql/frontend/theme';
import {
  Bold,
  CriticalButton,
  InformationCardBodyContainer,
  InformationCardHeader,
  InformationCardHeadingImage,
  InformationCardParagraph,
  ThemedButton,
  type ButtonType,
} from '@ql/frontend/widgets';
import type { ReactNode } from 'react';

const Purple = styled(Bold, { color: brandColors.purple });
const Red = styled(Bold, { color: brandColors.red });

/** The two sides that the platform connects have a colour each. */
export const patients = <Purple>patients</Purple>;
export const clinicians = <Red>clinicians</Red>;

export const youAreConnected = (
  <>
    You <Red>are</Red> connected
  </>
);

const purple = { backgroundColor: brandColors.purple };
const white = { color: 'white' };

const PurpleButton: ButtonType = ({ style, textStyle, ...inputs }) => (
  <ThemedButton {...inputs} style={[purple, style]} textStyle={[white, textStyle]} />
);

interface CardContent {
  /** For analytics; nobody reads it on the card. */
  readonly title: string;
  readonly heading: ReactNode;
  readonly picture: { readonly uri: string };
  readonly paragraphs: readonly ReactNode[];
}

export const card = ({ title, heading, picture, paragraphs }: CardContent): InformationCard => ({
  title,
  buttonType: CriticalButton,
  suppressContentPadding: true,
  body: (
    <>
      <InformationCardHeadingImage source={picture} />
      <InformationCardBodyContainer>
        <InformationCardHeader role="heading" maxFontSizeMultiplier={1.5}>
          {heading}
        </InformationCardHeader>
        {paragraphs.map((paragraph, place) => (
          <InformationCardParagraph key={place}>{paragraph}</InformationCardParagraph>
        ))}
      </InformationCardBodyContainer>
    </>
  ),
});

export const finalCard = (content: CardContent): InformationCard => ({
  ...card(content),
  buttonType: PurpleButton,
  buttonLabel: 'Ready',
});
