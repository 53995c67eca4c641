import { readable } from '@ql/core/reporting';
import { assessmentTypeFromCompletedAssessment } from '@ql/domain/assessments';
import type { EpisodeRelatedData } from '@ql/domain/episodes';
import { SyncItemType } from '@ql/domain/outbox';
import { StoredEpisode, StoredFlare } from '@ql/persistence/episodes';
import { recordForPlatform } from '@ql/persistence/outbox';
import { random } from '@ql/platform/random';
import { assessmentActions } from '@ql/state/assessments';
import { episodesActions } from '@ql/state/episodes';
import { medicationActions } from '@ql/state/medication';
import { firstScreenDrawn } from '@ql/state/sign-in';
import type { RootState } from '@ql/state/store';
import { put, select, takeEvery } from 'typed-redux-saga';

import type { SagaDependencies } from '../start-up';
import { answer, putAfter } from '../workflows';

/** Keeps the flares that the patient reports, with what was recorded for them, and tells the clinic. */
export function* episodesSaga({ database, clock }: SagaDependencies) {
  yield* answer(episodesActions.loadCompleted, 'latest', function* () {
    return [
      ...readable(database.objects(StoredEpisode), (row) => row.toDomainObject()),
      ...readable(database.objects(StoredFlare), (row) => row.toDomainObject()),
    ];
  });

  yield* answer(episodesActions.finishEpisode, 'every', function* (episode) {
    recordForPlatform(database, clock, (queue) => {
      database.create(StoredEpisode, StoredEpisode.from(episode));
      queue(SyncItemType.Episode, episode.id);
    });
    return episode;
  });

  /** What is asked for belongs to the episode that is being reported. */
  function* link(
    related: Omit<EpisodeRelatedData, 'id'>,
    isAskedFor: (config: NonNullable<RootState['episodes']['config']>) => boolean,
  ) {
    const { active, config } = yield* select(({ episodes }: RootState) => episodes);
    if (active && config && isAskedFor(config)) {
      yield* put(episodesActions.addRelated({ id: random.uuid(), ...related }));
    }
  }

  yield* takeEvery(assessmentActions.finish.success, function* ({ payload }) {
    const { completedAssessment } = payload;
    const { key } = assessmentTypeFromCompletedAssessment(completedAssessment);
    yield* link(
      { type: 'assessment', linkType: 'required', relatedId: completedAssessment.id },
      ({ requirements }) =>
        requirements.some(
          ({ module, identifier }) => module === 'assessments' && identifier === key,
        ),
    );
  });
  yield* takeEvery(medicationActions.recordAdhocAdministration.success, ({ payload: dose }) =>
    link({ type: 'administration', linkType: 'optional', relatedId: dose.id }, ({ optionals }) =>
      optionals.some(({ module }) => module === 'medication'),
    ),
  );

  yield* putAfter(firstScreenDrawn, () => episodesActions.loadCompleted.request());
}
