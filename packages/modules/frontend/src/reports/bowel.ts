import { LocalDate, type Clock } from '@ql/core/dates';
import { IllegalStateError } from '@ql/core/errors';
import { kebabCase, markup, type Markup } from '@ql/core/formatting';
import { dayNumber, daysOf, entriesByDay, type Diary, type DiaryEntry } from '@ql/domain/diaries';
import type { User } from '@ql/domain/people';

import { bowelMovementEntry, foodDrinkEntry, medicationEntry, notesEntry } from '../diaries/types';
import { IconFoodDrink, IconMedication, IconNotes, IconToilet } from '../drawings';
import { answerWords } from '../questions';
import { BristolStoolScaleEnum } from '../stool-scale';
import { longDate, timeOf } from './dates';
import { dayHeader, diaryHeader, reportPage } from './page';
import { pictureOf } from './page-style';

/** By the key of the entry type. */
const kinds = {
  [bowelMovementEntry.key]: {
    label: 'Bowel movement',
    icon: 'bowel-movement',
    Icon: IconToilet,
    text: 'BowelMovementNotes',
  },
  [foodDrinkEntry.key]: {
    label: 'Food/Drink',
    icon: 'food-drink',
    Icon: IconFoodDrink,
    text: 'Details',
  },
  [medicationEntry.key]: {
    label: 'Medication',
    icon: 'medication',
    Icon: IconMedication,
    text: 'Details',
  },
  [notesEntry.key]: { label: 'Note', icon: 'notes', Icon: IconNotes, text: 'Notes' },
};

const backgrounds = () =>
  [
    ...Object.values(kinds).map(({ icon, Icon }) => [icon, Icon] as const),
    ...BristolStoolScaleEnum.values.map((type) => [kebabCase(type.propName), type.Icon] as const),
  ].map(([name, drawing]) => markup`.${name} { background-image: ${pictureOf(drawing)}; }`);

const style = () => markup`
.bowel-diary-day-table td { padding: var(--table-padding); }
.bowel-diary-day-table td[rowspan]:first-child { width: 20px; padding-right: 0; }
.bowel-diary-day-table > tbody > tr + tr:not(.has-notes + tr) > td {
  border-top: 1px solid var(--grey-light);
}
.has-notes { break-after: avoid; }
.bowel-diary-day-table .movement-details-cell { padding-right: var(--page-margin); }
.movement-details-table { float: right; width: 250px; }
.bowel-diary-day-table .movement-details-table td { width: auto; padding: 0 5px 0 0; }
.bowel-diary-day-table .movement-details-table td:last-child { width: 50px; }
.stool-scale-icon { width: 120px; height: 55px; background: center / contain no-repeat; }
.stool-scale-type { width: 120px; text-align: center; }
${backgrounds()}
`;

const yesOrNo = (isTrue: unknown) => (isTrue === true ? 'Yes' : 'No');

function movementCells({ responses }: DiaryEntry): Markup {
  const valueOf = (question: string) => responses.get(`BowelMovement${question}`)?.value;
  const stool = BristolStoolScaleEnum.values.find((type) => type === valueOf('StoolScale'));
  if (!stool)
    throw new IllegalStateError(`Unexpected stoolType [${String(valueOf('StoolScale'))}]`);
  const leakage = String(valueOf('Leakage'));
  const details = valueOf('LeakageDetail');
  const detail = (choice: string) =>
    leakage === 'No' ? 'N/A' : yesOrNo(Array.isArray(details) && details.includes(choice));
  const rows = [
    ['Urgency: ', yesOrNo(valueOf('Urge')), 'Leakage:', leakage],
    [
      'Not on time: ',
      detail('DidntMakeToiletOnTime'),
      'Leaked after:',
      detail('LeakageOccurredAfterEmptyingBowels'),
    ],
    [
      'Smearing: ',
      detail('UnawareOfSmearingSoilingOfUnderwear'),
      'Fully emptied:',
      yesOrNo(valueOf('Empty')),
    ],
  ];
  return markup`<td>
<div class="stool-scale-icon ${kebabCase(stool.propName)}"></div>
<div class="stool-scale-type smaller-text">${stool.caption}</div>
</td>
<td class="movement-details-cell"><table class="movement-details-table small-text">${rows.map(
    ([first, one, second, other]) =>
      markup`<tr><td><b>${first}</b></td><td>${one}</td><td><b>${second}</b></td><td>${other}</td></tr>`,
  )}</table></td>`;
}

function entryRows(entry: DiaryEntry): Markup {
  const { type, responses } = entry;
  const kind = kinds[type.key];
  if (!kind) throw new IllegalStateError(`No entry type label for entry type [${type.key}]`);
  const typed = responses.get(kind.text);
  const text =
    typed && markup`<td class="typed-text" colspan="2">${answerWords(typed).join('')}</td>`;
  const isMovement = type.key === bowelMovementEntry.key;
  const span = isMovement && text ? '2' : '1';
  const start = markup`<td rowspan="${span}"><div class="entry-type-icon ${kind.icon}"></div></td>
<td rowspan="${span}"><b class="large-text no-wrap">${timeOf(entry)}</b><div class="small-text">${kind.label}</div></td>`;
  if (!isMovement) return markup`<tr>${start}${text}</tr>`;
  return markup`<tr class="movement-row${text && ' has-notes'}">${start}${movementCells(entry)}</tr>${
    text && markup`<tr>${text}</tr>`
  }`;
}

/** Days that have entries, each in the order of the day. */
export function bowelReport(diary: Diary, clock: Clock, user: User): string {
  const entries = entriesByDay(diary);
  const days = daysOf(diary, LocalDate.now(clock));
  return reportPage({
    clock,
    style: style(),
    header: diaryHeader(diary, user),
    body: days.flatMap((day) => {
      const ofDay = entries.get(day.toString());
      if (!ofDay) return [];
      return [
        dayHeader(`Day ${dayNumber(diary, day)}`, longDate(day)),
        markup`<table class="bowel-diary-day-table">${ofDay.map(entryRows)}</table>`,
      ];
    }),
  });
}
