import { NotImplementedError } from '@ql/core/errors';
import type { User } from '@ql/domain/people';
import {
  trackingDiaryType,
  type TrackingDiaryType,
  type WeeklyTrackingPlan,
} from '@ql/domain/tracking-diaries';
import { isConfirmed } from '@ql/platform/dialogs';
import {
  activeTrackingDiaryByIdSelector,
  trackingDiariesActions,
} from '@ql/state/tracking-diaries';
import { userSelector } from '@ql/state/user';
import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { useSelector } from 'react-redux';

import { routing, type ScreenProps } from '../navigation';
import { QuestionsFormPage } from '../questions';
import { styled } from '../theme';
import {
  BasicText,
  defaultDropShadow,
  ScrollViewWithFade,
  useRecord,
  useRequest,
} from '../widgets';
import { PlanFields } from './plan-fields';
import { trackingDiaryLook } from './registry';

function useTitle(title: string) {
  const navigation = useNavigation();
  useEffect(() => navigation.setOptions({ title }), [navigation, title]);
}

const useDiary = (id: string) =>
  useRecord(
    (state) => activeTrackingDiaryByIdSelector(state, id),
    `No active tracking diary was found with id ${id}`,
  );

const Inset = styled(
  View,
  defaultDropShadow,
  (_, { layout, primitives: { colors, corners, spacing } }) => ({
    margin: layout.screenPadding,
    padding: spacing.default,
    borderRadius: corners.default,
    backgroundColor: colors.white,
  }),
);

const Footer = styled(BasicText, { textAlign: 'center' }, (_, { layout, primitives }) => ({
  marginTop: primitives.spacing.large,
  paddingHorizontal: layout.screenPadding,
}));

interface PlanInputs {
  readonly type: TrackingDiaryType;
  readonly plan: WeeklyTrackingPlan | undefined;
  readonly user: User;
}

/** For everybody who may not change it. */
const PlanView = ({ type, plan, user }: PlanInputs) => (
  <ScrollViewWithFade>
    {plan && (
      <Inset>
        <PlanFields type={type} plan={plan} />
      </Inset>
    )}
    <Footer>{`Only ${user.primary.identity.name} can update this plan`}</Footer>
  </ScrollViewWithFade>
);

interface PlanFormInputs {
  readonly type: TrackingDiaryType;
  readonly current?: WeeklyTrackingPlan | undefined;
  readonly buttonTitle: string;
  readonly problem?: string | undefined;
  readonly save: (plan: WeeklyTrackingPlan) => Promise<boolean>;
}

/** The first plan of a diary, or the next one. */
function PlanFormView({ type, current, buttonTitle, problem, save }: PlanFormInputs) {
  const navigation = useNavigation();
  const user = useSelector(userSelector);
  const { planForm } = type;
  if (user && !user.isPrimary) return <PlanView type={type} plan={current} user={user} />;
  if (!planForm) throw new NotImplementedError('Optional plans are not currently supported');

  const confirmed = (plan: WeeklyTrackingPlan) =>
    isConfirmed('Confirm plan settings', planForm.describe(plan), { title: 'Confirm' });
  return (
    <QuestionsFormPage
      questions={planForm.questions}
      questionResponsesValidator={planForm.validator}
      questionResponseCustomisations={trackingDiaryLook(type).questionResponseCustomisations}
      initialResponses={planForm.initialResponses(current)}
      completeButtonLabel={buttonTitle}
      problem={problem}
      onComplete={async (responses, cancel) => {
        const plan = planForm.create(responses);
        if (!(await confirmed(plan)) || !(await save(plan))) cancel();
        // Meanwhile the patient may have closed it, and be writing in another form.
        else if (navigation.isFocused()) routing(navigation).goBack();
      }}
    />
  );
}

/** The introduction below it gives way to the new diary by itself. */
export function StartDiaryScreen({ route }: ScreenProps<'TrackingDiaries_StartPlanned'>) {
  const type = trackingDiaryType(route.params.typeKey);
  const start = useRequest(trackingDiariesActions.startDiary);
  const [hasFailed, setFailed] = useState(false);
  useTitle(`Create ${type.name} plan`);
  return (
    <PlanFormView
      type={type}
      buttonTitle="Create plan and start diary"
      // Nothing else tells of a lost network, and without one no diary is started.
      problem={
        hasFailed ? "We can't start your diary at the moment, please try again shortly." : undefined
      }
      save={async (plan) => {
        setFailed(false);
        const isStarted = await start({ trackingDiaryType: type, plan });
        setFailed(!isStarted);
        return isStarted;
      }}
    />
  );
}

export function ChangePlanScreen({ route }: ScreenProps<'TrackingDiaries_UpdateTrackingPlan'>) {
  const diary = useDiary(route.params.diaryId);
  const update = useRequest(trackingDiariesActions.updateDiaryPlan);
  useTitle(diary ? `Update ${diary.type.name} plan` : '');
  return (
    diary && (
      <PlanFormView
        type={diary.type}
        current={diary.plans[0]}
        buttonTitle="Update plan"
        save={(updatedPlan) => update({ diaryId: diary.id, updatedPlan })}
      />
    )
  );
}

export function ViewPlanScreen({ route }: ScreenProps<'TrackingDiaries_ViewTrackingPlan'>) {
  const diary = useDiary(route.params.diaryId);
  const user = useSelector(userSelector);
  useTitle(diary ? `${diary.type.name} plan` : '');
  return diary && user && <PlanView type={diary.type} plan={diary.plans[0]} user={user} />;
}
