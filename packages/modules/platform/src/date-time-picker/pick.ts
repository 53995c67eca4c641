import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { getCalendars } from 'expo-localization';

import { noteAnswer } from '../second-tap/answers';
import type { Pick } from './types';

/** Android has no picker for day and time together: it asks for one after the other. */
export const pick: Pick = async ({ mode, date, minimumDate, maximumDate }, signal) => {
  const ask = (part: 'date' | 'time', value: Date) =>
    new Promise<Date | undefined>((resolve) => {
      signal.addEventListener('abort', () => void DateTimePickerAndroid.dismiss(part));
      DateTimePickerAndroid.open({
        mode: part,
        value,
        minimumDate,
        maximumDate,
        is24Hour: getCalendars()[0].uses24hourClock ?? true,
        onValueChange: (_, chosen) => resolve(chosen),
        onDismiss: () => resolve(undefined),
      });
    });

  const first = date ?? new Date();
  const day = mode === 'time' ? first : await ask('date', first);
  if (!day || mode === 'date') return day;
  // A second tap would choose the time, too.
  if (mode === 'datetime') await noteAnswer();
  return signal.aborted ? undefined : ask('time', day);
};
