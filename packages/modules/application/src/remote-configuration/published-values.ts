import {
  array,
  boolean,
  check,
  maxValue,
  minLength,
  minValue,
  number,
  object,
  parse,
  pipe,
  record,
  string,
  union,
} from 'valibot';

const rate = pipe(number(), minValue(0), maxValue(1));

function compiles(expression: string): boolean {
  try {
    return !!new RegExp(expression);
  } catch {
    return false;
  }
}

const matcher = union([
  object({ string: string() }),
  object({ regexp: pipe(string(), check(compiles, 'regexp is not a valid regular expression')) }),
]);

const publishedValues = object({
  PROMPT_FOR_APP_STORE_RATINGS: boolean(),
  SENTRY: object({
    tracesSampleRate: object({
      default: rate,
      overrides: record(pipe(string(), minLength(1)), rate),
    }),
    excludedEvents: array(matcher),
  }),
});

export const readPublishedValues = (values: unknown) => parse(publishedValues, values);
