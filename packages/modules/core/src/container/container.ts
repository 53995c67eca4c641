import type { Clock } from '@js-joda/core';

import { IllegalStateError } from '../errors';

/**
 * What is bound under each identifier. Whoever owns a value adds its type, always by way of this folder's index: the
 * compiler loses types that come in by two ways.
 */
export interface Bindings {
  Clock: Clock;
}

export type Identifier<Name extends string> = symbol & { readonly of?: Name };

export function createIdentifiers<Name extends string>(...names: Name[]) {
  const identifiers: Partial<{ [N in Name]: Identifier<N> }> = {};
  for (const name of names) identifiers[name] = Symbol(name);
  return identifiers as { readonly [N in Name]: Identifier<N> };
}

interface Binding {
  readonly value: unknown;
  readonly name?: string | undefined;
}

export class Container {
  private readonly bindings = new Map<symbol, readonly Binding[]>();

  bind<K extends keyof Bindings>(identifier: Identifier<K>, value: Bindings[K], name?: string) {
    this.bindings.set(identifier, [...this.bound(identifier), { value, name }]);
  }

  /** Answers with what takes it away again, unless another value has taken its place. */
  rebind<K extends keyof Bindings>(identifier: Identifier<K>, value: Bindings[K]): () => void {
    const own = [{ value }];
    this.bindings.set(identifier, own);
    return () => {
      if (this.bindings.get(identifier) === own) this.bindings.delete(identifier);
    };
  }

  isBound(identifier: Identifier<keyof Bindings>): boolean {
    return this.bindings.has(identifier);
  }

  get<K extends keyof Bindings>(identifier: Identifier<K>, name?: string): Bindings[K] {
    const matches = this.bound(identifier).filter((binding) => binding.name === name);
    const [binding] = matches;
    if (!binding || matches.length > 1) {
      const problem = binding ? 'Several values are' : 'Nothing is';
      throw new IllegalStateError(`${problem} bound under ${String(identifier.description)}`);
    }
    return binding.value as Bindings[K];
  }

  getAll<K extends keyof Bindings>(identifier: Identifier<K>): Bindings[K][] {
    return this.bound(identifier).map((binding) => binding.value as Bindings[K]);
  }

  private bound(identifier: symbol): readonly Binding[] {
    return this.bindings.get(identifier) ?? [];
  }
}

let globalContainer: Container | undefined;

export function getGlobalContainer(): Container {
  if (!globalContainer) throw new IllegalStateError('globalContainer not yet set');
  return globalContainer;
}

export function setGlobalContainer(container: Container) {
  globalContainer = container;
}

export function clearGlobalContainer() {
  globalContainer = undefined;
}
