export type Properties = Readonly<Record<string, unknown>>;

export interface View {
  readonly tag: number;
  readonly name: string;
  readonly properties: Properties;
  readonly children: View[];
  /** By this React Native knows which component an event belongs to. */
  readonly instance: unknown;
}

export function* withDescendants(views: readonly View[]): Generator<View> {
  for (const view of views) {
    yield view;
    yield* withDescendants(view.children);
  }
}
