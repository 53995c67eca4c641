import type { BuildConfiguration } from '@ql/core/build-configuration';

import {
  qlPlatformContentPatientApiClientFactory,
  qlPlatformLibraryApiClientFactory,
} from '../content';
import { qlPlatformDiaryApiClientFactory } from '../diaries';
import {
  qlPlatformBasicExerciseApiClientFactory,
  qlPlatformExerciseApiClientFactory,
} from '../exercises';
import { qlPlatformFileApiClientFactory } from '../files';
import { qlPlatformPatientApiClientDefaultImplFactory } from '../patient';
import {
  qlPlatformPatientPlanApiClientFactory,
  qlPlatformTaskApiClientFactory,
} from '../patient-plan';
import { qlPlatformIdentityApiClientFactory } from '../people';
import type { ClientSurroundings } from '../requests';
import { quarroAuthenticationApiClientFactory } from '../sign-in';
import { qlPlatformAppReportApiClientFactory } from '../support';

declare module '@ql/core/container' {
  interface Bindings {
    ApiClients: ApiClients;
  }
}

export const apiClientFactories = {
  appReportApiClientFactory: qlPlatformAppReportApiClientFactory,
  authenticationApiClientFactory: quarroAuthenticationApiClientFactory,
  basicExerciseApiClientFactory: qlPlatformBasicExerciseApiClientFactory,
  contentPatientApiClientFactory: qlPlatformContentPatientApiClientFactory,
  diaryApiClientFactory: qlPlatformDiaryApiClientFactory,
  exerciseApiClientFactory: qlPlatformExerciseApiClientFactory,
  fileApiClientFactory: qlPlatformFileApiClientFactory,
  identityApiClientFactory: qlPlatformIdentityApiClientFactory,
  libraryApiClientFactory: qlPlatformLibraryApiClientFactory,
  qlPlatformPatientApiClientFactory: qlPlatformPatientApiClientDefaultImplFactory,
  patientPlanApiClientFactory: qlPlatformPatientPlanApiClientFactory,
  taskApiClientFactory: qlPlatformTaskApiClientFactory,
};

export type ApiClientFactories = typeof apiClientFactories;

export const createApiClients = (
  factories: ApiClientFactories,
  configuration: BuildConfiguration,
  surroundings: ClientSurroundings,
) => ({
  appReportApiClient: factories.appReportApiClientFactory(configuration, surroundings),
  authenticationApiClient: factories.authenticationApiClientFactory(configuration),
  basicExerciseApiClient: factories.basicExerciseApiClientFactory(configuration, surroundings),
  contentPatientApiClient: factories.contentPatientApiClientFactory(configuration, surroundings),
  diaryApiClient: factories.diaryApiClientFactory(configuration, surroundings),
  exerciseApiClient: factories.exerciseApiClientFactory(configuration, surroundings),
  fileApiClient: factories.fileApiClientFactory(configuration, surroundings),
  identityApiClient: factories.identityApiClientFactory(configuration, surroundings),
  libraryApiClient: factories.libraryApiClientFactory(configuration, surroundings),
  qlPlatformPatientApiClient: factories.qlPlatformPatientApiClientFactory(
    configuration,
    surroundings,
  ),
  patientPlanApiClient: factories.patientPlanApiClientFactory(configuration, surroundings),
  taskApiClient: factories.taskApiClientFactory(configuration, surroundings),
});

export type ApiClients = Readonly<ReturnType<typeof createApiClients>>;
