// What bench/diaries.ts uses in a browser's page.
import { diariesSaga } from '@ql/application/diaries';
import { CORE_TYPES } from '@ql/core/container';
import { ZonedDateTime } from '@ql/core/dates';
import type { Diary } from '@ql/domain/diaries';
import {
  activityEnergyDiary,
  changeQuarters,
  EnergyUseEnum,
  firstQuarterOf,
} from '@ql/frontend/diaries';
import { StoredDiary } from '@ql/persistence/diaries';
import { diariesActions } from '@ql/state/diaries';
import { authenticationActions } from '@ql/state/sign-in';
import type { RootState } from '@ql/state/store';
import { useSelector } from 'react-redux';

import { clock, container, drawn, showScreen } from './screen-page';

const { type, look } = activityEnergyDiary;
const now = ZonedDateTime.now(clock);

/** Every quarter of an hour up to yesterday has an entry. */
function keptFor(weeks: number): Diary {
  const whenStarts = now.toLocalDate().minusWeeks(weeks);
  const diary: Diary = {
    id: `kept-for-${weeks}`,
    type,
    whenStarts,
    whenCreated: now,
    whenLastSeen: now,
    entries: [],
  };
  const energies = EnergyUseEnum.values;
  const entries = Array.from({ length: weeks * 7 * 24 }, (_, hour) => {
    const energy = energies[hour % energies.length];
    return changeQuarters(diary, firstQuarterOf(whenStarts) + hour * 4, 4, () => ({ energy }))
      .added;
  });
  return { ...diary, entries: entries.flat() };
}

const nothing = () => undefined;

function Shown() {
  const shown = useSelector(
    ({ diaries }: RootState) => diaries.opened.get(diary.id) ?? diaries.active?.get(type.key),
  );
  const { customUI: View } = look;
  return (
    View &&
    shown && (
      <View
        diary={shown}
        onPressAddEntry={nothing}
        onPressEditEntry={nothing}
        onPressFinishDiary={nothing}
      />
    )
  );
}

/** The first hour without an energy: a cell takes no second press at once. */
const emptyHour = () =>
  document.querySelector<HTMLElement>('[aria-label$="Low energy use"][aria-checked="false"]');

let diary = keptFor(0);

const tools = {
  async prepare(weeks: number) {
    await showScreen(diariesSaga, Shown);
    diary = keptFor(weeks);
  },

  async openToday() {
    const database = container.get(CORE_TYPES.Database);
    database.write(() => database.create(StoredDiary, StoredDiary.from(diary)));
    const done = drawn(() => emptyHour() !== null);
    container
      .get(CORE_TYPES.ReduxStore)
      .dispatch(diariesActions.loadActiveDiaries.success([diary]));
    await done;
  },

  async press() {
    const cell = emptyHour();
    const done = drawn(() => cell?.ariaChecked === 'true');
    cell?.click();
    await done;
  },

  /** A finished diary opens with its weeks. Gives the milliseconds until the first are drawn, and then draws the rest. */
  async openWeeks() {
    const { dispatch } = container.get(CORE_TYPES.ReduxStore);
    const hasWeeks = () => document.querySelector('[aria-label^="Open "]') !== null;
    if (hasWeeks()) {
      const gone = drawn(() => !hasWeeks());
      dispatch(authenticationActions.logout.success());
      await gone;
    }
    const done = drawn(hasWeeks);
    const finished = { ...diary, entries: [...diary.entries], whenFinished: now };
    const started = performance.now();
    dispatch(diariesActions.openFinishedDiary.success(finished));
    await done;
    const taken = performance.now() - started;
    await new Promise((resolve) => requestIdleCallback(resolve));
    return taken;
  },
};

declare global {
  interface Window {
    diaries: typeof tools;
  }
}

window.diaries = tools;
