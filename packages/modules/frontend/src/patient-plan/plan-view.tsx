import { boundClock } from '@ql/core/container';
import { ZonedDateTime } from '@ql/core/dates';
import { formatDate, StandardDateFormat } from '@ql/core/formatting';
import type { PatientPlan } from '@ql/domain/patient-plan';
import { View } from 'react-native';

import { brandColors, styled } from '../theme';
import { Bold, Text, useAges } from '../widgets';
import { CarePlanView } from './care-plan-view';
import { PatientTaskList } from './task-list';

const Plan = styled(View, {}, (_, { navigationTheme, primitives: { spacing } }) => ({
  gap: spacing.large,
  paddingTop: spacing.default,
  paddingBottom: spacing.largest,
  backgroundColor: navigationTheme.colors.background,
}));

const Header = styled(
  View,
  { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between' },
  (_, { layout, primitives }) => ({
    gap: primitives.spacing.small,
    paddingHorizontal: layout.screenPadding,
  }),
);

const Title = styled(Text, {}, (_, { primitives: { font } }) => ({
  ...font.size.larger,
  ...font.weight.semibold,
  color: brandColors.purple,
}));

const Update = styled(
  Text,
  { flexGrow: 1, textAlign: 'right' },
  (_, { primitives: { colors, font } }) => ({
    ...font.size.small,
    color: colors.grey.darkest,
  }),
);

const UpdateTime = styled(Bold, {}, (_, { text }) => ({ color: text.defaultColor }));

/** Recent changes are told from now, older ones by their date. */
function describeUpdate(whenUpdated: ZonedDateTime, ageOf: ReturnType<typeof useAges>) {
  const isRecent = whenUpdated.isAfter(ZonedDateTime.now(boundClock()).minusMonths(6));
  return isRecent
    ? ageOf(whenUpdated)
    : formatDate(whenUpdated, StandardDateFormat.LongDateWithYear);
}

/** Whether the clinic has set anything at all. */
export const isPatientPlanEmpty = ({ carePlan, patientTasks }: PatientPlan) =>
  !carePlan && !patientTasks;

interface PatientPlanViewInputs {
  readonly patientPlan: PatientPlan;
  /** A new object whenever the care plan is to be opened. */
  readonly expandCarePlan: object | undefined;
}

/** What the clinic has set for the patient. */
export function PatientPlanView({ patientPlan, expandCarePlan }: PatientPlanViewInputs) {
  const { carePlan, patientTasks, whenUpdated } = patientPlan;
  const ageOf = useAges();
  return (
    <Plan>
      <Header>
        <Title role="heading">My plan</Title>
        {whenUpdated && (
          <Update>
            set by my clinic{'\n'}
            <UpdateTime>{describeUpdate(whenUpdated, ageOf)}</UpdateTime>
          </Update>
        )}
      </Header>
      {carePlan && (
        <CarePlanView
          carePlan={carePlan}
          whenAcknowledged={patientPlan.whenAcknowledged}
          whenUpdatedInApp={patientPlan.whenUpdatedInApp}
          expandCarePlan={expandCarePlan}
        />
      )}
      {patientTasks && <PatientTaskList {...patientTasks} />}
    </Plan>
  );
}
