import { LocalDate } from '@ql/core/dates';
import { formatDate, StandardDateFormat } from '@ql/core/formatting';
import { monthsOf, type TrackingDiary, type TrackingDiaryEntry } from '@ql/domain/tracking-diaries';
import { Picker } from '@ql/platform/picker';
import {
  activeTrackingDiaryByTypeSelector,
  trackingDiariesActions,
  trackingEntryRecords,
} from '@ql/state/tracking-diaries';
import { useState } from 'react';
import { Platform, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import type { ScreenProps } from '../navigation';
import { styled } from '../theme';
import {
  BasicText,
  BoldText,
  ConfirmButton,
  FormLabel,
  PageContents,
  ScrollViewWithFade,
  SelectButton,
  SelectButtonTextWithArrow,
  useReading,
  useRecord,
  useToday,
} from '../widgets';

const sendingSteps = {
  ios: [
    "1. Tap the 'Preview' button",
    "2. 'Pinch out' to expand the preview—this opens a 'share' screen",
    "3. Tap the share button and choose 'Save to files' from the options",
    '4. Send the file using your preferred app, such as an email app',
  ],
  android: [
    "1. Tap the 'Preview' button",
    "2. Select 'Save as PDF' from the printer options",
    '3. Send the file using your preferred app, such as an email app',
  ],
};

const instructions = [
  {
    heading: 'To print the diary:',
    steps: ["1. Tap the 'Preview' button", '2. Select a printer'],
  },
  {
    heading: 'To send the diary to someone else:',
    steps: Platform.OS === 'ios' ? sendingSteps.ios : sendingSteps.android,
  },
];

const Footer = styled(View, {}, (_, { layout, primitives }) => ({
  paddingHorizontal: layout.screenPadding,
  paddingVertical: primitives.spacing.default,
}));

const Instructions = styled(View, {}, (_, { primitives }) => ({
  marginTop: primitives.spacing.default,
}));

const MONTHS_SHOWN_FIRST = 3;

/** The months that can be printed. They are known by their first days. */
function useMonths(diary: TrackingDiary, entries: readonly TrackingDiaryEntry[]) {
  const thisMonth = useToday().withDayOfMonth(1);
  const items = monthsOf(diary, entries, thisMonth).map((month) => {
    const name = formatDate(month, StandardDateFormat.LongMonthWithYear);
    return {
      label: month.equals(thisMonth) ? `This month (${name})` : name,
      value: month.toEpochDay(),
    };
  });
  const earliest = thisMonth.minusMonths(MONTHS_SHOWN_FIRST).toEpochDay();
  const first = items.find(({ value }) => value >= earliest) ?? items[0];
  return { items, initial: [first?.value ?? 0, thisMonth.toEpochDay()] as const };
}

function PrintForm({ diary }: { readonly diary: TrackingDiary }) {
  const dispatch = useDispatch();
  const isReading = useReading(trackingEntryRecords);
  const entries = useSelector(trackingEntryRecords.listIn);
  const { items, initial } = useMonths(diary, entries);
  const [[from, to], choose] = useState(initial);

  const preview = () => {
    const [first, last] = [Math.min(from, to), Math.max(from, to)].map((day) =>
      LocalDate.ofEpochDay(day),
    );
    if (!first || !last) return;
    const range = { from: first, to: last.plusMonths(1).minusDays(1) };
    const chosen = entries.filter(({ revisions: [{ when }] }) => {
      const date = when.toLocalDate();
      return !date.isBefore(range.from) && !date.isAfter(range.to);
    });
    dispatch(trackingDiariesActions.printDiary({ diary, entries: chosen, ...range }));
  };

  const fields = [
    { label: 'From', value: from, set: (month: number) => choose([month, to]) },
    { label: 'To', value: to, set: (month: number) => choose([from, month]) },
  ];
  return (
    <>
      <ScrollViewWithFade>
        <PageContents>
          <BasicText>Select the range of entries:</BasicText>
          {fields.map(({ label, value, set }) => (
            <View key={label}>
              <FormLabel>{label}</FormLabel>
              <SelectButton>
                <Picker
                  items={items}
                  value={value}
                  accessibilityLabel={label}
                  onValueChange={(month) => month !== undefined && set(month)}
                >
                  <SelectButtonTextWithArrow
                    title={items.find((item) => item.value === value)?.label ?? ''}
                  />
                </Picker>
              </SelectButton>
            </View>
          ))}
          {instructions.map(({ heading, steps }) => (
            <Instructions key={heading}>
              <BoldText role="heading">{heading}</BoldText>
              {steps.map((step) => (
                <BasicText key={step}>{step}</BasicText>
              ))}
            </Instructions>
          ))}
        </PageContents>
      </ScrollViewWithFade>
      <Footer>
        <ConfirmButton title="Preview" isProcessing={isReading} onPress={preview} />
      </Footer>
    </>
  );
}

/** Some months of a diary on paper. */
export function PrintTrackingDiaryScreen({ route }: ScreenProps<'TrackingDiaries_ViewPrint'>) {
  const { type } = route.params;
  const diary = useRecord(
    (state) => activeTrackingDiaryByTypeSelector(state, type),
    `Diary type ${type} cannot be found.`,
  );
  return diary && <PrintForm diary={diary} />;
}
