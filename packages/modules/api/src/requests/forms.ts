import {
  Duration,
  LocalDate,
  LocalTime,
  Period,
  parseLocalDateTime,
  parseTime,
} from '@ql/core/dates';
import { IllegalStateError } from '@ql/core/errors';
import * as v from 'valibot';

const parsed = <Value>(parse: (text: string) => Value) =>
  v.pipe(
    v.string(),
    v.rawTransform<string, Value>(({ dataset, addIssue, NEVER }) => {
      try {
        return parse(dataset.value);
      } catch {
        addIssue({ message: 'expected a time' });
        return NEVER;
      }
    }),
  );

export const zonedDateTime = parsed(parseTime);
export const localDateTime = parsed(parseLocalDateTime);
export const localDate = parsed((text) => LocalDate.parse(text));
export const localTime = parsed((text) => LocalTime.parse(text));
export const duration = parsed((text) => Duration.parse(text));
export const period = parsed((text) => Period.parse(text));

/** What may be left out. Null says the same. */
export const optional = <Form extends v.GenericSchema>(form: Form) =>
  v.nullish(form, () => undefined);

export const personIdentity = v.object({ personId: v.string(), name: v.string() });

/** A document in its form, or an error that tells what is wrong without quoting any of it. */
export function readForm<Form extends v.GenericSchema>(
  form: Form,
  document: unknown,
): v.InferOutput<Form> {
  const result = v.safeParse(form, document, {
    message: ({ expected }) => `expected ${expected}`,
  });
  if (result.success) return result.output;
  const issues = result.issues.map(
    (issue) => `${v.getDotPath(issue) ?? 'document'}: ${issue.message}`,
  );
  throw new IllegalStateError(`Invalid answer. ${issues.join('; ')}`);
}
