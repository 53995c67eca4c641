import type { ProductOptions } from '@ql/domain/products';
import { episodesActions, type EpisodesConfig } from '@ql/state/episodes';
import { assignmentChanged } from '@ql/state/products';
import { put, takeLatest } from 'typed-redux-saga';

const INTRODUCTION = [
  'Rheumatoid arthritis usually affects the joints in the hands, feet and wrists. There may be periods where symptoms become worse, known as flare-ups or flares.',
  "A flare can be difficult to predict, but with treatment it's possible to decrease the number of flares and minimise or prevent long-term damage to the joints. Here you can report swelling and tenderness in your joints as well as any pain medication you may have taken.",
];

/** How patients with rheumatoid arthritis report flares. Others report no episodes. */
function episodesConfigFor({ episodes, medication }: ProductOptions): EpisodesConfig | undefined {
  if (!episodes.includes('RHEUMATOID-ARTHRITIS-FLARE')) return undefined;
  return {
    term: { title: 'flares', singular: 'flare' },
    intro: {
      title: 'Information about flare reporting',
      body: INTRODUCTION.join('\n\n'),
      startButton: 'Report a flare',
    },
    sections: {
      requirements: {
        title: 'Take a joint assessment',
        body: 'Please take a joint assessment to help your clinic understand the severity of your flare:',
      },
      optionals: {
        title: 'Medication',
        body: "Please select any medication that you've taken specifically to manage your flare:",
      },
    },
    requirements: [{ module: 'assessments', identifier: 'JOINT-ASSESSMENT', multiple: false }],
    optionals: medication
      ? [{ module: 'medication', identifier: 'Administration', multiple: true }]
      : [],
  };
}

/** Follows what the patient's products offer. */
export function* qLAppSaga() {
  yield* takeLatest(assignmentChanged, function* ({ payload }) {
    yield* put(episodesActions.loadConfig(episodesConfigFor(payload.options)));
  });
}
