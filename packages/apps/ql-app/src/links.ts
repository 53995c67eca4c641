import { link, type LinkHandler } from '@ql/application/links';
import { boundClock } from '@ql/core/container';
import { LocalDate } from '@ql/core/dates';
import {
  IllegalArgumentError,
  IllegalStateError,
  throwIfUndefined,
  type JsonValue,
} from '@ql/core/errors';
import { reportError } from '@ql/core/reporting';
import { assessmentTypes } from '@ql/domain/assessments';
import { diaryTypes } from '@ql/domain/diaries';
import { measurementTypes } from '@ql/domain/measurements';
import { isFollowBasicExercisePlanTask } from '@ql/domain/patient-plan';
import { getNavigationContainerRef, mayLeaveDraft, openFromLink } from '@ql/frontend/navigation';
import { patientPlanFrontendActions } from '@ql/frontend/patient-plan';
import { alertForInstallationId, emailFeedback, emailSupport } from '@ql/frontend/support';
import { alert } from '@ql/platform/dialogs';
import { links } from '@ql/platform/links';
import { appDeviceInfoSelector, appSupportInfoSelector } from '@ql/state/app-info';
import { assessmentActions, availableAssessmentTypesSelector } from '@ql/state/assessments';
import { activeDiariesSelector, availableDiaryTypesSelector } from '@ql/state/diaries';
import { patientPlanSelector, patientPlanTaskSelector } from '@ql/state/patient-plan';
import { assignedProductOptionsSelector } from '@ql/state/products';
import { availableProgrammePlansSelector, startedProgrammesSelector } from '@ql/state/programmes';
import type { RootState, ReduxStore } from '@ql/state/store';
import { activeTrackingDiariesSelector } from '@ql/state/tracking-diaries';
import { userSelector } from '@ql/state/user';

const openClinicDetails = () => openFromLink('User_MyAccount', { scrollToSection: 'CLINIC' });

/** Tells the patient that a link leads nowhere for them, and us why. */
async function refuse(text: string, reason: string, details: Readonly<Record<string, JsonValue>>) {
  reportError(new IllegalStateError(reason), details);
  await alert(text);
}

const keysOf = (types: readonly { readonly key: string }[]) => types.map(({ key }) => key);

const availableAssessmentType = (state: RootState, key: string) =>
  availableAssessmentTypesSelector(state)?.find((type) => type.key === key);

function refuseAssessment(key: string, { content }: RootState) {
  const text = 'This questionnaire is not available to you';
  const registered = keysOf(assessmentTypes());
  return registered.includes(key)
    ? refuse(text, `${key} assessment not available to user`, {
        contentPackages: [...content.packages.keys()],
      })
    : refuse(text, `${key} assessment not registered`, { assessmentTypes: registered });
}

async function amendAssessmentSchedule(key: string, { getState }: ReduxStore) {
  const type = availableAssessmentType(getState(), key);
  if (!type) return refuseAssessment(key, getState());
  if (type.schedule) return openFromLink('Assessments_Schedule', { key });
  return refuse('This questionnaire cannot be scheduled', `${key} assessment cannot be scheduled`, {
    assessmentTypes: keysOf(assessmentTypes()),
  });
}

async function startAssessment(key: string, { getState, dispatch }: ReduxStore) {
  const type = availableAssessmentType(getState(), key);
  if (!type) return refuseAssessment(key, getState());
  if (await mayLeaveDraft()) dispatch(assessmentActions.start.request({ assessmentType: type }));
}

async function openDiary(key: string, { getState }: ReduxStore) {
  const link = `when handling url [diaries/${key}/open]`;
  if (!keysOf(diaryTypes()).includes(key)) {
    throw new IllegalStateError(`Diary type [${key}] not registered in the app ${link}`);
  }
  const active = activeDiariesSelector(getState())?.get(key);
  if (active) return openFromLink('Diaries_ViewDiary', { id: active.id });
  const available = keysOf(availableDiaryTypesSelector(getState()) ?? []);
  if (available.includes(key)) return openFromLink('Diaries_DiaryList');
  return refuse(
    'That type of diary is not available to you',
    `Diary type [${key}] not available to user ${link}`,
    { availableDiaryTypes: available },
  );
}

const openDoses = (scheduleId: string, _: ReduxStore, reminderId?: string) =>
  openFromLink('Medication_PendingAdministrations', {
    scheduleId,
    reminderId,
    tappedAt: boundClock().millis(),
  });

function openTrackingDiary(typeKey: string, { getState }: ReduxStore) {
  const { active, available } = getState().trackingDiaries;
  if (active?.has(typeKey)) return openFromLink('TrackingDiaries_View', { typeKey });
  const types = keysOf(available);
  if (types.includes(typeKey)) {
    return openFromLink('TrackingDiaries_ViewAvailable', { typeKey });
  }
  return refuse('That type of diary is not available to you', `There is no diary ${typeKey}`, {
    availableDiaryTypes: types,
  });
}

function recordMeasurement(type: string) {
  const known = keysOf(measurementTypes());
  if (known.includes(type)) return openFromLink('Measures_RecordMeasurement', { type });
  return refuse('This measurement is not available to you', `${type} measurement not registered`, {
    measurementTypes: known,
  });
}

const startedProgramme = (state: RootState, planId: string) =>
  startedProgrammesSelector(state).find(({ plan }) => plan.id === planId);

const isAvailableProgramme = (state: RootState, planId: string) =>
  availableProgrammePlansSelector(state).some(({ id }) => id === planId);

async function viewProgramme(planId: string, { getState }: ReduxStore) {
  const state = getState();
  const started = startedProgramme(state, planId);
  if (started) return openFromLink('Programmes_ViewActive', { id: started.id });
  if (isAvailableProgramme(state, planId))
    return openFromLink('Programmes_ViewAvailable', { id: planId });
  return refuse('This programme is not available to you', `Programme ${planId} is not available`, {
    programmes: availableProgrammePlansSelector(state).map(({ id }) => id),
  });
}

function manageMediaConsent(service: string) {
  if (service.toLowerCase() !== 'youtube') {
    throw new IllegalArgumentError(`Unsupported media service ${service}`);
  }
  return openFromLink('Content_YouTubePlaybackConsent');
}

async function openMessages() {
  if (getNavigationContainerRef().getCurrentRoute()?.name === 'Messages_List') {
    console.log('Messages list screen is already active, so skip the link messages/list');
  } else await openFromLink('Messages_List');
}

async function openMessage(id: string) {
  const { name, params } = getNavigationContainerRef().getCurrentRoute() ?? {};
  if (name === 'Messages_ViewMessage' && params && 'id' in params && params.id === id) {
    console.log(`The message ${id} is already opened and is active, so skip its link`);
  } else await openFromLink('Messages_ViewMessage', { id });
}

function viewExercisePlan(patientTaskId: string, { getState }: ReduxStore) {
  const task = patientPlanTaskSelector(getState(), patientTaskId)?.task;
  if (task && isFollowBasicExercisePlanTask(task)) {
    return openFromLink('BasicExercises_FollowBasicExercisePlanPatientTask', {
      patientTaskId,
      date: LocalDate.now(boundClock()).toEpochDay(),
      openedFrom: 'link',
    });
  }
  return refuse('This exercise plan is no longer available', 'No such exercise plan', {
    patientTaskId,
  });
}

async function viewPatientPlan(_: string, { getState, dispatch }: ReduxStore) {
  if (!patientPlanSelector(getState())) throw new IllegalStateError('There is no patient plan');
  if (await mayLeaveDraft()) dispatch(patientPlanFrontendActions.viewAndAcknowledgePatientPlan());
}

/** What e-mails tell of the application. */
function describedApp({ appInfo: { name, version, device, support } }: RootState) {
  if (!name || !version || !device || !support) return undefined;
  return { appInfo: { name, version }, deviceInfo: device, ...support };
}

const requireDescribedApp = (state: RootState) =>
  throwIfUndefined(describedApp(state), 'The application is not described yet');

async function openWarrantedEnvironmentSpecification(_: string, { getState }: ReduxStore) {
  const url = appSupportInfoSelector(getState())?.warrantedEnvironmentSpecificationUrl;
  if (!url) throw new IllegalStateError("WES url is tapped but it's not configured");
  await links.open(url);
}

/** Every place and action that a link can name. */
export const linkHandlers: readonly LinkHandler[] = [
  link('assessments/:key/amend-schedule', {
    ready: availableAssessmentTypesSelector,
    handle: amendAssessmentSchedule,
  }),
  link('common/clinic-info', { handle: openClinicDetails }),
  link('diaries/:key/open', {
    ready: (state) => availableDiaryTypesSelector(state) && activeDiariesSelector(state),
    handle: openDiary,
  }),
  link('user/feedback/email', {
    ready: describedApp,
    handle: (_, { getState }) => emailFeedback(requireDescribedApp(getState())),
  }),
  link('goals/list', { handle: () => openFromLink('Goals_List') }),
  link('user/installation-id/view', {
    ready: appDeviceInfoSelector,
    handle: (_, { getState }) =>
      alertForInstallationId(appDeviceInfoSelector(getState())?.installationId),
  }),
  link('user/media-consent/:service/manage', { handle: manageMediaConsent }),
  link('medication/schedule/:id/pending-administrations', { handle: openDoses }),
  link('medication/schedule/:id/pending-administrations/:reminder', { handle: openDoses }),
  link('messages/list', { handle: openMessages }),
  link('notifications/troubleshooter/view', {
    handle: () => openFromLink('Notifications_Troubleshooter'),
  }),
  link('messages/:id/open', { handle: openMessage }),
  link('measurements/:key/record-measurement', { handle: recordMeasurement }),
  link('assessments/:key/start', {
    ready: availableAssessmentTypesSelector,
    handle: startAssessment,
  }),
  link('user/tech-support/email', {
    ready: (state) => userSelector(state) && describedApp(state),
    handle: (_, { getState }) =>
      emailSupport({ ...requireDescribedApp(getState()), user: userSelector(getState()) }),
  }),
  link('common/third-party-licences/view', {
    handle: () => openFromLink('Common_ThirdPartyLicences'),
  }),
  link('basic-exercise/patient-tasks/:id/view', {
    ready: patientPlanTaskSelector,
    handle: viewExercisePlan,
  }),
  link('common/view-new-products', { handle: openClinicDetails }),
  link('patient-plan/view', {
    ready: (state) => patientPlanSelector(state)?.whenUpdated,
    handle: viewPatientPlan,
  }),
  link('programmes/:id/view', {
    ready: (state, id) => startedProgramme(state, id) ?? isAvailableProgramme(state, id),
    handle: viewProgramme,
  }),
  link('tracking-diaries/:key/view', {
    ready: (state) => assignedProductOptionsSelector(state) && activeTrackingDiariesSelector(state),
    handle: openTrackingDiary,
  }),
  link('common/warranted-environment-specification/open', {
    ready: appSupportInfoSelector,
    handle: openWarrantedEnvironmentSpecification,
  }),
];
