import Yoga, {
  Direction,
  Display,
  Edge,
  Errata,
  Justify,
  PositionType,
  type Node,
} from 'yoga-layout';

import type { Device } from './device';
import { setParagraph, type Paragraph } from './paragraph';
import { setStyle } from './styles';
import { withDescendants, type View } from './view';

/** Within the view around it. */
export interface Box {
  readonly left: number;
  readonly top: number;
  readonly width: number;
  readonly height: number;
  /** Between its edges and the letters in it. */
  readonly padding: { readonly left: number; readonly top: number; readonly right: number };
}

export const nowhere: Box = {
  left: 0,
  top: 0,
  width: 0,
  height: 0,
  padding: { left: 0, top: 0, right: 0 },
};

/** By the tags of views. */
export type Boxes = ReadonlyMap<number, Box>;

/** The system's own bar above a screen. */
const BAR_HEIGHT = { android: 56, ios: 44 };
const BAR_MARGIN = 16;

/** Where its arrow ends, which leads back from all but the lowest screen. */
const ARROW_END = { android: 72, ios: 60 };

/** Between the upper edge and a card of iOS. */
const CARD_GAP = 10;

/** What the system draws itself. Sliders and wheels are as wide as their box. */
const ownSizes: Readonly<Record<string, (device: Device) => readonly [number, number]>> = {
  AndroidSwitch: () => [47, 27],
  RCTSwitch: () => [51, 31],
  RNDateTimePicker: () => [Infinity, 216],
  RNCSlider: ({ system }) => [Infinity, system === 'ios' ? 40 : 18],
};

const sides = [
  ['bottom', Edge.Bottom],
  ['left', Edge.Left],
  ['right', Edge.Right],
  ['top', Edge.Top],
] as const;

/** Of a field of Android without a padding of its own. */
const fieldPadding = [
  [Edge.Top, 10],
  [Edge.Bottom, 11],
  [Edge.Horizontal, 4],
] as const;

export const isText = ({ name }: View) => name === 'RCTText';
export const isField = ({ name }: View) => name.includes('TextInput');

/** Lies over everything, wherever it stands in the tree. */
export const isWindow = ({ name }: View) => name === 'RCTModalHostView';

export const isCard = ({ properties }: View, { system }: Device) =>
  system === 'ios' && properties.stackPresentation === 'modal';

const isOpenBar = ({ name, properties }: View) =>
  name === 'RNSScreenStackHeaderConfig' && !properties.hidden;

const typeOf = ({ properties }: View) => properties.type;

const hasArrow = ({ properties, children }: View) =>
  !properties.hideBackButton &&
  (properties.backButtonInCustomView || !children.some((part) => typeOf(part) === 'left'));

/** The lines of a text, or of what stands in a field. */
export function paragraphOf(view: View, room: number, { display }: Device): Paragraph {
  if (!isField(view)) return setParagraph(view, display.fontScale, room);
  const { text, placeholder, multiline } = view.properties;
  const properties = { text: text || placeholder || ' ' };
  const letters = { ...view, name: 'RCTRawText', properties, children: [] };
  const whole = { ...view, children: [letters] };
  return setParagraph(whole, display.fontScale, multiline ? room : Infinity);
}

/** What the system does beside the style. */
function adapt(node: Node, view: View, isUpper: boolean, device: Device) {
  const { name, properties, children } = view;
  const { width, height, edges } = device.display;
  const barHeight = BAR_HEIGHT[device.system];
  const bar = children.find(isOpenBar);
  const edgeAbove = (shown: View) => (shown.properties.topInsetEnabled ? edges.top : 0);
  if (isCard(view, device)) node.setPosition(Edge.Top, edges.top + CARD_GAP);
  if (bar) node.setPadding(Edge.Top, edgeAbove(bar) + barHeight);
  if (isOpenBar(view)) {
    node.setPosition(Edge.Top, edgeAbove(view));
    node.setHeight(barHeight);
    node.setPadding(Edge.Horizontal, BAR_MARGIN);
    if (isUpper && hasArrow(view)) node.setPadding(Edge.Left, ARROW_END[device.system]);
    if (children.every((part) => typeOf(part) === 'right')) node.setJustifyContent(Justify.FlexEnd);
  }
  if (name === 'RNSScreenStackHeaderSubview' && typeOf(view) === 'center')
    node.setMargin(Edge.Horizontal, 'auto');
  if (name === 'RNCSafeAreaView') {
    for (const [side, edge] of sides) {
      const isKept = Reflect.get(Object(properties.edges), side) !== 'off';
      if (isKept) node.setPadding(edge, edges[side] + (node.getPadding(edge).value || 0));
    }
  }
  if (
    name === 'AndroidTextInput' &&
    !Object.keys(properties).some((key) => key.startsWith('padding'))
  )
    for (const [edge, padding] of fieldPadding) node.setPadding(edge, padding);
  if (isWindow(view)) {
    node.setPositionType(PositionType.Absolute);
    node.setWidth(width);
    node.setHeight(height);
  }
}

/** Gives all views their places, as React Native does. What isn't displayed keeps the one it had. */
export function layOut(views: readonly View[], device: Device, before: Boxes): Boxes {
  const { width, height, scale } = device.display;
  const config = Yoga.Config.create();
  config.setErrata(Errata.All);
  config.setPointScaleFactor(scale);
  const toPixels = (size: number) => Math.ceil(size * scale) / scale;
  const nodes: [View, Node][] = [];

  function build(view: View, isUpper: boolean): Node {
    const node = Yoga.Node.create(config);
    nodes.push([view, node]);
    setStyle(node, view.properties);
    adapt(node, view, isUpper, device);
    const ownSize = ownSizes[view.name]?.(device);
    if (ownSize) {
      node.setMeasureFunc((room) => ({ width: Math.min(ownSize[0], room), height: ownSize[1] }));
    } else if (isText(view) || isField(view)) {
      node.setMeasureFunc((room) => {
        const paragraph = paragraphOf(view, room || Infinity, device);
        return { width: toPixels(paragraph.width), height: toPixels(paragraph.height) };
      });
    } else if (node.getDisplay() !== Display.None && !view.name.startsWith('RNSVG')) {
      const isStack = view.name === 'RNSScreenStack';
      view.children.forEach((child, place) =>
        node.insertChild(build(child, isStack ? place > 0 : isUpper), place),
      );
    }
    return node;
  }

  const root = Yoga.Node.create(config);
  views.forEach((view, place) => root.insertChild(build(view, false), place));
  root.calculateLayout(width, height, Direction.LTR);
  const boxes = new Map<number, Box>();
  for (const [view, node] of nodes) {
    if (node.getDisplay() === Display.None) {
      for (const { tag } of withDescendants([view])) boxes.set(tag, before.get(tag) ?? nowhere);
    } else {
      const within = (edge: Edge) => node.getComputedPadding(edge) + node.getComputedBorder(edge);
      const padding = { left: within(Edge.Left), top: within(Edge.Top), right: within(Edge.Right) };
      boxes.set(view.tag, { ...node.getComputedLayout(), padding });
    }
  }
  root.freeRecursive();
  Yoga.Config.destroy(config);
  return boxes;
}
