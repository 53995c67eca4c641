import type { ProgrammePlan } from '@ql/domain/programmes';

import { useTheme, type ProgrammeTheme } from '../theme';

/** None where this edition doesn't know the plan's theme. */
export function usePlanTheme({ theme }: ProgrammePlan): ProgrammeTheme | undefined {
  const { programmeThemes } = useTheme().programmes;
  return theme === undefined ? undefined : programmeThemes[theme];
}
