import {
  LocalDateTime,
  type Clock,
  type LocalDate,
  type LocalTime,
  type Period,
} from '@ql/core/dates';
import { IllegalStateError } from '@ql/core/errors';
import { random } from '@ql/platform/random';

import { createNotificationSchedule, type NotificationSchedule } from '../notifications';
import { assessmentType, type AssessmentType } from './registry';

export interface AssessmentOccurrence {
  readonly schedule: AssessmentSchedule;
  readonly date: LocalDateTime;
}

const createAssessmentStartUrl = ({ key }: AssessmentType) => `assessments/${key}/start`;

/** When the patient is reminded of one questionnaire. */
export class AssessmentSchedule {
  notificationSchedule?: NotificationSchedule;

  constructor(
    /** The key of the questionnaire's type. */
    readonly type: string,
    readonly frequency: Period,
    readonly start: LocalDate,
    readonly when: LocalTime,
    readonly id = random.uuid(),
  ) {}

  get firstOccurrence(): AssessmentOccurrence {
    return { schedule: this, date: this.start.atTime(this.when) };
  }

  enableNotifications(clock: Clock) {
    const { frequency, start, when } = this;
    const actionURL = createAssessmentStartUrl(assessmentType(this.type));
    this.notificationSchedule = createNotificationSchedule({
      clock,
      id: random.uuid(),
      type: 'Assessment',
      frequency,
      start,
      when,
      template: { actionURL, route: 'External', userDismissible: true },
    });
  }

  next(after?: LocalDateTime): AssessmentOccurrence {
    return { schedule: this, date: this.notifications.getNext(after).when };
  }

  today(): AssessmentOccurrence | undefined {
    const today = this.notifications.getToday();
    return today && { schedule: this, date: today.when };
  }

  private get notifications(): NotificationSchedule {
    if (this.notificationSchedule) return this.notificationSchedule;
    throw new IllegalStateError('NotificationSchedule missing from AssessmentSchedule');
  }
}
