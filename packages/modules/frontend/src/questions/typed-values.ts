import { Duration } from '@ql/core/dates';
import { countDecimalPlaces } from '@ql/domain/questions';
import { device } from '@ql/platform/device';

/** What a text in a field comes to: an answer, a message, or neither when it is empty. */
export interface Typed<Value> {
  readonly value?: Value;
  readonly message?: string;
}

/** Arabic, Persian, Hindi and Bengali: number pads have those of the phone's region. */
const digits = '٠١٢٣٤٥٦٧٨٩۰۱۲۳۴۵۶۷۸۹०१२३४५६७८९০১২৩৪৫৬৭৮৯';
const anyDigit = RegExp(`[${digits}]`, 'g');

/** A typed number as JavaScript writes it. Before three digits a comma may stand for thousands. */
export function plainNumber(typed: string): string {
  const text = typed.trim().replace(anyDigit, (digit) => String(digits.indexOf(digit) % 10));
  // An iPhone tells the sign of our language, while its number pad has that of the patient's.
  const isPointAlone = !device.isIOS && device.decimalSign() === '.';
  return isPointAlone ? text : text.replace(/[,٫](?=\d{0,2}$)/, '.');
}

/** Only digits, one point and a sign. */
function readDecimal(text: string): number | undefined {
  if (!/^[+-]?(\d+\.?\d*|\.\d+)$/.test(text)) return undefined;
  const value = Number(text);
  return Number.isFinite(value) ? value : undefined;
}

export interface NumberLimits {
  readonly decimalPlaces: number;
  readonly min?: number | undefined;
  readonly max?: number | undefined;
  readonly unitName?: string | undefined;
}

export function readNumber(
  text: string,
  { decimalPlaces, min = -Infinity, max = Infinity, unitName }: NumberLimits,
): Typed<number> {
  if (text === '') return {};
  const unit = unitName ? ` ${unitName}` : '';
  const value = readDecimal(plainNumber(text));
  if (value === undefined) return { message: 'Please enter a number' };
  if (countDecimalPlaces(value) > decimalPlaces) {
    return {
      message:
        decimalPlaces === 0
          ? 'Please enter whole numbers only'
          : `Please only enter up to ${decimalPlaces} decimal places, for example: ${value.toFixed(decimalPlaces)}${unit}`,
    };
  }
  if (value < min) return { message: `Please enter a minimum of ${min}${unit}` };
  if (value > max) return { message: `Please enter a maximum of ${max}${unit}` };
  return { value };
}

interface DurationLimits {
  readonly minimum?: Duration | undefined;
  readonly maximum?: Duration | undefined;
}

export function readMinutes(text: string, { minimum, maximum }: DurationLimits): Typed<Duration> {
  if (text === '') return {};
  const noMinutes = { message: 'Please enter a number of minutes' };
  const minutes = readDecimal(plainNumber(text));
  if (minutes === undefined) return noMinutes;
  if (!Number.isInteger(minutes)) return { message: 'Please enter whole numbers only' };
  const seconds = minutes * 60;
  if (!Number.isSafeInteger(seconds)) return noMinutes;
  if (minimum && seconds < minimum.seconds()) {
    return { message: `Please enter a minimum of ${minimum.toMinutes()} minutes` };
  }
  if (maximum && seconds > maximum.seconds()) {
    return { message: `Please enter a maximum of ${maximum.toMinutes()} minutes` };
  }
  return { value: Duration.ofSeconds(seconds) };
}

interface AmountLimits {
  readonly minimum?: number | undefined;
  readonly maximum?: number | undefined;
}

/** The amount of a measurement, which bears no sign, and everything that is wrong about it. */
export function readAmount(text: string, { minimum, maximum }: AmountLimits) {
  if (text === '') return { messages: ['No CRP value provided'] };
  const plain = plainNumber(text);
  const value = /^[+-]/.test(plain) ? undefined : readDecimal(plain);
  const start = Number.parseFloat(plain);
  const messages = [
    maximum && start > maximum && `${text} is greater than the maximum of ${maximum}`,
    minimum && start < minimum && `${text} is less than the minimum of ${minimum}`,
    value === undefined && 'invalid characters',
  ].filter((message) => typeof message === 'string');
  return { value, messages };
}
