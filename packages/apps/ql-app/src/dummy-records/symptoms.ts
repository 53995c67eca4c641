import { Instant, ZonedDateTime, ZoneId, type Clock } from '@ql/core/dates';
import type { CBTSymptomTracker } from '@ql/domain/symptom-trackers';
import { random } from '@ql/platform/random';

import { clamped } from './history';

/** One patient's symptom, in numbers only. */
export interface DummySymptom {
  readonly name: string;
  readonly situationWords: number;
  readonly notesWords: number;
  readonly started: string;
  readonly days: number;
  readonly observations: number;
  /** The intensity goes up and down around it. */
  readonly usual: number;
  readonly isStopped: boolean;
}

const symptom = (
  name: string,
  [situationWords, notesWords]: readonly [number, number],
  started: string,
  [days, observations, usual]: readonly [number, number, number],
  isStopped = false,
): DummySymptom => ({
  name,
  situationWords,
  notesWords,
  started,
  days,
  observations,
  usual,
  isStopped,
});

/** The shortest first. */
export const dummySymptoms = [
  symptom('Shame', [5, 0], '2021-02-03T10:20:00Z', [1, 1, 6]),
  symptom('Guilt', [3, 12], '2021-03-15T19:05:00Z', [4, 2, 7], true),
  symptom('Nausea', [2, 0], '2021-01-20T07:40:00Z', [6, 3, 4]),
  symptom('Anger', [6, 25], '2021-04-02T16:30:00Z', [9, 5, 8], true),
  symptom('Trembling', [4, 8], '2021-02-11T09:15:00Z', [12, 7, 5]),
  symptom('Loneliness', [7, 0], '2021-05-08T21:00:00Z', [20, 9, 6]),
  symptom('Fear', [3, 40], '2021-01-04T13:45:00Z', [30, 14, 7], true),
  symptom('Dizziness', [5, 16], '2021-03-22T08:10:00Z', [35, 19, 3]),
  symptom('Low mood', [2, 30], '2021-06-01T18:25:00Z', [45, 26, 6]),
  symptom('Panic', [8, 55], '2021-02-17T11:50:00Z', [60, 33, 8], true),
  symptom('Frustration', [4, 10], '2021-04-19T17:35:00Z', [75, 48, 5]),
  symptom('Tension', [6, 0], '2021-01-11T12:00:00Z', [90, 64, 4]),
  symptom('Pain', [3, 82], '2021-03-01T06:55:00Z', [120, 97, 6], true),
  symptom('Worry', [9, 22], '2021-02-08T20:15:00Z', [160, 150, 5]),
  symptom('Fatigue', [2, 5], '2021-01-01T09:30:00Z', [240, 310, 7]),
  symptom('Anxiety', [5, 90], '2021-01-06T08:00:00Z', [365, 620, 6]),
];

const WORDS =
  'Lorem ipsum dolor sit amet, consectetur adipiscing elit, sed do eiusmod tempor incididunt ut labore et dolore magna aliqua. Ut enim ad minim veniam, quis nostrud exercitation ullamco laboris nisi ut aliquip ex ea commodo consequat. Duis aute irure dolor in reprehenderit in voluptate velit esse cillum dolore eu fugiat nulla pariatur. Excepteur sint occaecat cupidatat non proident, sunt in culpa qui officia deserunt mollit anim id est laborum. Sed ut perspiciatis unde omnis iste natus error sit voluptatem accusantium totam rem.'.split(
    ' ',
  );

const lorem = (count: number) => WORDS.slice(0, count).join(' ');

const DAY = 24 * 60 * 60;

/** One that is still followed can be moved forward by whole days, so that it runs up to now. */
export function trackerOf(
  { name, started, days, isStopped, ...row }: DummySymptom,
  runsUpToNow: boolean,
  clock: Clock,
): CBTSymptomTracker {
  const start = Instant.parse(started).epochSecond();
  const secondsOf = (place: number) =>
    start + Math.floor(((place + 1) / row.observations) * days * DAY);
  const last = secondsOf(row.observations - 1);
  const daysSince = Math.floor((clock.instant().epochSecond() - last) / DAY);
  const shift = runsUpToNow && !isStopped ? daysSince * DAY : 0;
  const at = (seconds: number) =>
    ZonedDateTime.ofInstant(Instant.ofEpochSecond(seconds), ZoneId.of('GMT'));
  return {
    id: random.uuid(),
    symptom: { name, situation: lorem(row.situationWords) },
    instructions: `${lorem(row.notesWords)} (${row.observations} observations)`,
    start: at(start + shift),
    end: isStopped ? at(last + DAY) : undefined,
    observations: Array.from({ length: row.observations }, (_, place) => ({
      id: random.uuid(),
      whenObserved: at(secondsOf(place) + shift),
      intensity: clamped(Math.round(row.usual + 3 * Math.sin(1.7 * place)), 0, 10),
    })),
  };
}
