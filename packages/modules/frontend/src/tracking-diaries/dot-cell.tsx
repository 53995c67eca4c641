import type { LocalDate } from '@ql/core/dates';
import { formatDate, StandardDateFormat } from '@ql/core/formatting';
import { View } from 'react-native';

import { styled, useTheme } from '../theme';
import { gridCell, Text, ThemedPressable } from '../widgets';
import type { Dot as DotSign } from './day-signs';

const Cell = styled(ThemedPressable, { flex: 1, alignItems: 'center', justifyContent: 'center' });

const DayNumber = styled(Text, { textAlign: 'center', width: 30, borderRadius: 15 });

const Dots = styled(View, { flexDirection: 'row', gap: 2, height: 6 });

const Dot = styled(View, { width: 6, height: 6, borderRadius: 3 });

interface DotCellInputs {
  readonly date: LocalDate;
  readonly today: LocalDate;
  readonly isSelected: boolean;
  readonly dots: readonly DotSign[];
  readonly onPress: (date: LocalDate) => void;
}

/** A day of the small calendar above the agenda. */
export function DotCell({ date, today, isSelected, dots, onPress }: DotCellInputs) {
  const { diaries, primitives } = useTheme();
  const { colors, font } = primitives;
  const day = formatDate(date, StandardDateFormat.LongDateWithDayAndYear);
  return (
    <Cell
      {...gridCell(isSelected)}
      accessibilityLabel={[day, ...dots.map(({ name }) => name)].join(', ')}
      aria-selected={isSelected}
      onPress={() => onPress(date)}
    >
      <DayNumber
        allowFontScaling={false}
        style={[
          font.size.small,
          { lineHeight: 30 },
          date.equals(today) && font.weight.bold,
          isSelected && {
            ...font.weight.bold,
            color: colors.white,
            backgroundColor: diaries.entryLabelColor,
          },
        ]}
      >
        {date.dayOfMonth()}
      </DayNumber>
      <Dots>
        {dots.map(({ name, background }) => (
          <Dot key={name} style={{ backgroundColor: background }} />
        ))}
      </Dots>
    </Cell>
  );
}
