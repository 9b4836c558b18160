import type { SkinName } from '#platform/look/skin';
import type { TransitionStep } from '#platform/ui/design-data';
import type { Design, Element, Place, ShownOn } from '../element';
import { allSides } from '../sides';
import { button } from './buttons';
import { type Child, type ComponentProperties, column, component, part, row, stack } from './flows';
import { picture, shape, text } from './leaves';
import { tab } from './switches';

const screen = { width: 720, height: 1280 };
const fullSize = { left: 0, right: 0, top: 0, bottom: 0 };
const backName = 'btn_back';
const titleHeight = 84;
const tabsHeight = 104;

interface FrameProperties extends Omit<ComponentProperties, 'direction'> {
  /** The name of the key that leads back. */
  back?: string;
  /**
   * The keys of the bottom bar. A controller's name makes one for each of its pages, named after the page;
   * `{ btn_own: '本团', … }` names them otherwise.
   */
  tabs?: string | readonly Element[];
}

interface PageProperties extends FrameProperties {
  /** The name of a key that explains the page. */
  help?: string;
  /** What else stands at the right of the title bar, such as a resource. */
  beside?: readonly Element[];
  /** What stands at its left. */
  before?: readonly Element[];
}

/**
 * A full screen to read, compare and buy on: title, silk, bottom bar.
 *
 * ```ts
 * export default page('军功榜', { pages: { 分页: ['本团', '全服'] }, tabs: '分页' }, [
 *   list('list_rank', 'ui://示例/组件_军功榜_行', { grow: 1, gap: 8 }),
 * ]);
 * ```
 */
export function page(title: string, properties: PageProperties, children: readonly Child[]): Design {
  const { back = backName, tabs, help, beside = [], before, gap, padding, main, cross, ...rest } = properties;
  const right = help ? [...beside, button.help(help)] : beside;
  return coveringScreen(back, { skin: 'silk', ...rest }, [
    column({ left: 0, right: 0, top: titleHeight, bottom: tabsHeight, gap, padding, main, cross }, children),
    titleBar(title, right, before),
    tabBar(back, tabButtons(tabs, rest.pages)),
  ]);
}

interface StageProperties extends PageProperties {
  /** The scene behind the title and what is admired. Code finds it as `scene`. */
  scene: string;
  /** How far down the scene reaches. */
  sceneHeight: number;
  /** What has more room on a taller display: the silk unless the scene is named. */
  grows?: 'scene' | 'silk';
  /** What stands on the scene, pinned to its edges. */
  over: readonly Child[];
  /** A teal strip between the scene and the silk. */
  strip?: readonly Child[];
}

/** A full screen for one thing that is admired or raised: a scene with controls along its edges, silk below. */
export function stage(title: string, properties: StageProperties, children: readonly Child[]): Design {
  const {
    scene,
    sceneHeight,
    grows = 'silk',
    over,
    strip,
    back = backName,
    tabs,
    help,
    beside = [],
    before,
    gap,
    padding,
    ...rest
  } = properties;
  const right = help ? [...beside, button.help(help)] : beside;
  const below = screen.height - sceneHeight;
  const isGrowing = grows === 'scene';
  const sceneEnd = (top: number) => (isGrowing ? { bottom: below } : { height: sceneHeight - top });
  return coveringScreen(back, { skin: 'silk', ...rest }, [
    picture('scene', scene, { left: 0, right: 0, top: 0, ...sceneEnd(0), fit: 'cover' }),
    stack({ left: 0, right: 0, top: titleHeight, ...sceneEnd(titleHeight) }, over),
    column(
      {
        left: 0,
        right: 0,
        bottom: tabsHeight,
        ...(isGrowing ? { height: below - tabsHeight } : { top: sceneHeight }),
      },
      [
        strip && row({ skin: 'strip', height: 104, padding: [0, 16], main: 'between' }, strip),
        column({ grow: 1, gap, padding }, children),
      ],
    ),
    titleBar(title, right, before),
    tabBar(back, tabButtons(tabs, rest.pages)),
  ]);
}

interface FieldProperties extends FrameProperties {
  scene: string;
  /** Without one the scene begins at the upper edge. */
  title?: string;
  /** What stands below the scene, on teal. */
  below?: readonly Child[];
}

/** A full screen to place things on or to watch: a scene from edge to edge, plates and keys on it. */
export function field(properties: FieldProperties, children: readonly Child[]): Design {
  const { scene, title, below, back = backName, tabs, ...rest } = properties;
  const buttons = tabButtons(tabs, rest.pages);
  const hasBar = !!below || buttons.length > 0;
  return coveringScreen(back, rest, [
    picture(scene, { left: 0, right: 0, top: 0, bottom: 0, fit: 'cover' }),
    column(
      { left: 0, right: 0, top: title === undefined ? 0 : titleHeight, bottom: hasBar ? tabsHeight : 0 },
      [stack({ grow: 1 }, children), below && column({ skin: 'strip', padding: [12, 16], gap: 12 }, below)],
    ),
    title !== undefined && titleBar(title, []),
    hasBar && tabBar(back, buttons),
  ]);
}

interface DialogProperties extends Omit<ComponentProperties, 'direction'>, Pick<Place, 'width' | 'height'> {
  /** The name of the key that closes it. */
  close?: string;
}

/**
 * A window with a title, over everything. It is as high as what it holds, with `live` also when that changes: around
 * lists that shrink, and without what is hidden. A title that code writes is a text of its own:
 * `dialog(text.title('label1', '公告', { centre: 'both' }), …)`.
 */
export function dialog(
  title: string | Element,
  properties: DialogProperties,
  children: readonly Child[],
): Design {
  const {
    close = 'btn_close',
    gap = 20,
    padding = [24, 34, 36, 34],
    main,
    cross,
    live,
    ...rest
  } = properties;
  const userData = { closeBtn: close, ...rest.userData };
  const edge = 12;
  const hug = live && { hug: allSides(padding)[2] + edge };
  return overlay({ width: 640, skin: 'dialog', padding: [0, 0, edge, 0], ...hug, ...rest, userData }, [
    stack({ height: 80 }, [
      typeof title === 'string' ? text.title('title', title, { centre: 'both' }) : title,
      button.close(close, { right: 14, centre: 'y' }),
    ]),
    column({ gap, padding, main, cross, live }, children),
  ]);
}

/** A question, without a title: words, then the answers side by side with yes on the right. */
export function ask(properties: Omit<DialogProperties, 'close'>, children: readonly Child[]): Design {
  const { gap = 28, padding = [56, 34, 40, 34], ...rest } = properties;
  return overlay({ width: 600, skin: 'ask', gap, padding, main: 'end', cross: 'centre', ...rest }, children);
}

interface RewardProperties extends Omit<ComponentProperties, 'direction'> {
  /** What rises behind the ribbon, above it. */
  crest?: Child;
  /** How far below the upper edge of the crest the ribbon stands. */
  ribbonTop?: number;
  /** What stands along the lower edge of the display, behind everything: a heap of gold unless it is given. */
  bottomPicture?: Child;
  /** The pages of a great success: its ribbon is red, and there is more light behind it. */
  great?: ShownOn;
}

const ribbon = { width: 400, height: 86, belowCrest: 300 };
const rays = 1400;
const fire = '#FF8A3C';
const heapOfGold = picture('ground/hoard', { left: -60, right: -60, bottom: -34, height: 182 });

/** What was won: a ribbon with a title and rays behind the goods, all together in the middle of the display. */
export function reward(title: string, properties: RewardProperties, children: readonly Child[]): Design {
  const { gap = 24, transitions, crest, ribbonTop, bottomPicture = heapOfGold, great, ...rest } = properties;
  const top = ribbonTop ?? (crest ? ribbon.belowCrest : 0);
  const unroll = { auto: 1, steps: ['ribbon', ...(great ? ['ribbonGreat'] : []), 'title'].map(unrolled) };
  return fullScreen({ skin: 'dimDeep', transitions: { unroll, ...transitions }, ...rest }, [
    bottomPicture,
    // A little higher than in the middle it looks as if it were there.
    column({ ...fullSize, padding: [0, 0, 56, 0], gap, main: 'centre', cross: 'centre', live: true }, [
      stack({ width: screen.width, height: top + ribbon.height }, [
        turningRays(top),
        great && turningRays(top, { color: fire, alpha: 0.8, on: great }),
        crest,
        stack({ centre: 'x', top, width: ribbon.width, height: ribbon.height }, [
          shape('ribbon', { name: 'ribbon', pivot: [0.5, 0.5] }),
          great && shape('ribbonGreat', { name: 'ribbonGreat', pivot: [0.5, 0.5], on: great }),
          text.ribbon('title', title, { centre: 'both', pivot: [0.5, 0.5] }),
        ]),
      ]),
      ...children,
    ]),
  ]);
}

interface RayOptions {
  alpha: number;
  color?: string;
  on?: ShownOn;
}

/** A component of its own, as high as the ribbon: what stands below makes no room for the rays. */
function turningRays(top: number, { on, ...light }: RayOptions = { alpha: 0.35 }): Element {
  const turn = {
    auto: -1,
    steps: [{ child: 'rays', at: 0, duration: 40, ease: 'linear', to: { rotation: 360 } }],
  } as const;
  const place = { left: 0, top, width: screen.width, height: ribbon.height };
  return part('', { ...place, transitions: { turn }, on }, [
    picture('rays', 'fx/rays', {
      left: (screen.width - rays) / 2,
      top: (ribbon.height - rays) / 2,
      width: rays,
      height: rays,
      pivot: [0.5, 0.5],
      additive: true,
      ...light,
    }),
  ]);
}

/** Keeps what was placed from the top of the usual display in the middle of higher ones. */
export function centredVertically(children: readonly Child[]): Element {
  return stack({ left: 0, right: 0, height: screen.height, centre: 'y' }, children);
}

// ---- What the frames are made of

function unrolled(child: string): TransitionStep {
  return {
    child,
    at: 0,
    duration: 0.25,
    ease: 'backOut',
    from: { scale: 0.5, alpha: 0 },
    to: { scale: 1, alpha: 1 },
  };
}

/** Tells the screen that nothing below it can be seen, and which key leads back. */
function coveringScreen(
  back: string,
  { userData, ...rest }: ComponentProperties,
  children: readonly Child[],
): Design {
  return fullScreen({ ...rest, userData: { isFull: 1, closeBtn: back, ...userData } }, children);
}

/** Tells the screen to fill the display, and to do so again when that changes. */
function fullScreen(properties: ComponentProperties, children: readonly Child[]): Design {
  const userData = { isToFull: 1, ...properties.userData };
  return component({ ...screen, ...properties, userData }, children);
}

/** Tells the screen to stand in the middle of the display. */
function overlay(properties: DialogProperties, children: readonly Child[]): Design {
  const userData = { isToCenter: 1, ...properties.userData };
  return component({ ...properties, direction: 'column', userData }, children);
}

/** A title on teal between two gold lines. */
function titleBar(title: string, right: readonly Element[], left: readonly Element[] = []): Element {
  return stack({ left: 0, right: 0, top: 0, height: titleHeight, skin: 'titleBar' }, [
    row({ centre: 'both', gap: 16 }, [flank('flankLeft'), text.title('title', title), flank('flankRight')]),
    row({ left: 16, centre: 'y', gap: 12 }, left),
    row({ right: 20, centre: 'y', gap: 12 }, right),
  ]);
}

function flank(skin: SkinName): Element {
  return shape(skin, { width: 88, height: 14 });
}

/** The way back, and the keys that change the page. */
function tabBar(back: string, buttons: readonly Element[]): Element {
  return row({ left: 0, right: 0, bottom: 0, height: tabsHeight, skin: 'tabBar', gap: 8, padding: [0, 20] }, [
    button.back(back, { margin: [0, 12, 0, 0] }),
    ...buttons,
  ]);
}

function tabButtons(
  tabs: FrameProperties['tabs'],
  pages: ComponentProperties['pages'] = {},
): readonly Element[] {
  if (typeof tabs !== 'string') return tabs ?? [];
  return (pages[tabs] ?? []).map(name => tab(name, name, { grow: 1, picks: [tabs, name], badge: true }));
}
