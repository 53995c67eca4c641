import { boundClock } from '@ql/core/container';
import { ZonedDateTime } from '@ql/core/dates';
import { formatDate } from '@ql/core/formatting';
import {
  describeDosagesAndRoutes,
  nameOfMedication,
  summariseSchedule,
  type MedicationSchedule,
  type UserMedication,
} from '@ql/domain/medication';
import { isConfirmed } from '@ql/platform/dialogs';
import { medicationActions } from '@ql/state/medication';
import { View } from 'react-native';
import { useDispatch } from 'react-redux';

import { IconScheduleOutline } from '../drawings';
import { getNavigationContainerRef, routing } from '../navigation';
import { styled, useTheme } from '../theme';
import {
  AmendMedicationScheduleButton,
  CentredText,
  CriticalButton,
  SummaryPanel,
  useToday,
} from '../widgets';
import { administrationFormIconSource, MedicinalProductFormIcon } from './form-icon';

const Texts = styled(View, {}, (_, { primitives }) => ({
  gap: primitives.spacing.small,
  paddingHorizontal: primitives.spacing.default,
}));

const Expanded = styled(View, {}, (_, { summaryPanel, primitives: { corners, spacing } }) => ({
  gap: spacing.default,
  padding: spacing.default,
  borderRadius: corners.large,
  backgroundColor: summaryPanel.bodyInsetBackgroundColor,
}));

function ScheduleTexts({ schedule }: { readonly schedule: MedicationSchedule }) {
  const startDay = schedule.startDate.toLocalDate();
  const isAhead = startDay.isAfter(useToday());
  const start = formatDate(startDay, 'dd MMMM yyyy');
  return (
    <Texts>
      <CentredText>{summariseSchedule(schedule)}</CentredText>
      {isAhead && <CentredText>{`Schedule starts on ${start}`}</CentredText>}
    </Texts>
  );
}

const mayRemove = () =>
  isConfirmed(
    'Confirm remove medication',
    'Are you sure that you wish to remove this medication?\n\nThis will also remove any future medication schedules.',
    { title: 'Confirm' },
  );

export function MyMedicationItem({ medication }: { readonly medication: UserMedication }) {
  const dispatch = useDispatch();
  const { product, schedule } = medication;
  const { todayItemIconBackgroundColor: colour } = useTheme().medication;
  const name = nameOfMedication(medication);
  const details = describeDosagesAndRoutes(product);
  const open = routing(getNavigationContainerRef()).push;

  const remove = async ({ id }: MedicationSchedule) => {
    if (!(await mayRemove())) return;
    const ended = { medicationScheduleId: id, ends: ZonedDateTime.now(boundClock()) };
    dispatch(medicationActions.finishSchedule.request(ended));
  };

  const scheduleButtons = schedule && (
    <View>
      <AmendMedicationScheduleButton
        fullwidth
        title="Amend schedule"
        subject={name}
        onPress={() => open('Medication_AddEditAdministration', { scheduleId: schedule.id })}
      />
      <CriticalButton
        fullwidth
        title="Remove medication"
        subject={name}
        onPress={() => void remove(schedule)}
      />
    </View>
  );

  return (
    <SummaryPanel
      title={name}
      marginPlacement="bottom"
      headingIcon={
        <MedicinalProductFormIcon
          compact
          Icon={administrationFormIconSource(product)}
          BackgroundIcon={IconScheduleOutline}
          isScheduled={schedule !== undefined}
          iconColor={colour}
          backgroundIconColor={colour}
        />
      }
      bodyContent={schedule && <ScheduleTexts schedule={schedule} />}
      expandedContent={
        (details || schedule) && (
          <Expanded>
            {details && <CentredText>{details}</CentredText>}
            {scheduleButtons}
          </Expanded>
        )
      }
      primaryButtonTitle={schedule ? 'Record unscheduled use' : 'Record use'}
      primaryButtonOnPress={() =>
        open('Medication_AddEditAdministration', {
          medicinalProductId: product.id,
          isUserMedication: true,
        })
      }
    />
  );
}
