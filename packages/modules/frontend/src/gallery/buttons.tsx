import { useState, type ComponentType, type PropsWithChildren } from 'react';
import { View } from 'react-native';

import { IconMedication, IconTick } from '../drawings';
import { brandColors, styled } from '../theme';
import {
  AdjacentButtonContainer,
  AmendMedicationScheduleButton,
  ColumnLayout,
  ConfirmButton,
  CriticalButton,
  LeftSide,
  NavButton,
  PinchlyConnectPrimaryButton,
  PinchlyConnectSecondaryButton,
  PlaceholderButton,
  PurpleGradientNavButton,
  RightSide,
  StyledNavButton,
  ThemedActivityIndicator,
  ThemedButton,
  ThemedButtonBar,
  ThemedGridButton,
  TwoColumnItem,
  WhatsNewButton,
  WhiteNavButton,
  type ButtonType,
} from '../widgets';
import { Example } from './section';

const onCards = {
  ThemedButton,
  NavButton,
  ConfirmButton,
  CriticalButton,
  PlaceholderButton,
  WhatsNewButton,
  PinchlyConnectPrimaryButton,
  PinchlyConnectSecondaryButton,
};

const onPages = { WhiteNavButton, AmendMedicationScheduleButton, StyledNavButton };

const onPurple = { PurpleGradientNavButton };

const Stack = styled(View, {}, (_, { primitives }) => ({ gap: primitives.spacing.small }));

const Page = styled(Stack, {}, (_, { navigationTheme, primitives }) => ({
  padding: primitives.spacing.default,
  backgroundColor: navigationTheme.colors.background,
}));

const Purple = styled(Page, { backgroundColor: brandColors.purpleGradient[0] });

const LONG_TITLE = 'Tell the clinic about every medicine that you have stopped taking';

function ButtonsOn({
  Ground,
  types,
}: {
  Ground: ComponentType<PropsWithChildren>;
  types: Record<string, ButtonType>;
}) {
  return Object.entries(types).map(([name, Button]) => (
    <Example key={name} name={name}>
      <Ground>
        <Button title="Normal" />
        <Button title="Disabled" disabled />
        <Button title="Processing" isProcessing />
      </Ground>
    </Example>
  ));
}

function UnitBar({ mode }: { mode: 'Bar' | 'Buttons' }) {
  const [unit, setUnit] = useState('kg');
  return (
    <ThemedButtonBar
      mode={mode}
      buttons={['kg', 'st', 'lb'].map((label) => ({
        label,
        selected: label === unit,
        onPress: () => setUnit(label),
      }))}
    />
  );
}

export function Buttons() {
  return (
    <>
      <ButtonsOn Ground={Stack} types={onCards} />
      <ButtonsOn Ground={Page} types={onPages} />
      <ButtonsOn Ground={Purple} types={onPurple} />
      <Example name="Icon, fullwidth and a very long title">
        <NavButton title="Add" Icon={IconMedication} />
        <ConfirmButton title="Done" Icon={IconTick} iconPosition="right" fullwidth />
        <NavButton title={LONG_TITLE} />
      </Example>
      <Example name="AdjacentButtonContainer, LeftSide and RightSide">
        <AdjacentButtonContainer>
          <LeftSide>
            <NavButton title="Cancel" fullwidth />
          </LeftSide>
          <RightSide>
            <ConfirmButton title="Save" fullwidth />
          </RightSide>
        </AdjacentButtonContainer>
      </Example>
      <Example name="ThemedButtonBar">
        <UnitBar mode="Bar" />
        <UnitBar mode="Buttons" />
      </Example>
      <Example name="ThemedGridButton">
        <ColumnLayout>
          <TwoColumnItem>
            <ThemedGridButton title="Medication" Icon={IconMedication} />
          </TwoColumnItem>
          <TwoColumnItem>
            <ThemedGridButton title={LONG_TITLE} Icon={IconTick} bottomIcon numberOfLines={2} />
          </TwoColumnItem>
        </ColumnLayout>
      </Example>
      <Example name="ThemedActivityIndicator">
        <ThemedActivityIndicator />
        <ThemedActivityIndicator size="large" text="Loading your results" />
      </Example>
    </>
  );
}
