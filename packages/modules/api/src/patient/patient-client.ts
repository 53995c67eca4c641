import type { BuildConfiguration } from '@ql/core/build-configuration';
import type { ZonedDateTime } from '@ql/core/dates';
import { ensureIsError, IllegalStateError, type HTTPURL } from '@ql/core/errors';
import type { ThermalImage } from '@ql/domain/measurements';
import type { Message } from '@ql/domain/messages';
import type { User } from '@ql/domain/people';
import type { ProgrammeTaskRecord, Programme } from '@ql/domain/programmes';
import type { QuarroJWT } from '@ql/domain/sign-in';
import type {
  TrackingDiary,
  TrackingDiaryEntry,
  TrackingDiaryType,
  WeeklyTrackingPlan,
} from '@ql/domain/tracking-diaries';
import { files, StorageError } from '@ql/platform/files';

import { completedAssessmentToApiContract } from '../assessments';
import {
  episodeRelatedDataToApiPayload,
  episodeToApiPayload,
  flareToApiContract,
} from '../episodes';
import { dailyExercisePlanApiSerialiser, exerciseSessionSerialiser } from '../exercises';
import { involuntaryEventToApiContract } from '../involuntary-events';
import {
  gripStrengthPayload,
  measurementPayload,
  qlraThermalImageFileDetailsApiSerialiser,
} from '../measurements';
import { administrationToApiPayload, missedAdministrationToApiPayload } from '../medication';
import { openedMessagePayload, readMessages, sentMessagePayload } from '../messages';
import { synchronisationQueueEmptySerialiser, type InstalledApplication } from '../outbox';
import {
  abandonedProgrammeApiSerialiser,
  completedProgrammeTaskApiSerialiser,
  finishedProgrammeApiSerialiser,
  newProgrammeApiSerialiser,
  skippedProgrammeTaskApiSerialiser,
} from '../programmes';
import {
  AbstractQLPlatformApiClient,
  path,
  removeFile,
  storedLocation,
  type ClientSurroundings,
  type FileToUpload,
} from '../requests';
import {
  locationOfTracker,
  startedSymptomTrackerPayload,
  stoppedSymptomTrackerPayload,
  symptomObservationPayload,
} from '../symptom-trackers';
import {
  isTrackingDiaryEntry,
  newTrackingDiaryApiSerialiser,
  newTrackingDiaryEntryApiSerialiser,
  readTrackingDiarySummary,
  removedTrackingDiaryEntryApiSerialiser,
  trackingDiaryApiDeserialiser,
  trackingDiaryEntryRevisionApiSerialiser,
  weeklyTrackingPlanApiSerialiser,
  type TrackingDiarySummary,
} from '../tracking-diaries';
import { transanalIrrigationToApiContract } from '../transanal-irrigations';

interface ProgrammeTaskDone {
  readonly task: ProgrammeTaskRecord;
  readonly programme: Programme;
}

interface UpdatedPlan {
  readonly weeklyPlan: WeeklyTrackingPlan;
  readonly diary: TrackingDiary;
}

/** Brings to the clinic what a patient records, and reads what the clinic has for them. */
export class QLPlatformPatientApiClient extends AbstractQLPlatformApiClient {
  constructor(
    apiUrl: HTTPURL,
    surroundings: ClientSurroundings,
    private readonly supportUrl: HTTPURL,
  ) {
    super(apiUrl, surroundings);
  }

  readonly getHelpUrl = () => this.supportUrl;

  readonly recordAssessment = this.records(
    'POST',
    (_, patient) => path`/patients/${patient}/completed-assessments`,
    completedAssessmentToApiContract,
  );
  readonly recordFlare = this.records(
    'POST',
    (_, patient) => path`/patients/${patient}/conditions/rheumatoid-arthritis/flares`,
    flareToApiContract,
  );
  readonly recordEpisode = this.records(
    'POST',
    (_, patient) => path`/patients/${patient}/episodes`,
    episodeToApiPayload,
  );
  readonly recordEpisodeRelatedData = this.records(
    'PATCH',
    ({ episodeLocation }) => storedLocation(episodeLocation),
    episodeRelatedDataToApiPayload,
  );
  readonly recordMeasurement = this.records(
    'POST',
    (_, patient) => path`/patients/${patient}/measures/measurements`,
    measurementPayload,
  );
  readonly recordGripStrengthMeasurement = this.records(
    'POST',
    (_, patient) =>
      path`/patients/${patient}/conditions/rheumatoid-arthritis/grip-strength-measurements`,
    gripStrengthPayload,
  );
  readonly recordInvoluntaryEvent = this.records(
    'POST',
    (_, patient) => path`/patients/${patient}/involuntary-events`,
    involuntaryEventToApiContract,
  );
  readonly recordTransanalIrrigation = this.records(
    'POST',
    (_, patient) => path`/patients/${patient}/conditions/bowel/transanal-irrigations`,
    transanalIrrigationToApiContract,
  );

  readonly recordAdministration = this.records(
    'POST',
    (_, patient) => path`/patients/${patient}/medication/administrations`,
    administrationToApiPayload,
  );
  readonly recordMissedAdministration = this.records(
    'POST',
    (_, patient) => path`/patients/${patient}/medication/missed-administrations`,
    missedAdministrationToApiPayload,
  );

  readonly recordSymptomTrackerStarted = this.records(
    'POST',
    (_, patient) => path`/patients/${patient}/conditions/mental-duradu/cbt-symptom-trackers`,
    startedSymptomTrackerPayload,
  );
  readonly recordSymptomTrackerStopped = this.records(
    'PATCH',
    locationOfTracker,
    stoppedSymptomTrackerPayload,
  );
  readonly recordSymptomObservation = this.records(
    'PATCH',
    ({ tracker }) => path`${locationOfTracker(tracker)}/observations`,
    symptomObservationPayload,
  );

  readonly sendMessage = this.records(
    'POST',
    (_, patient) => path`/patients/${patient}/messages`,
    sentMessagePayload,
  );
  readonly recordMessageOpened = this.records(
    'POST',
    ({ message }, patient) => path`/patients/${patient}/messages/${message.id}/read`,
    openedMessagePayload,
  );
  readonly getMessages = async (
    { patient }: User,
    token: QuarroJWT,
  ): Promise<readonly Message[]> => {
    const { personId } = patient.identity;
    const { body } = await this.sendGetRequest(
      token,
      path`/patients/${personId}/messages?filterOutMessagesSentByAuthenticatedUser=true`,
    );
    return readMessages(body);
  };

  readonly recordDailyExercisePlan = this.records(
    'PUT',
    ({ type }, patient) => {
      const { urlSlug } = type;
      return path`/patients/${patient}/conditions/${urlSlug}/daily-plan`;
    },
    dailyExercisePlanApiSerialiser,
  );
  readonly recordExerciseSession = this.records(
    'POST',
    ({ exercisePlan }, patient) =>
      path`/patients/${patient}/exercise-plans/${exercisePlan.id}/exercise-session`,
    exerciseSessionSerialiser,
  );

  readonly recordProgrammeStarted = this.records(
    'POST',
    (_, patient) => path`/patients/${patient}/programmes`,
    newProgrammeApiSerialiser,
  );
  readonly recordProgrammeTaskCompleted = this.records(
    'POST',
    ({ programme }, patient) => path`/patients/${patient}/programmes/${programme.id}/tasks`,
    ({ task }: ProgrammeTaskDone) => completedProgrammeTaskApiSerialiser(task),
  );
  readonly recordProgrammeTaskSkipped = this.records(
    'POST',
    ({ programme }, patient) => path`/patients/${patient}/programmes/${programme.id}/tasks`,
    ({ task }: ProgrammeTaskDone) => skippedProgrammeTaskApiSerialiser(task),
  );
  readonly recordProgrammeFinished = this.records(
    'PATCH',
    ({ id }, patient) => path`/patients/${patient}/programmes/${id}`,
    finishedProgrammeApiSerialiser,
  );
  readonly recordProgrammeAbandoned = this.records(
    'PATCH',
    ({ id }, patient) => path`/patients/${patient}/programmes/${id}`,
    abandonedProgrammeApiSerialiser,
  );

  readonly recordTrackingDiaryStarted = this.records(
    'POST',
    (_, patient) => path`/patients/${patient}/tracking-diaries`,
    newTrackingDiaryApiSerialiser,
  );
  readonly recordUpdatedTrackingDiaryPlan = this.records(
    'POST',
    ({ diary }, patient) => path`/patients/${patient}/tracking-diaries/${diary.id}/plans`,
    ({ weeklyPlan }: UpdatedPlan) => weeklyTrackingPlanApiSerialiser(weeklyPlan),
  );
  readonly recordNewTrackingDiaryEntry = this.records(
    'POST',
    ({ trackingDiary }, patient) =>
      path`/patients/${patient}/tracking-diaries/${trackingDiary.id}/entries`,
    newTrackingDiaryEntryApiSerialiser,
  );
  readonly recordTrackingDiaryEntryRevision = this.records(
    'POST',
    ({ entry }, patient) => path`${pathOfEntry(entry, patient)}/revisions`,
    trackingDiaryEntryRevisionApiSerialiser,
  );
  readonly recordTrackingDiaryEntryRemoved = this.records(
    'POST',
    (entry, patient) => path`${pathOfEntry(entry, patient)}/remove`,
    removedTrackingDiaryEntryApiSerialiser,
  );

  /** The diary of a type that is open on the platform, if there is one. */
  readonly getNewTrackingDiarySummary = async (
    type: TrackingDiaryType,
    { patient }: User,
    token: QuarroJWT,
  ): Promise<TrackingDiarySummary | undefined> => {
    const { personId } = patient.identity;
    const { body } = await this.sendGetRequest(
      token,
      path`/patients/${personId}/tracking-diaries?filterByFinished=false&filterByType=${type.key}`,
    );
    return readTrackingDiarySummary(body, type);
  };
  readonly getNewTrackingDiary = async (
    { id }: TrackingDiarySummary,
    user: User,
    token: QuarroJWT,
  ): Promise<readonly [TrackingDiary, readonly TrackingDiaryEntry[]]> => {
    const { body } = await this.sendGetRequest(token, pathOfDiary(id, user));
    const [diary, entries] = trackingDiaryApiDeserialiser(body);
    return [diary, entries.filter(isTrackingDiaryEntry)];
  };
  /** The latest update number, all plans, and the entries that were changed or removed since. */
  readonly getTrackingDiaryUpdates = async (
    { id, latestKnownPlatformUpdateNumber: known }: TrackingDiary,
    user: User,
    token: QuarroJWT,
  ) => {
    const whole = pathOfDiary(id, user);
    const { body } = await this.sendGetRequest(
      token,
      known === undefined ? whole : path`${whole}&filterByUpdateNumberGreaterThan=${known}`,
    );
    const [{ latestKnownPlatformUpdateNumber, plans }, entries] = trackingDiaryApiDeserialiser(
      body,
      known,
    );
    return [latestKnownPlatformUpdateNumber, plans, entries] as const;
  };

  readonly recordThermalImage = async (
    image: ThermalImage,
    { patient }: User,
    token: QuarroJWT,
    signal?: AbortSignal,
  ) => {
    // The upload deletes its file, and the patient keeps the photo.
    const pathToFile = `${files.temporary}/thermal-images/${image.id}.jpg`;
    try {
      await files.copyFile(image.file.pathToFile, pathToFile);
    } catch (error) {
      if (error instanceof StorageError) throw error;
      throw new IllegalStateError(
        `Couldn't write temporary image file to file at path: ${pathToFile}, ${ensureIsError(error).message}`,
      );
    }
    return this.sendFileAndData(
      {
        file: { ...image.file, pathToFile },
        data: qlraThermalImageFileDetailsApiSerialiser(image),
        path: path`/patients/${patient.identity.personId}/files/thermal-images`,
        deleteFileAfter: true,
        signal,
      },
      token,
    );
  };
  /** The file stays until it has arrived. */
  readonly uploadPinchlyDataMigrationBackupFile = async (
    file: FileToUpload,
    { patient }: User,
    token: QuarroJWT,
    signal?: AbortSignal,
  ) => {
    const address = path`/pinchly/${patient.identity.personId}/backup`;
    const result = await this.sendFileAndData(
      { file, path: address, deleteFileAfter: false, signal },
      token,
    );
    await removeFile(file.pathToFile);
    return result;
  };

  readonly recordSynchronisationQueueEmpty = async (
    application: InstalledApplication,
    now: ZonedDateTime,
    { patient }: User,
    token: QuarroJWT,
    signal?: AbortSignal,
  ): Promise<void> => {
    const address = path`/patients/${patient.identity.personId}/synchronisation`;
    const payload = synchronisationQueueEmptySerialiser(application, now);
    await this.sendNonGetRequest('POST', address, payload, token, false, signal);
  };
}

const pathOfEntry = ({ id, trackingDiary }: TrackingDiaryEntry, patient: string) =>
  path`/patients/${patient}/tracking-diaries/${trackingDiary.id}/entries/${id}`;

const pathOfDiary = (id: string, { patient }: User) =>
  path`/patients/${patient.identity.personId}/tracking-diaries/${id}?embed=plans,entries`;

export const qlPlatformPatientApiClientDefaultImplFactory = (
  { quenlowPlatform, support }: BuildConfiguration,
  surroundings: ClientSurroundings,
) => new QLPlatformPatientApiClient(quenlowPlatform.apiUrl, surroundings, support.websiteUrl);
