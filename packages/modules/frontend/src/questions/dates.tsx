import { boundClock } from '@ql/core/container';
import { ChronoUnit, LocalDate, LocalTime, type LocalDateTime } from '@ql/core/dates';
import { IllegalArgumentError, NotImplementedError } from '@ql/core/errors';
import { formatTime } from '@ql/core/formatting';
import type {
  DateQuestionResponseModel,
  DateTimeQuestionResponseModel,
  TimeQuestionResponseModel,
} from '@ql/domain/questions';
import { alert } from '@ql/platform/dialogs';

import { useToday } from '../widgets';
import type { AnswerViewProps } from './answer-view-props';
import { dateSelectLabel, longDate } from './date-labels';
import { MomentSelect, type Limits } from './moment-select';

export const NO_DATE = 'Select date...';

/**
 * Tells the patient what is wrong with a choice. The picker may have stood open for a while, and not
 * every phone's keeps to its limits.
 */
export function isWithin([earliest, latest]: Limits, moment: LocalDateTime): boolean {
  if (earliest && moment.isBefore(earliest)) {
    void alert(
      'Selected date and time too early',
      `Please select a date and time that is after ${dateSelectLabel(earliest).toLowerCase()}`,
    );
    return false;
  }
  if (latest && moment.isAfter(latest)) {
    void alert(
      'Selected date and time too late',
      `Please select a date and time that is before ${dateSelectLabel(latest).toLowerCase()}`,
    );
    return false;
  }
  return true;
}

export function DateTimeQuestionResponseView({
  getEarliestDateTimeForNow,
  getLatestDateTimeForNow,
  Icon,
  response,
  respond,
  displayMode,
}: AnswerViewProps<DateTimeQuestionResponseModel>) {
  const limits = () => [getEarliestDateTimeForNow(), getLatestDateTimeForNow()] as const;
  // A form that is open over midnight must not go on calling the day "Today".
  const today = useToday();

  return (
    <MomentSelect
      mode="datetime"
      title={response ? dateSelectLabel(response, today) : NO_DATE}
      Icon={Icon}
      date={response}
      limits={limits}
      onSelect={(moment) => isWithin(limits(), moment) && respond(moment)}
      style={displayMode === 'Inline' && { marginBottom: 0 }}
    />
  );
}

export function DateQuestionResponseView({
  earliestDate,
  latestDate,
  response,
  respond,
  displayMode,
}: AnswerViewProps<DateQuestionResponseModel>) {
  if (displayMode === 'Inline') {
    throw new IllegalArgumentError(
      'Inline display mode not yet implemented for DateQuestionResponseScene',
    );
  }
  return (
    <MomentSelect
      mode="date"
      title={response ? longDate(response) : NO_DATE}
      date={response?.atStartOfDay()}
      limits={() => [earliestDate?.atStartOfDay(), latestDate?.atStartOfDay()]}
      onSelect={(moment) => respond(moment.toLocalDate())}
    />
  );
}

export function TimeQuestionResponseView({
  response,
  respond,
  displayMode,
}: AnswerViewProps<TimeQuestionResponseModel>) {
  if (displayMode !== 'Inline') {
    throw new NotImplementedError(
      'Only Inline display mode is currently implemented for TimeQuestionResponseView',
    );
  }
  return (
    <MomentSelect
      mode="time"
      title={response ? formatTime(response) : 'Select time'}
      date={LocalDate.now(boundClock()).atTime(response ?? LocalTime.MIDNIGHT)}
      onSelect={(moment) => respond(moment.toLocalTime().truncatedTo(ChronoUnit.MINUTES))}
    />
  );
}
