// Runs in released applications before all other code: what they log, others can read on the phone.
if (!__DEV__) {
  for (const level of ['log', 'info', 'debug', 'warn', 'error', 'trace']) console[level] = () => {};
}
