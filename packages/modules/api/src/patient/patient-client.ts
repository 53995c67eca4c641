import type { VeskBuildConfiguration } from '@ql/core/build-configuration';
import type { HTTPURL } from '@ql/core/errors';

import { completedAssessmentToApiContract } from '../assessments';
import { AbstractQLPlatformApiClient, path, type ClientSurroundings } from '../requests';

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
    (_, patient) => path`patients/${patient}/completed-assessments`,
    completedAssessmentToApiContract,
  );
}

export const qlPlatformPatientApiClientDefaultImplFactory = (
  { quenlowPlatform, support }: VeskBuildConfiguration,
  surroundings: ClientSurroundings,
) => new QLPlatformPatientApiClient(quenlowPlatform.apiUrl, surroundings, support.websiteUrl);
