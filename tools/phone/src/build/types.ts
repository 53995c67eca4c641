export type System = 'android' | 'ios';

export interface Parameter {
  readonly type: 'any' | 'array' | 'boolean' | 'function' | 'number' | 'object' | 'string';
  readonly isNullable: boolean;
  /** The only values that a choice may have. */
  readonly options?: readonly (string | number)[];
}

export const anything: Parameter = { type: 'any', isNullable: true };

/** What a method takes and gives. */
export interface Method {
  readonly parameters: readonly Parameter[];
  /** How many arguments it must be given. */
  readonly required: number;
  readonly isAsync: boolean;
  /** The plainest value of the type that it answers with. */
  readonly plain: unknown;
}

/** A module, class or view of Expo's. */
export interface Definition {
  readonly methods: ReadonlyMap<string, Method>;
  readonly properties: readonly string[];
  /** The properties that a view takes. */
  readonly attributes: readonly string[];
  readonly events: readonly string[];
  readonly classes: ReadonlyMap<string, Definition>;
  /** The first one needs no name. */
  readonly views: ReadonlyMap<string, Definition>;
}

/** What the native side of one build has. */
export interface Build {
  /** React Native's modules, by the names that the application asks for. */
  readonly modules: ReadonlyMap<string, ReadonlyMap<string, Method>>;
  readonly expoModules: ReadonlyMap<string, Definition>;
  /** The properties that a view takes; React Native's oldest views tell none. */
  readonly viewNamed: (name: string) => ReadonlyMap<string, Parameter> | undefined;
}
