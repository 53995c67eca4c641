import { ChronoUnit, type LocalDateTime } from '@ql/core/dates';
import { formatDate, formatTime, StandardDateFormat } from '@ql/core/formatting';
import type { User } from '@ql/domain/people';
import { answerTo } from '@ql/domain/questions';
import {
  onDay,
  type TrackingDiary,
  type TrackingDiaryEntry,
  type TrackingDiaryType,
} from '@ql/domain/tracking-diaries';

import { IconDiaries } from '../drawings';
import { getNavigationContainerRef, routing } from '../navigation';
import { todayCard, todayCardLaterButton } from '../today';
import { asTyped } from '../widgets/markup';
import { appointment, appointmentTitle } from './injections';
import { trackingDiaryLook } from './registry';

const buttonsTo = (
  label: string,
  screen: 'TrackingDiaries_View' | 'TrackingDiaries_ViewAvailable',
  { key: typeKey }: TrackingDiaryType,
) => [
  todayCardLaterButton,
  {
    label,
    highlight: true,
    action: () => routing(getNavigationContainerRef()).push(screen, { typeKey }),
  },
];

function plannedCard({ type, plans: [plan] }: TrackingDiary, now: LocalDateTime) {
  if (!plan) return [];
  const verb = plan.plannedTime.isAfter(now.toLocalTime()) ? 'are' : 'were';
  return todayCard({
    type: 'TrackingDiaries',
    id: `PLANNED-ENTRY::${type.key}`,
    when: plan.plannedTime,
    title: type.name,
    body: `You ${verb} due to update your diary today at ${formatTime(plan.plannedTime)}`,
    Icon: trackingDiaryLook(type).PlannedEntryIcon,
    buttons: buttonsTo('Open diary', 'TrackingDiaries_View', type),
  });
}

function invitation({ name }: TrackingDiaryType, user: User, isUnstarted: boolean): string {
  const whose = user.isPatient ? 'your' : `${user.patient.identity.name}'s`;
  if (!isUnstarted) return `We can't check at the moment whether ${whose} ${name} has been started`;
  return user.isPrimary
    ? `Start ${whose} ${name} now`
    : `Waiting for ${user.primary.identity.name} to start ${whose} ${name}`;
}

const setUpCard = (type: TrackingDiaryType, user: User, isUnstarted: boolean) =>
  todayCard({
    type: 'TrackingDiaries',
    id: `SETUP::${type.key}`,
    title: type.name,
    body: invitation(type, user, isUnstarted),
    Icon: trackingDiaryLook(type).PlannedEntryIcon,
    buttons: buttonsTo(
      user.isPrimary && isUnstarted ? 'Start diary' : 'More info',
      'TrackingDiaries_ViewAvailable',
      type,
    ),
  });

const dayWords = ['today', 'tomorrow'];

function appointmentCard({ id, trackingDiary, revisions }: TrackingDiaryEntry, now: LocalDateTime) {
  const [{ when, responses }] = revisions;
  const days = now.toLocalDate().until(when.toLocalDate(), ChronoUnit.DAYS);
  if (days < 0 || days > 7) return [];
  const title = answerTo(responses, appointmentTitle.question) ?? '';
  const shortTitle = title.length > 30 ? `${title.slice(0, 27)}...` : title;
  const date = days === 0 ? 'today' : `on ${formatDate(when, StandardDateFormat.LongDateWithDay)}`;
  return todayCard({
    type: 'TrackingDiaries',
    id: `APPOINTMENT::${id}`,
    when: when.toLocalTime(),
    title: `Appointment ${dayWords[days] ?? `in ${days} days`}`,
    body: `<b>'${asTyped(shortTitle)}'</b> is ${date} at ${formatTime(when)}`,
    Icon: IconDiaries,
    buttons: buttonsTo('Open diary', 'TrackingDiaries_View', trackingDiary.type),
  });
}

interface Known {
  readonly diaries: ReadonlyMap<string, TrackingDiary>;
  readonly entries: readonly TrackingDiaryEntry[];
  readonly available: readonly TrackingDiaryType[];
  readonly unstarted: readonly TrackingDiaryType[];
  readonly hasLookFailed: boolean;
  readonly user: User;
}

/** What Today tells of the diaries at that moment. */
export function cardsOf({ diaries, entries, user, ...types }: Known, now: LocalDateTime) {
  const today = now.toLocalDate();
  const missing = types.available.filter(({ key }) => !diaries.has(key));
  return [
    ...missing.flatMap((type) => {
      const isUnstarted = types.unstarted.includes(type);
      return isUnstarted || types.hasLookFailed ? setUpCard(type, user, isUnstarted) : [];
    }),
    ...[...diaries.values()]
      .filter(({ type }) => types.available.includes(type))
      .filter((diary) => onDay(diary, entries, today, today).isPlanned)
      .flatMap((diary) => plannedCard(diary, now)),
    ...entries
      .filter(({ type }) => type === appointment)
      .flatMap((entry) => appointmentCard(entry, now)),
  ];
}
