import type { Behaviours } from '../calls';
import type { Screen } from '../screen/screen';
import type { Host } from './host';

interface Animation {
  readonly toValue?: number;
}

interface Following {
  /** Where in the event the value stands. */
  readonly nativeEventPath: readonly string[];
  readonly animatedValueTag: number;
}

/** What glides is there at once. Values follow a list by themselves, and the application is told of it. */
export function animations({ system, soon, tell }: Host, screen: Screen): Behaviours {
  /** By the tags of values. */
  const followed = new Map<number, { list: number; path: readonly string[] }>();
  screen.whenScrolled = (list, details) => {
    for (const [tag, following] of followed) {
      if (following.list !== list.tag) continue;
      const value = following.path.reduce<unknown>((part, key) => Object(part)[key], details);
      tell('onAnimatedValueUpdate', { tag, value });
    }
  };
  return {
    [system === 'ios' ? 'NativeAnimatedTurboModule' : 'NativeAnimatedModule']: {
      startAnimatingNode: (
        _: number,
        __: number,
        { toValue }: Animation,
        end: (result: object) => void,
      ) => soon(() => end({ finished: true, value: toValue })),
      addAnimatedEventToView: (
        list: number,
        _: string,
        { nativeEventPath: path, animatedValueTag }: Following,
      ) => void followed.set(animatedValueTag, { list, path }),
      removeAnimatedEventFromView: (_: number, __: string, tag: number) =>
        void followed.delete(tag),
    },
  };
}
