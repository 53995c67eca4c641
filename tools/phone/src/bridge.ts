import { anything, type Build } from './build/types';
import type { Calls } from './calls';
import type { World } from './world/world';

const property = { parameters: [anything], required: 0, isAsync: false, plain: null };

/** The native modules of a build, as the application meets them. */
export function createBridge(build: Build, calls: Calls, { enter, createExpo }: World) {
  const modules = new Map<string, object>();

  function moduleNamed(name: string): object | null {
    const methods = build.modules.get(name);
    if (methods && !modules.has(name)) {
      const answering = Array.from(methods, ([method, type]) => [
        method,
        (...inputs: unknown[]) => calls.answer(name, method, type, inputs),
      ]);
      modules.set(name, enter(Object.fromEntries(answering)));
    }
    return modules.get(name) ?? null;
  }

  const { classes, makeModule } = createExpo((owner, name, method = property, inputs, self) =>
    enter(calls.answer(owner, name, method, inputs, self)),
  );
  const expoModules = Array.from(build.expoModules, ([name, definition]) => [
    name,
    makeModule(name, definition),
  ]);

  function getViewConfig(module: string, name?: string) {
    const views = Array.from(build.expoModules.get(module)?.views ?? []);
    const [, view] = views.find(([other]) => !name || other === name) ?? [];
    if (!view) return null;
    const events = view.events.map((event) => [
      event.replace(/^on/, 'top'),
      { registrationName: event },
    ]);
    return enter({
      validAttributes: Object.fromEntries(view.attributes.map((attribute) => [attribute, true])),
      directEventTypes: Object.fromEntries(events),
    });
  }

  return {
    moduleNamed,
    expo: { ...classes, modules: Object.fromEntries(expoModules), getViewConfig },
  };
}
