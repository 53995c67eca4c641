import { LocalDateTime } from '@ql/core/dates';
import type { Diary } from '@ql/domain/diaries';
import { device } from '@ql/platform/device';
import { activeDiaryByIdSelector } from '@ql/state/diaries';
import { useMemo, useState } from 'react';
import { View } from 'react-native';

import { IconCross } from '../../drawings';
import { routing, type ScreenProps } from '../../navigation';
import { styled, useTheme } from '../../theme';
import {
  AboveKeyboard,
  CentredNote,
  ConfirmButton,
  ModalSafeAreaSpacer,
  ScrollViewWithFade,
  TextField,
  useRecord,
  WhiteNavButton,
} from '../../widgets';
import { activityQuestion } from '../types/activity-energy-entry';
import { activitiesOf } from './activities';
import { pressActivity, useChangeQuarters } from './changes';
import { quarterOf, quartersFrom, sharedBy } from './quarters';
import { viewModes } from './view-mode';

const NewActivity = styled(
  View,
  { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end' },
  (_, { layout, primitives }) => ({
    gap: primitives.spacing.small,
    padding: layout.screenPadding,
  }),
);

const Choices = styled(
  View,
  { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center' },
  (_, { primitives }) => ({ gap: primitives.spacing.small }),
);

interface SelectActivityInputs extends ScreenProps<'Diaries_ActivityEnergyDiarySelectActivity'> {
  readonly diary: Diary;
}

function SelectActivity({ navigation, route, diary }: SelectActivityInputs) {
  const { entryStartTime, viewMode } = route.params;
  const { layout, primitives } = useTheme();
  const change = useChangeQuarters(diary.id);
  const [typed, setTyped] = useState('');
  const added = typed.trim();
  const activities = useMemo(() => activitiesOf(diary), [diary]);
  const first = quarterOf(LocalDateTime.parse(entryStartTime));
  const count = viewModes[viewMode].quarters;
  const { activity: current } = sharedBy(quartersFrom(diary, first, count));

  const choose = async (activity: string) => {
    if (await change(first, count, pressActivity(activity))) routing(navigation).goBack();
  };

  const AddButton = added ? ConfirmButton : WhiteNavButton;
  return (
    <AboveKeyboard>
      <NewActivity>
        <TextField
          placeholder="new activity…"
          maxLength={activityQuestion.maximumLength}
          value={typed}
          onChangeText={setTyped}
          style={{ flexGrow: 1, flexBasis: 120 * device.fontScale() }}
        />
        <AddButton
          title="Add"
          fullwidth
          disabled={!added}
          style={{ width: 80 }}
          onPress={() => (added === current ? routing(navigation).goBack() : void choose(added))}
        />
      </NewActivity>
      <ScrollViewWithFade
        keyboardShouldPersistTaps="handled"
        mode="ShadowAndFade"
        fadeColor={primitives.colors.grey.lightest}
        contentContainerStyle={{
          flexGrow: 1,
          justifyContent: 'center',
          gap: primitives.spacing.default,
          padding: layout.screenPadding,
        }}
      >
        <CentredNote>most used at top</CentredNote>
        <Choices>
          {activities.map((activity) => {
            const isCurrent = activity === current;
            const Button = isCurrent ? ConfirmButton : WhiteNavButton;
            return (
              <Button
                key={activity}
                title={activity}
                aria-selected={isCurrent}
                Icon={isCurrent ? IconCross : undefined}
                iconPosition="right"
                style={{ minWidth: 0 }}
                onPress={() => void choose(activity)}
              />
            );
          })}
        </Choices>
        <ModalSafeAreaSpacer />
      </ScrollViewWithFade>
    </AboveKeyboard>
  );
}

/** What the patient was doing in an hour, or in a quarter of one. */
export function SelectActivityScreen(
  inputs: ScreenProps<'Diaries_ActivityEnergyDiarySelectActivity'>,
) {
  const { diaryId } = inputs.route.params;
  const diary = useRecord(
    (state) => activeDiaryByIdSelector(state, diaryId),
    `Diary not found. id: ${diaryId}`,
  );
  return diary && <SelectActivity {...inputs} diary={diary} />;
}
