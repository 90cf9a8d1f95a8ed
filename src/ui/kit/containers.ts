import { BlockInput, Component, Layout, link, Mask, PageIndicator, PageView, ScrollView, Sprite, use } from '@/engine';
import { iconButton } from './buttons';
import { COLORS, type Tone } from './palette';
import { kitPicture } from './pictures';
import { type Built, type Children, type Placement, part } from './placement';
import { picture, plate, slab } from './surfaces';
import { label, type Wording } from './type';

export interface FlowOptions extends Placement, Partial<Pick<Layout, 'resize' | 'padding' | 'columns'>> {
  gap?: number;
}

function flowOf(type: Layout['type']) {
  return <Name extends string, Inner extends Children>(
    name: Name,
    options: FlowOptions,
    ...children: Inner
  ): Built<Name, Inner> => {
    const { gap = 12, resize = 'container', padding, columns } = options;
    return part(
      name,
      options,
      [use(Layout, { type, resize, padding, columns, spacingX: gap, spacingY: gap })],
      children,
    );
  };
}

/** Each of the three takes its size from its children, unless `resize` is "none". Hidden children leave no gap. */
export const row = flowOf('horizontal');
export const column = flowOf('vertical');
export const grid = flowOf('grid');

export interface BannerOptions<Title extends string> extends Placement, Wording {
  tone?: Tone;
  /** The name of the title's node, for a view that sets or changes it. */
  caption?: Title;
}

/** The heading of a panel. */
export function banner<Name extends string, Title extends string = never>(
  name: Name,
  options: BannerOptions<Title>,
): Built<Name | Title> {
  const { tone = 'orange', w = 420, h = 96, text, string, caption } = options;
  const title = label(caption ?? 'Title', { text, string, size: 44, outline: tone, y: 4, w: w - 44, h: h - 18 });
  return part(name, options, [], [slab('Slab', { tone, w, h }, title)]);
}

export interface PanelOptions<Title extends string, Close extends string> extends Placement {
  h: number;
  /** The language key of the heading. With `caption` alone, the view writes it. */
  title?: string;
  caption?: Title;
  tone?: Tone;
  /** Leaves the band above the paper also without a heading, for one that the caller brings. */
  band?: boolean;
  /** The name of a close button in the top corner. */
  close?: Close;
  /** Leaves a violet band under the paper. Its buttons go at `footerY`. */
  footer?: boolean;
}

const PANEL_WIDTH = 648;
const PAPER = { side: 16, top: 52, bottom: 26, footer: 156 };

/** Where the buttons of a panel's footer sit. */
export const footerY = (panelHeight: number): number => 84 - panelHeight / 2;
/** The size and the gap of a footer's two answers. The one that goes on is the second. */
export const ANSWER = { w: 280, gap: 24 };
/** The place of the first (-1) or the second (1) of them. */
export const answerAt = (side: -1 | 1, panelHeight: number): Placement => ({
  w: ANSWER.w,
  x: (side * (ANSWER.w + ANSWER.gap)) / 2,
  y: footerY(panelHeight),
  turns: 'self',
});
/** Where a panel's heading sits; its close button is on the same line. */
export const headingY = (panelHeight: number): number => panelHeight / 2 - 12;

/** Marks the body of a dialog, for the layer that shows one at a time. */
export class DialogBody extends Component {}

/** The body of a dialog: paper in a violet frame. Children are placed from its centre; the top 76 units are the heading's. */
export function dialogPanel<
  Name extends string,
  Inner extends Children,
  Title extends string = never,
  Close extends string = never,
>(name: Name, options: PanelOptions<Title, Close>, ...children: Inner): Built<Name | Title | Close, Inner> {
  const { w = PANEL_WIDTH, h, title, caption, tone, band, close, footer } = options;
  const headed = Boolean(title ?? caption);
  const top = headed || band || close ? PAPER.top : PAPER.side;
  const bottom = footer ? PAPER.footer : PAPER.bottom;
  return part(
    name,
    { ...options, w },
    [use(Sprite, { picture: kitPicture('panel') }), use(BlockInput), use(DialogBody)],
    [
      plate('Paper', { radius: 32, color: COLORS.paper, pin: { top, bottom, left: PAPER.side, right: PAPER.side } }),
      ...children,
      headed && banner('Heading', { text: title, caption, tone, h: 96, w: Math.min(420, w - 200), pin: { top: -36 } }),
      close && iconButton(close, 'close', { x: w / 2 - 28, y: headingY(h), pin: { top: -21 }, turns: 'self' }),
    ],
  );
}

export interface ScrollOptions<Content extends string> extends FlowOptions {
  w: number;
  h: number;
  /** The name of the node that holds the rows. */
  content?: Content;
  horizontal?: boolean;
}

function viewport(options: ScrollOptions<string>, children: Children, masked = true) {
  const { w, h, horizontal, gap, padding, columns, content = 'Content' } = options;
  const turns = options.turns === 'children' || options.turns === 'both' ? 'self' : undefined;
  const flow = horizontal ? row : columns ? grid : column;
  const start = horizontal ? { x: -w / 2, anchor_x: 0 } : { y: h / 2, anchor_y: 1 };
  const rows = flow(content, { w, h, gap, padding, columns, turns, ...start }, ...children);
  return part('View', { w, h, pin: masked ? 'fill' : undefined }, [masked && use(Mask)], [rows]);
}

/**
 * A column, a row or (with `columns`) a grid that scrolls inside its box. To `turns`, that is its one child. A row that is
 * pinned `ACROSS` shows on to the edges of a squat phone, and begins and ends where the design does.
 */
export function scrollArea<Name extends string, Inner extends Children, Content extends string = never>(
  name: Name,
  options: ScrollOptions<Content>,
  ...children: Inner
): Built<Name | Content, Inner> {
  const { horizontal = false, content = 'Content' } = options;
  const view = use(ScrollView, { content: link(`View/${content}`), horizontal, vertical: !horizontal });
  return part(name, options, [view, horizontal && use(Mask)], [viewport(options, children, !horizontal)]);
}

/** Pages side by side. With `dotsY`, a row of dots at that height shows the current one. */
export function pager<Name extends string, Inner extends Children, Content extends string = never>(
  name: Name,
  options: Omit<ScrollOptions<Content>, 'horizontal' | 'columns'> & { dotsY?: number },
  ...pages: Inner
): Built<Name | Content, Inner> {
  const { dotsY, content = 'Content' } = options;
  const dotted = dotsY !== undefined;
  const dots = row(
    'Dots',
    { y: dotsY, with: [use(PageIndicator, { dot: link('Dot') })] },
    picture('Dot', { src: kitPicture('disc'), size: 16, active: false }),
  );
  const view = use(PageView, {
    content: link(`View/${content}`),
    indicator: dotted ? link('Dots', PageIndicator) : undefined,
  });
  return part(name, options, [view], [viewport({ gap: 0, ...options, horizontal: true }, pages), dotted && dots]);
}
