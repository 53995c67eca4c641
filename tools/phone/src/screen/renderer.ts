import type { Build } from '../build/types';
import type { Calls } from '../calls';
import { measuring } from './dom';
import { priorities, type Screen } from './screen';
import { withDescendants, type Properties, type View } from './view';

type Command =
  | [view: View, command: 'scrollTo', inputs: readonly [number, number, boolean]]
  | [view: View, command: 'postMessage', inputs: readonly [string]]
  | [view: View, command: 'blur' | 'focus', inputs: readonly []];

/** What React Native's renderer draws with: "nativeFabricUIManager". */
export function createRenderer(screen: Screen, build: Build, calls: Calls) {
  function check(name: string, properties: Properties) {
    const known = build.viewNamed(name);
    if (!known) calls.refuse(`There is no view ${name}`);
    for (const [property, value] of Object.entries(properties)) {
      const parameter = known.get(property);
      if (parameter) calls.check(`${name}.${property}`, parameter, value);
    }
  }

  function copy(view: View, children: readonly View[], changes: Properties = {}): View {
    check(view.name, changes);
    return { ...view, properties: { ...view.properties, ...changes }, children: [...children] };
  }

  let front = 0;

  return {
    createNode(
      tag: number,
      name: string,
      _: number,
      given: Properties | null,
      instance: unknown,
    ): View {
      const properties = given ?? {};
      check(name, properties);
      return { tag, name, properties, children: [], instance };
    },
    cloneNode: (view: View) => copy(view, view.children),
    cloneNodeWithNewChildren: (view: View, children: View[] = []) => copy(view, children),
    cloneNodeWithNewProps: (view: View, changes: Properties) => copy(view, view.children, changes),
    cloneNodeWithNewChildrenAndProps: (
      view: View,
      ...changes: [Properties] | [View[], Properties]
    ) => (changes.length === 1 ? copy(view, [], changes[0]) : copy(view, ...changes)),
    createChildSet: (): View[] => [],
    appendChild: (view: View, child: View) => void view.children.push(child),
    appendChildToSet: (views: View[], child: View) => void views.push(child),
    completeRoot(root: number, views: View[]) {
      // The old application of two goes unseen.
      if (root < front) return;
      front = root;
      try {
        screen.draw(views);
      } catch (error) {
        calls.refuse(String(error));
      }
    },
    registerEventHandler: (hear: Screen['hear']) => void (screen.hear = hear),

    dispatchCommand(...[view, command, inputs]: Command) {
      if (command === 'scrollTo') screen.scrollTo(view, ...inputs);
      if (command === 'postMessage') screen.post(view, ...inputs);
      if (command === 'focus') screen.phone.soon(() => screen.tell(view, 'topFocus'));
      if (command === 'blur') screen.phone.soon(() => screen.tell(view, 'topBlur'));
    },
    configureNextLayoutAnimation: (_: object, end: () => void) => screen.phone.soon(end),
    findShadowNodeByTag_DEPRECATED: (tag: number) =>
      Array.from(withDescendants(screen.scene.views)).find((view) => view.tag === tag),
    sendAccessibilityEvent: (view: View) => screen.reader.goTo(view),
    setIsJSResponder: () => undefined,
    setNativeProps: () => undefined,
    ...measuring(screen),

    unstable_getCurrentEventPriority: () => screen.priority,
    unstable_DefaultEventPriority: priorities.default,
    unstable_DiscreteEventPriority: priorities.discrete,
    unstable_ContinuousEventPriority: priorities.continuous,
    unstable_IdleEventPriority: priorities.idle,
  };
}
