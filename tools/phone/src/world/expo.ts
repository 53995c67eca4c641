import type { Definition, Method } from '../build/types';

type Answer = (
  owner: string,
  name: string,
  method: Method | undefined,
  inputs: readonly unknown[],
  self?: object,
) => unknown;
type Listener = (...details: unknown[]) => void;

/** The classes that Expo's native side gives the application, and modules made of them. */
export function createExpo(answer: Answer) {
  class EventEmitter {
    private readonly listeners = new Map<string, readonly Listener[]>();

    addListener(name: string, listener: Listener) {
      this.listeners.set(name, [...(this.listeners.get(name) ?? []), listener]);
      return { remove: () => this.removeListener(name, listener) };
    }

    removeListener(name: string, listener: Listener) {
      const others = this.listeners.get(name)?.filter((other) => other !== listener);
      this.listeners.set(name, others ?? []);
    }

    removeAllListeners(name: string) {
      this.listeners.delete(name);
    }

    emit(name: string, ...details: unknown[]) {
      for (const listener of this.listeners.get(name) ?? []) listener(...details);
    }

    listenerCount(name: string) {
      return this.listeners.get(name)?.length ?? 0;
    }
  }

  class NativeModule extends EventEmitter {}
  class SharedObject extends EventEmitter {
    release() {}
  }
  class SharedRef extends SharedObject {}

  /** Gives a module its members, or the prototype of a class, whose methods are told which object is meant. */
  function equip(
    target: object,
    owner: string,
    { methods, properties }: Definition,
    isClass = false,
  ) {
    const selfOf = (self: object) => (isClass ? self : undefined);
    for (const [name, method] of methods) {
      if (name === 'constructor') continue;
      const value = function (this: object, ...inputs: unknown[]) {
        return answer(owner, name, method, inputs, selfOf(this));
      };
      Object.defineProperty(target, name, { value, enumerable: true, writable: true });
    }
    for (const name of properties) {
      Object.defineProperty(target, name, {
        get(this: object) {
          return answer(owner, name, undefined, [], selfOf(this));
        },
        set(this: object, value: unknown) {
          answer(owner, name, undefined, [value], selfOf(this));
        },
        enumerable: true,
      });
    }
    return target;
  }

  function makeClass(owner: string, definition: Definition) {
    const made = class extends SharedRef {
      constructor(...inputs: unknown[]) {
        super();
        answer(owner, 'constructor', definition.methods.get('constructor'), inputs, this);
      }
    };
    equip(made.prototype, owner, definition, true);
    return made;
  }

  function makeModule(name: string, definition: Definition) {
    const classes = Array.from(definition.classes, ([part, members]) => [
      part,
      makeClass(`${name}.${part}`, members),
    ]);
    const views = Array.from(definition.views, ([part, members]) => [
      `${name}_${part}`,
      equip({}, `${name}.${part}`, members, true),
    ]);
    const ViewPrototypes = { [name]: views[0]?.[1], ...Object.fromEntries(views) };
    const module = equip(new NativeModule(), name, definition);
    return Object.assign(module, Object.fromEntries(classes), { ViewPrototypes });
  }

  return { makeModule, classes: { EventEmitter, NativeModule, SharedObject, SharedRef } };
}
