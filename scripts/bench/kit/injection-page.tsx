// What bench/injections.ts uses in a browser's page.
import { trackingDiariesSaga } from '@ql/application/tracking-diaries';
import { CORE_TYPES } from '@ql/core/container';
import { ZonedDateTime } from '@ql/core/dates';
import { throwIfUndefined } from '@ql/core/errors';
import { WHEN } from '@ql/domain/diaries';
import {
  registerTrackingDiaryEntryType,
  registerTrackingDiaryType,
} from '@ql/domain/tracking-diaries';
import {
  AgendaScreen,
  injectionDiary,
  missedInjection,
  registerTrackingEntryLook,
  registerTrackingDiaryLook,
} from '@ql/frontend/tracking-diaries';
import { StoredTrackingDiary, StoredTrackingDiaryEntry } from '@ql/persistence/tracking-diaries';
import type { RootState } from '@ql/state/store';
import {
  activeTrackingDiaryByTypeSelector,
  trackingDiariesActions,
} from '@ql/state/tracking-diaries';
import { useSyncExternalStore, type ComponentProps } from 'react';
import { useSelector } from 'react-redux';

import { storeDummyInjectionDiary } from '../../../packages/apps/ql-app/src/dummy-records/injection-diary';
import { clock, container, drawn, showScreen } from './screen-page';

registerTrackingDiaryType(injectionDiary.type);
registerTrackingDiaryLook(injectionDiary.type, injectionDiary.look);
for (const [type, look] of injectionDiary.entries) {
  registerTrackingDiaryEntryType(type);
  registerTrackingEntryLook(type, look);
}

const by = { personId: 'ann', name: 'Ann' };
const now = () => ZonedDateTime.now(clock);

type AgendaInputs = ComponentProps<typeof AgendaScreen>;

const toggle = new EventTarget();
let isAgendaOpen = false;

function toggleAgenda() {
  isAgendaOpen = !isAgendaOpen;
  toggle.dispatchEvent(new Event('press'));
}

function onToggle(listener: () => void) {
  toggle.addEventListener('press', listener);
  return () => toggle.removeEventListener('press', listener);
}

function Shown(inputs: object) {
  const isOpen = useSyncExternalStore(onToggle, () => isAgendaOpen);
  const diary = useSelector((state: RootState) =>
    activeTrackingDiaryByTypeSelector(state, injectionDiary.type.key),
  );
  if (!isOpen || !diary) return null;
  const params = { diaryId: diary.id, selectedDate: now().toLocalDate().toString() };
  return <AgendaScreen {...(inputs as AgendaInputs)} route={{ params } as AgendaInputs['route']} />;
}

const stored = () => container.get(CORE_TYPES.Database).objects(StoredTrackingDiaryEntry);
const isAgendaShown = () => document.querySelector('[aria-label$="show calendar"]') !== null;

const tools = {
  /** Five years of entries, or the last ones of them. */
  async prepare(count: number) {
    await showScreen(trackingDiariesSaga, Shown);
    const database = container.get(CORE_TYPES.Database);
    storeDummyInjectionDiary(6, database, clock, by);
    const { dispatch } = container.get(CORE_TYPES.ReduxStore);
    const rows = stored();
    database.write(() => database.delete(rows.slice(0, Math.max(rows.length - count, 0))));
    const entries = stored().map((row) => row.toDomainObject());
    const diaries = database.objects(StoredTrackingDiary).map((row) => row.toDomainObject(clock));
    dispatch(trackingDiariesActions.loadActiveDiaries.success(diaries));
    dispatch(trackingDiariesActions.loadEntries.success({ extent: 'all', records: entries }));
  },
  readRows: () => stored().length,
  load: () => stored().map((row) => row.toDomainObject()).length,
  add() {
    const { dispatch, getState } = container.get(CORE_TYPES.ReduxStore);
    const [, question] = missedInjection.createWhenQuestion();
    const responses = new Map([[WHEN, question.respond(now().toLocalDateTime())]]);
    const diary = throwIfUndefined(
      activeTrackingDiaryByTypeSelector(getState(), injectionDiary.type.key),
    );
    const entry = missedInjection.create(responses, now(), by, diary);
    dispatch(trackingDiariesActions.addEntry.request(entry));
  },
  /** Until the patient sees it. What is added behind that is left out. */
  async openAgenda() {
    const done = drawn(isAgendaShown);
    toggleAgenda();
    await done;
    const gone = drawn(() => !isAgendaShown());
    toggleAgenda();
    await gone;
  },
};

declare global {
  interface Window {
    injections: typeof tools;
  }
}

window.injections = tools;
