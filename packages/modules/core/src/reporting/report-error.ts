import { reporting } from '@ql/platform/reporting';

import { BaseExtendableError, type JsonValue } from '../errors';
import { SENTRY_CUSTOM_PROPERTY_NAMES } from './names';

const { tags: tagNames, contexts: contextNames } = SENTRY_CUSTOM_PROPERTY_NAMES;

/** Gives the report's id, or nothing for an error that is not to be reported. */
export function reportError(
  error: Error,
  extraData: Readonly<Record<string, JsonValue | undefined>> = {},
  tags: Readonly<Record<string, string>> = {},
): string | undefined {
  if (!(error instanceof BaseExtendableError)) {
    return reporting.captureException(error, {
      tags,
      contexts: { [contextNames.EXTRA_EXCEPTION_DATA]: extraData },
    });
  }
  if (!error.reportError) {
    console.log(
      'reportError was given an error where reportError = false. This was not logged to Sentry. error:',
      error.message,
      extraData,
    );
    return undefined;
  }
  return reporting.captureException(error, {
    tags: {
      ...error.tags,
      ...tags,
      [tagNames.DISPLAYED_TO_USER]: String(error.displayToUser),
    },
    contexts: { [contextNames.EXTRA_EXCEPTION_DATA]: { ...error.extraData, ...extraData } },
  });
}
