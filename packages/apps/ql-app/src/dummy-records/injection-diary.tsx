import { storeDiary } from '@ql/application/tracking-diaries';
import { COMMON_TYPES, CORE_TYPES, getGlobalContainer } from '@ql/core/container';
import type { Clock } from '@ql/core/dates';
import { throwIfUndefined } from '@ql/core/errors';
import type { PersonIdentity } from '@ql/domain/people';
import { UndefinedUserError } from '@ql/domain/sign-in';
import {
  deleteTrackingDiaries,
  ToolButton,
  ToolSection,
  ToolText,
} from '@ql/frontend/developer-tools';
import { ColumnLayout, TwoColumnItem } from '@ql/frontend/widgets';
import type { Database } from '@ql/persistence/database';
import { StoredTrackingDiary, storeTrackingDiaryEntry } from '@ql/persistence/tracking-diaries';
import { isConfirmed } from '@ql/platform/dialogs';
import { notificationActions } from '@ql/state/notifications';
import { userSelector } from '@ql/state/user';

import { dummyInjectionDiary } from './injection-days';
import { offerExit } from './offer-exit';

/** Takes the place of every tracking diary on the phone. The clinic hears nothing of it. */
export function storeDummyInjectionDiary(
  injectionsPerWeek: number,
  database: Database,
  clock: Clock,
  by: PersonIdentity,
) {
  const { diary, entries } = dummyInjectionDiary(injectionsPerWeek, by, clock);
  database.write(() => {
    deleteTrackingDiaries(database);
    storeDiary(database, clock, diary);
    const stored = throwIfUndefined(database.object(StoredTrackingDiary, diary.id));
    for (const entry of entries) storeTrackingDiaryEntry(database, stored, entry);
  });
}

async function replaceDiaries(injectionsPerWeek: number) {
  const isAgreed = await isConfirmed(
    'Replace tracking diaries?',
    'This will delete the existing tracking diaries and replace them with a single, long running, Palveron injection tracking diary containing dummy entries, do you want to continue?',
    { title: 'OK', style: 'destructive' },
  );
  if (!isAgreed) return;
  const container = getGlobalContainer();
  const store = container.get(CORE_TYPES.ReduxStore);
  const user = userSelector(store.getState());
  if (!user) throw new UndefinedUserError();
  storeDummyInjectionDiary(
    injectionsPerWeek,
    container.get(CORE_TYPES.Database),
    container.get(COMMON_TYPES.Clock),
    user.identity,
  );
  store.dispatch(notificationActions.refresh.request());
  await offerExit();
}

export const DummyInjectionDiary = () => (
  <ToolSection title="💉 Palveron diary">
    <ToolText withMarginBottom>Create diary with specific number of injections:</ToolText>
    <ColumnLayout>
      {[3, 6].map((count) => (
        <TwoColumnItem key={count}>
          <ToolButton
            fullwidth
            title={`${count} per week`}
            onPress={() => void replaceDiaries(count)}
          />
        </TwoColumnItem>
      ))}
    </ColumnLayout>
  </ToolSection>
);
