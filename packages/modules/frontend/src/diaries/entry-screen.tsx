import { boundClock } from '@ql/core/container';
import { LocalDateTime } from '@ql/core/dates';
import { IllegalArgumentError, NotImplementedError } from '@ql/core/errors';
import { getEntryType, isEntryDaySlotWhen, type Diary, type DiaryEntry } from '@ql/domain/diaries';
import type { QuestionResponses } from '@ql/domain/questions';
import { activeDiaryByIdSelector, diariesActions } from '@ql/state/diaries';
import { useEffect, useState } from 'react';

import { routing, type ScreenProps } from '../navigation';
import { useRecord, useRequest } from '../widgets';
import { EntryForm } from './entry-form';
import { entryLook } from './registry';

type Screen = ScreenProps<'Diaries_AddAmendEntry'>;

function subjectOf(params: Screen['route']['params'], { id, entries }: Diary) {
  if (params.formType === 'add') return { type: getEntryType(params.entryTypeKey) };
  const { entryId } = params;
  const entry = entries.find((one) => one.id === entryId);
  if (entry) return { type: entry.type, entry };
  throw new IllegalArgumentError(`No entry was found with id ${entryId} in the diary ${id}`);
}

function timeOf({ when }: DiaryEntry): LocalDateTime {
  if (!isEntryDaySlotWhen(when)) return when;
  throw new NotImplementedError(
    'DiaryEntryScene - EntryDaySlot not currently supported for entry.when',
  );
}

function AddAmendEntry({ navigation, route, diary }: Screen & { readonly diary: Diary }) {
  const { params } = route;
  const { id: diaryId } = diary;
  const add = useRequest(diariesActions.addEntries);
  const update = useRequest(diariesActions.updateEntries);
  const remove = useRequest(diariesActions.deleteEntries);
  // Once deleted it stays here until the screen has gone.
  const [{ type, entry }] = useState(() => subjectOf(params, diary));
  const look = entryLook(type);

  const kind = diary.type.entryTypes.length === 1 ? 'diary' : look.name.toLowerCase();
  const title = `${entry ? 'Amend' : 'Add'} ${kind} entry`;
  useEffect(() => navigation.setOptions({ title }), [navigation, title]);

  const save = (responses: QuestionResponses) => {
    const made = type.create(responses, LocalDateTime.now(boundClock()));
    return entry
      ? update({ diaryId, entries: [{ ...made, id: entry.id }] })
      : add({ diaryId, entries: [made] });
  };
  return (
    <EntryForm
      type={type}
      createWhenQuestion={() => type.createWhenQuestion(diary)}
      look={look}
      amended={
        entry && {
          when: timeOf(entry),
          responses: entry.responses,
          remove: () => remove({ diaryId, entryIds: [entry.id] }),
        }
      }
      save={save}
      onDone={() => routing(navigation).goBack()}
    />
  );
}

/** One entry of an open diary. */
export function AddAmendDiaryEntryScreen(inputs: Screen) {
  const { diaryId } = inputs.route.params;
  const diary = useRecord(
    (state) => activeDiaryByIdSelector(state, diaryId),
    `No active diary was found with id ${diaryId}`,
  );
  return diary && <AddAmendEntry {...inputs} diary={diary} />;
}
