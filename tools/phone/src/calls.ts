import type { Method, Parameter } from './build/types';

/** How the native side answers, by the names of module and method. */
export type Behaviours = Readonly<
  Record<string, Readonly<Record<string, (...inputs: never[]) => unknown>>>
>;

function isOfType({ type, isNullable, options }: Parameter, value: unknown): boolean {
  if (value === null || value === undefined) return isNullable;
  if (options && !options.some((option) => option === value)) return false;
  if (type === 'any') return true;
  if (type === 'array') return Array.isArray(value);
  return typeof value === type && !(type === 'object' && Array.isArray(value));
}

/** Calls of the native side, checked as a phone's bridges check them. */
export class Calls {
  /** What a phone would have refused. */
  readonly breaches: string[] = [];
  /** What was answered with the plainest value of its type. */
  readonly plain = new Set<string>();

  constructor(private readonly behaviours: Behaviours) {}

  refuse(breach: string): never {
    this.breaches.push(breach);
    throw new TypeError(breach);
  }

  /** A parameter of the wrong type is found by its name. */
  check(name: string, parameter: Parameter, value: unknown) {
    if (!isOfType(parameter, value)) {
      this.refuse(`${name} may not be ${JSON.stringify(value) ?? typeof value}`);
    }
  }

  answer(owner: string, name: string, method: Method, inputs: readonly unknown[], self?: unknown) {
    const label = `${owner}.${name}`;
    const { parameters, required, isAsync, plain } = method;
    if (inputs.length < required || inputs.length > parameters.length) {
      this.refuse(`${label} takes ${parameters.length} arguments, not ${inputs.length}`);
    }
    for (const [index, parameter] of parameters.entries())
      if (index < inputs.length)
        this.check(`${label}, argument ${index + 1},`, parameter, inputs[index]);

    const behaviour = this.behaviours[owner]?.[name];
    if (!behaviour) this.plain.add(label);
    const act = () =>
      behaviour ? Reflect.apply(behaviour, undefined, self ? [self, ...inputs] : inputs) : plain;
    return isAsync ? (async () => act())() : act();
  }
}
