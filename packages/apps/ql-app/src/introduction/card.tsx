import { helpCard } from '@ql/frontend/information-cards';
import { brandColors, styled } from '@ql/frontend/theme';
import { Bold, CriticalButton, ThemedButton, type ButtonType } from '@ql/frontend/widgets';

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

type CardContent = Parameters<typeof helpCard>[0];

export const card = (content: CardContent) => helpCard({ buttonType: CriticalButton, ...content });

export const finalCard = (content: CardContent) =>
  helpCard({ ...content, buttonType: PurpleButton, buttonLabel: 'Ready' });
