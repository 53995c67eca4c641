import {
  Align,
  Display,
  Edge,
  FlexDirection,
  Gutter,
  Justify,
  Overflow,
  PositionType,
  Wrap,
  type Node,
} from 'yoga-layout';

import type { Properties } from './view';

type Set = (node: Node, value: unknown) => void;
type Length = number | `${number}%`;

const isLength = (value: unknown): value is Length =>
  typeof value === 'number' || String(value).endsWith('%');

const length =
  (set: (node: Node, value: Length) => void): Set =>
  (node, value) => {
    if (isLength(value)) set(node, value);
  };

const number =
  (set: (node: Node, value: number) => void): Set =>
  (node, value) =>
    set(node, Number(value));

const choice =
  <Choice>(
    choices: Readonly<Record<string, Choice>>,
    set: (node: Node, value: Choice) => void,
  ): Set =>
  (node, value) => {
    const chosen = choices[String(value)];
    if (chosen === undefined) throw new Error(`Phones know no ${String(value)}`);
    set(node, chosen);
  };

const edges = {
  '': Edge.All,
  Bottom: Edge.Bottom,
  End: Edge.End,
  Horizontal: Edge.Horizontal,
  Left: Edge.Left,
  Right: Edge.Right,
  Start: Edge.Start,
  Top: Edge.Top,
  Vertical: Edge.Vertical,
};

const atEdges = (name: (edge: string) => string, set: (edge: Edge) => Set) =>
  Object.fromEntries(Object.entries(edges).map(([edge, value]) => [name(edge), set(value)]));

const aligns = {
  auto: Align.Auto,
  baseline: Align.Baseline,
  center: Align.Center,
  'flex-end': Align.FlexEnd,
  'flex-start': Align.FlexStart,
  'space-around': Align.SpaceAround,
  'space-between': Align.SpaceBetween,
  stretch: Align.Stretch,
};

const justifications = {
  center: Justify.Center,
  'flex-end': Justify.FlexEnd,
  'flex-start': Justify.FlexStart,
  'space-around': Justify.SpaceAround,
  'space-between': Justify.SpaceBetween,
  'space-evenly': Justify.SpaceEvenly,
};

const directions = {
  column: FlexDirection.Column,
  'column-reverse': FlexDirection.ColumnReverse,
  row: FlexDirection.Row,
  'row-reverse': FlexDirection.RowReverse,
};

const setters: Readonly<Record<string, Set>> = {
  alignContent: choice(aligns, (node, value) => node.setAlignContent(value)),
  alignItems: choice(aligns, (node, value) => node.setAlignItems(value)),
  alignSelf: choice(aligns, (node, value) => node.setAlignSelf(value)),
  aspectRatio: number((node, value) => node.setAspectRatio(value)),
  ...atEdges(
    (edge) => `border${edge}Width`,
    (edge) => number((node, value) => node.setBorder(edge, value)),
  ),
  bottom: length((node, value) => node.setPosition(Edge.Bottom, value)),
  columnGap: length((node, value) => node.setGap(Gutter.Column, value)),
  display: choice({ flex: Display.Flex, none: Display.None }, (node, value) =>
    node.setDisplay(value),
  ),
  end: length((node, value) => node.setPosition(Edge.End, value)),
  flex: number((node, value) => node.setFlex(value)),
  flexBasis: length((node, value) => node.setFlexBasis(value)),
  flexDirection: choice(directions, (node, value) => node.setFlexDirection(value)),
  flexGrow: number((node, value) => node.setFlexGrow(value)),
  flexShrink: number((node, value) => node.setFlexShrink(value)),
  flexWrap: choice(
    { nowrap: Wrap.NoWrap, wrap: Wrap.Wrap, 'wrap-reverse': Wrap.WrapReverse },
    (node, value) => node.setFlexWrap(value),
  ),
  gap: length((node, value) => node.setGap(Gutter.All, value)),
  height: length((node, value) => node.setHeight(value)),
  inset: length((node, value) => node.setPosition(Edge.All, value)),
  justifyContent: choice(justifications, (node, value) => node.setJustifyContent(value)),
  left: length((node, value) => node.setPosition(Edge.Left, value)),
  ...atEdges(
    (edge) => `margin${edge}`,
    (edge) => (node, value) => {
      if (isLength(value) || value === 'auto') node.setMargin(edge, value);
    },
  ),
  maxHeight: length((node, value) => node.setMaxHeight(value)),
  maxWidth: length((node, value) => node.setMaxWidth(value)),
  minHeight: length((node, value) => node.setMinHeight(value)),
  minWidth: length((node, value) => node.setMinWidth(value)),
  overflow: choice(
    { hidden: Overflow.Hidden, scroll: Overflow.Scroll, visible: Overflow.Visible },
    (node, value) => node.setOverflow(value),
  ),
  ...atEdges(
    (edge) => `padding${edge}`,
    (edge) => length((node, value) => node.setPadding(edge, value)),
  ),
  position: choice(
    {
      absolute: PositionType.Absolute,
      relative: PositionType.Relative,
      static: PositionType.Static,
    },
    (node, value) => node.setPositionType(value),
  ),
  right: length((node, value) => node.setPosition(Edge.Right, value)),
  rowGap: length((node, value) => node.setGap(Gutter.Row, value)),
  start: length((node, value) => node.setPosition(Edge.Start, value)),
  top: length((node, value) => node.setPosition(Edge.Top, value)),
  width: length((node, value) => node.setWidth(value)),
};

/** What the patient sees is written from left to right, and a style that is taken back counts no more. */
export function setStyle(node: Node, properties: Properties) {
  for (const [name, value] of Object.entries(properties)) {
    if (value !== null && value !== undefined) setters[name]?.(node, value);
  }
}
