const LIMIT_IN_MS = 120_000;

/** What waits inside a test gives up earlier than the test, so that it can say what it waited for. */
const patience = LIMIT_IN_MS / 2;

/** For what hangs, not for what is slow. */
export const timeLimits = {
  testTimeout: LIMIT_IN_MS,
  hookTimeout: LIMIT_IN_MS,
  expect: { poll: { timeout: patience } },
  provide: { patience },
};
