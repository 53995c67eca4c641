import { reporting } from '@ql/platform/reporting';

import { BaseExtendableError, ensureIsError, type JsonValue } from '../errors';
import { SENTRY_CUSTOM_PROPERTY_NAMES } from './names';

const { tags: tagNames, contexts: contextNames } = SENTRY_CUSTOM_PROPERTY_NAMES;

type ExtraData = Readonly<Record<string, JsonValue | undefined>>;
type Tags = Readonly<Record<string, string>>;

/** Gives the report's id, or nothing for an error that is not sent. */
export function reportError(error: Error, extraData?: ExtraData, tags?: Tags): string | undefined {
  const own = error instanceof BaseExtendableError ? error : undefined;
  if (own && !own.reportError) {
    console.log(
      'reportError was given an error where reportError = false. This was not logged to Sentry. error:',
      error.message,
      extraData,
    );
    return undefined;
  }
  const extra = { ...own?.extraData, ...extraData };
  return reporting.captureException(error, {
    tags: {
      ...own?.tags,
      ...tags,
      ...(own && { [tagNames.DISPLAYED_TO_USER]: String(own.displayToUser) }),
    },
    contexts: Object.keys(extra).length > 0 ? { [contextNames.EXTRA_EXCEPTION_DATA]: extra } : {},
  });
}

/** For whatever was caught. */
export const reportThrown = (thrown: unknown) => reportError(ensureIsError(thrown));
