import type { BuildConfiguration } from '@ql/core/build-configuration';

import { assessmentsClient } from '../assessments';
import { contentClient } from '../content';
import { diariesClient } from '../diaries';
import { episodesClient } from '../episodes';
import { exercisesClient } from '../exercises';
import { filesClient } from '../files';
import { involuntaryEventsClient } from '../involuntary-events';
import { measurementsClient } from '../measurements';
import { medicationClient } from '../medication';
import { messagesClient } from '../messages';
import { outboxClient } from '../outbox';
import { patientPlanClient } from '../patient-plan';
import { peopleClient } from '../people';
import { programmesClient } from '../programmes';
import { platformClient, type ClientSurroundings } from '../requests';
import { signInClient } from '../sign-in';
import { supportClient } from '../support';
import { symptomTrackersClient } from '../symptom-trackers';
import { trackingDiariesClient } from '../tracking-diaries';
import { transanalIrrigationsClient } from '../transanal-irrigations';

declare module '@ql/core/container' {
  interface Bindings {
    ApiClients: ApiClients;
  }
}

/** Each has the name of its feature. */
export function createApiClients(
  { quarro, quenlowPlatform }: BuildConfiguration,
  surroundings: ClientSurroundings,
) {
  const { platformIdentifier } = surroundings;
  const platform = platformClient(quenlowPlatform.apiUrl, surroundings);
  const library = platformClient(quenlowPlatform.libraryWebsiteUrl, surroundings);
  return {
    assessments: assessmentsClient(platform),
    content: contentClient(platform, library),
    diaries: diariesClient(platform),
    episodes: episodesClient(platform),
    exercises: exercisesClient(platform),
    files: filesClient(platform),
    involuntaryEvents: involuntaryEventsClient(platform),
    measurements: measurementsClient(platform),
    medication: medicationClient(platform),
    messages: messagesClient(platform),
    outbox: outboxClient(platform),
    patientPlan: patientPlanClient(platform),
    people: peopleClient(platform, platformIdentifier),
    programmes: programmesClient(platform),
    signIn: signInClient(quarro),
    support: supportClient(platform, platformIdentifier),
    symptomTrackers: symptomTrackersClient(platform),
    trackingDiaries: trackingDiariesClient(platform),
    transanalIrrigations: transanalIrrigationsClient(platform),
  };
}

export type ApiClients = Readonly<ReturnType<typeof createApiClients>>;
