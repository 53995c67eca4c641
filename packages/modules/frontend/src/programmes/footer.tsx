import type { ProgrammePlan } from '@ql/domain/programmes';
import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';

import { IconTick } from '../drawings';
import { routing } from '../navigation';
import { styled, useTheme } from '../theme';
import {
  Bold,
  CentredNote,
  CentredText,
  ConfirmButton,
  defaultDropShadow,
  Row,
  Text,
  ThemedPressable,
} from '../widgets';

const Done = styled(View, defaultDropShadow, (_, { layout, primitives }) => ({
  gap: primitives.spacing.large,
  marginHorizontal: layout.screenPadding,
  marginBottom: primitives.spacing.large,
  padding: primitives.spacing.large,
  borderRadius: primitives.corners.larger,
  backgroundColor: primitives.colors.white,
}));

const Praise = styled(Text, { flex: 1 }, (_, { text, primitives: { font } }) => ({
  ...font.size.large,
  color: text.defaultColor,
}));

export function ProgrammeDone({ plan }: { readonly plan: ProgrammePlan }) {
  const { success } = useTheme().primitives.colors;
  const { goBack } = routing(useNavigation());
  return (
    <Done>
      <Row>
        <IconTick width={50} height={50} fill={success} />
        <Praise>{`Well done, you've completed the ${plan.name.trim()}.`}</Praise>
      </Row>
      <ConfirmButton title="Close" onPress={goBack} />
    </Done>
  );
}

const ComingUp = styled(
  ThemedPressable,
  { minHeight: 44, alignSelf: 'center', justifyContent: 'center' },
  (_, { layout, programmes, primitives: { corners, spacing } }) => ({
    marginBottom: 35,
    marginHorizontal: layout.screenPadding,
    paddingHorizontal: spacing.large,
    paddingVertical: spacing.smaller,
    borderRadius: corners.larger,
    backgroundColor: programmes.secondaryColoring,
  }),
);

interface ComingUpButtonInputs {
  readonly isShown: boolean;
  readonly onToggle: () => void;
}

export const ComingUpButton = ({ isShown, onToggle }: ComingUpButtonInputs) => (
  <ComingUp aria-expanded={isShown} onPress={onToggle}>
    <CentredText>{`${isShown ? 'hide' : 'see'} what's coming up`}</CentredText>
  </ComingUp>
);

const End = styled(View, { alignItems: 'center', marginBottom: 70 }, (_, { layout }) => ({
  padding: layout.screenPadding,
}));

/** How to leave the programme before its end. */
export const WayOut = () => (
  <End>
    <CentredText>
      <Bold>Need to abandon the programme?</Bold>
    </CentredText>
    <CentredNote>Tap the 'More' button at the top of the screen</CentredNote>
  </End>
);
