import { boundClock } from '@ql/core/container';
import { ZonedDateTime } from '@ql/core/dates';
import { IllegalArgumentError } from '@ql/core/errors';
import type { QuestionResponses } from '@ql/domain/questions';
import { UndefinedUserError } from '@ql/domain/sign-in';
import {
  trackingDiaryEntryType,
  type TrackingDiary,
  type TrackingDiaryEntry,
} from '@ql/domain/tracking-diaries';
import { isConfirmed } from '@ql/platform/dialogs';
import {
  activeTrackingDiaryByIdSelector,
  trackingDiariesActions,
  trackingEntryRecords,
} from '@ql/state/tracking-diaries';
import { userSelector } from '@ql/state/user';
import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';

import { EntryForm } from '../diaries';
import { routing, type ScreenProps } from '../navigation';
import { useAllRecords, useRecord, useRequest } from '../widgets';
import { trackingEntryLook } from './registry';

type Screen = ScreenProps<'TrackingDiaries_AddAmendEntry'>;

function subjectOf(params: Screen['route']['params'], entries: readonly TrackingDiaryEntry[]) {
  if (params.formType === 'add') return { type: trackingDiaryEntryType(params.entryTypeKey) };
  const { diaryId, entryId } = params;
  const entry = entries.find(({ id }) => id === entryId);
  if (entry) return { type: entry.type, entry };
  throw new IllegalArgumentError(
    `No entry was found with id ${entryId} in the tracking diary ${diaryId}`,
  );
}

const isAddedAgain = () =>
  isConfirmed(
    'Entry deleted',
    'This entry has been deleted meanwhile. Do you want to add it again, with your changes?',
    { title: 'Add entry' },
  );

function AddAmendEntry({ navigation, route, diary }: Screen & { readonly diary: TrackingDiary }) {
  const { params } = route;
  const user = useSelector(userSelector);
  const entries = useAllRecords(trackingEntryRecords);
  const add = useRequest(trackingDiariesActions.addEntry);
  const update = useRequest(trackingDiariesActions.updateEntry);
  const remove = useRequest(trackingDiariesActions.removeEntry);
  // Somebody else may remove it meanwhile: the form stays, with all that was typed.
  const [{ type, entry }] = useState(() => subjectOf(params, entries));
  const look = trackingEntryLook(type);

  const title = `${entry ? 'Amend' : 'Add'} ${look.name.toLowerCase()} entry`;
  useEffect(() => navigation.setOptions({ title }), [navigation, title]);

  async function save(responses: QuestionResponses) {
    if (!user) throw new UndefinedUserError('No user present in state');
    const isGone = entry && !entries.some(({ id }) => id === entry.id);
    if (isGone && !(await isAddedAgain())) return false;
    const now = ZonedDateTime.now(boundClock());
    if (!entry || isGone) return add(type.create(responses, now, user.identity, diary));
    const { id: entryId, revisions } = type.update(entry, responses, now, user.identity);
    return update({ entryId, revision: revisions[0] });
  }
  return (
    <EntryForm
      type={type}
      createWhenQuestion={type.createWhenQuestion}
      look={look}
      amended={entry && { ...entry.revisions[0], remove: () => remove(entry.id) }}
      save={save}
      onDone={(when) =>
        routing(navigation).navigate(params.screenNameToNavigateToAfterFinishing, {
          diaryId: diary.id,
          selectedDate: when.toLocalDate().toString(),
        })
      }
    />
  );
}

/** One entry of a diary that several people keep. */
export function AddAmendTrackingDiaryEntryScreen(inputs: Screen) {
  const { diaryId } = inputs.route.params;
  const diary = useRecord(
    (state) => activeTrackingDiaryByIdSelector(state, diaryId),
    `No active tracking diary was found with id ${diaryId}`,
  );
  return diary && <AddAmendEntry {...inputs} diary={diary} />;
}
