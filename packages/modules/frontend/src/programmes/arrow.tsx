import type { ProgrammePlan } from '@ql/domain/programmes';
import { View } from 'react-native';

import { IconProgrammeDivider } from '../drawings';
import { styled, useTheme } from '../theme';
import { usePlanTheme } from './plan-theme';
import { SPACE_BETWEEN_PARTS } from './way-to-next';

const Box = styled(View, {
  height: SPACE_BETWEEN_PARTS,
  alignItems: 'center',
  justifyContent: 'center',
});

interface ArrowInputs {
  readonly plan: ProgrammePlan;
  readonly isPassed: boolean;
}

/** Between two parts. */
export function Arrow({ plan, isPassed }: ArrowInputs) {
  const theme = usePlanTheme(plan);
  const { light } = useTheme().primitives.colors.grey;
  const color = isPassed ? theme?.progressArrowCompletedColor : theme?.progressArrowTodoColor;
  return (
    <Box>
      <IconProgrammeDivider width={60} height={40} fill={color ?? light} />
    </Box>
  );
}
