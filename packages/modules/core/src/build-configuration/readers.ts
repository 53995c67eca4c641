import environment from '@ql/build-environment';

import { ensureIsError, HTTPURL, IllegalStateError } from '../errors';

const ONE_SIGNAL_LOG_LEVELS = [
  'None',
  'Fatal',
  'Errors',
  'Warnings',
  'Info',
  'Debug',
  'Verbose',
] as const;
export type OneSignalLogLevel = (typeof ONE_SIGNAL_LOG_LEVELS)[number];

export function getString(key: string, required: true): string;
export function getString(key: string, required: boolean): string | undefined;
export function getString(key: string, required: boolean) {
  const value = environment[key];
  if (required && value === undefined) throw new IllegalStateError(`${key} is not set`);
  return value;
}

export function getBoolean(key: string, required: true): boolean;
export function getBoolean(key: string, required: boolean): boolean | undefined;
export function getBoolean(key: string, required: boolean) {
  const value = getString(key, required)?.toLowerCase();
  if (value === undefined) return undefined;
  if (value !== 'true' && value !== 'false') {
    throw new IllegalStateError(`The value of ${key} must be either 'true' or 'false'`);
  }
  return value === 'true';
}

export function getNumber(key: string, required: boolean, minimum?: number, maximum?: number) {
  const text = getString(key, required);
  if (text === undefined) return undefined;
  const value = Number(text);
  if (Number.isNaN(value)) throw new IllegalStateError(`${key} must be a number`);
  if (maximum !== undefined && value > maximum) {
    throw new IllegalStateError(`${key} must not be greater than ${maximum}`);
  }
  if (minimum !== undefined && value < minimum) {
    throw new IllegalStateError(`${key} must not be less than ${minimum}`);
  }
  return value;
}

export function getTemplateString(key: string, ...placeholders: string[]): string {
  const template = getString(key, true);
  for (const placeholder of placeholders) {
    if (!template.includes(placeholder)) {
      throw new IllegalStateError(`${key} must include ${placeholder}`);
    }
  }
  return template;
}

export function getOneSignalLogLevel(key: string): OneSignalLogLevel {
  const value = getString(key, true);
  const level = ONE_SIGNAL_LOG_LEVELS.find((known) => known === value);
  if (!level) {
    throw new IllegalStateError(
      `${key} must be one of these values: None, Fatal, Errors, Warnings, Info, Debug and Verbose`,
    );
  }
  return level;
}

export function getUrl(key: string, suffix = ''): HTTPURL {
  const address = getString(key, true) + suffix;
  try {
    return new HTTPURL(address);
  } catch (error) {
    throw new IllegalStateError(`${key}: ${ensureIsError(error).message}`);
  }
}
