import { boundClock } from '@ql/core/container';
import { LocalDate } from '@ql/core/dates';
import { createEnum } from '@ql/core/enumerations';
import { Answer, choice, DateQuestion, item } from '@ql/domain/questions';

export const SexEnum = createEnum('Sex', {
  Female: new Answer('Female', 'FEMALE'),
  Male: new Answer('Male', 'MALE'),
});

export const sex = () => choice('Sex', 'GENDER', 'Are you:', SexEnum);

export function dateOfBirth() {
  const today = LocalDate.now(boundClock());
  return item(
    new DateQuestion(
      'DateOfBirth',
      'What is your date of birth?',
      today.minusYears(130),
      today.minusYears(16),
    ),
    'DATE_OF_BIRTH',
  );
}
