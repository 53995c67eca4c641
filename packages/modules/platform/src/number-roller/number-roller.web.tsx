import { numbersOf, type NumberRollerInputs } from './types';

const style = { minHeight: 48, padding: '0 10px', fontSize: '1.25rem' };

/** The wheel of phones stays empty in browsers, and no key would move it. */
export function NumberRoller(inputs: NumberRollerInputs) {
  return (
    <select
      aria-label={inputs.accessibilityLabel}
      style={style}
      defaultValue={inputs.initialValue}
      onChange={({ target }) => inputs.onValueChange(Number(target.value))}
    >
      {numbersOf(inputs).map((number) => (
        <option key={number}>{number}</option>
      ))}
    </select>
  );
}
