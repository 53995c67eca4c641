import { View } from 'react-native';

import { IconClinicianInstructions } from '../drawings';
import { styled, useTheme } from '../theme';
import { Text } from '../widgets';

const ICON_SIZE = 35;

interface ClinicianInstructionsInputs {
  readonly instructions: string;
  readonly size?: 'default' | 'compact';
  /** Greyed, for what the clinic asks for no more. */
  readonly inactive?: boolean;
}

const Row = styled(View, { paddingLeft: ICON_SIZE - 3 });

const Speaker = styled(View, { position: 'absolute', left: 0, top: 0, zIndex: 1 });

const Box = styled(
  View,
  { minHeight: ICON_SIZE, justifyContent: 'center', borderWidth: 2 },
  (_, { primitives: { corners, spacing } }) => ({
    borderRadius: corners.default,
    paddingVertical: spacing.smaller,
  }),
);

/** What the clinician says about a task or an exercise. */
export function ClinicianInstructions({
  instructions,
  size = 'default',
  inactive = false,
}: ClinicianInstructionsInputs) {
  const { clinicianInstructions, primitives } = useTheme();
  const { colors, font, spacing } = primitives;
  const { grey } = colors;
  const { color } = clinicianInstructions;
  const iconColours = inactive
    ? { fill: grey.darker, arrowFill: grey.lighter, arrowStrokeColor: grey.lighter }
    : { fill: color };
  const isCompact = size === 'compact';
  return (
    <Row>
      <Speaker>
        <IconClinicianInstructions width={ICON_SIZE} height={ICON_SIZE} {...iconColours} />
      </Speaker>
      <Box
        style={{
          borderColor: inactive ? grey.lighter : color,
          backgroundColor: inactive ? grey.lighter : colors.white,
          paddingHorizontal: isCompact ? spacing.small : spacing.default,
        }}
      >
        <Text
          style={[
            isCompact ? font.size.small : font.size.default,
            { color: inactive ? grey.darkest : color },
          ]}
        >
          {instructions}
        </Text>
      </Box>
    </Row>
  );
}
