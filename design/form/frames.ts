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
  /** Name of the back button. Default: `btn_back`. */
  back?: string;
  /** Tabs in the footer. The name of a controller creates a tab for each of its pages, with the page's name. */
  tabs?: string | readonly Element[];
}

interface PageProperties extends FrameProperties {
  /** Name of the help button. */
  help?: string;
  /** Elements on the right of the title bar, such as the player's coins. */
  beside?: readonly Element[];
  /** Elements on the left of the title bar. */
  before?: readonly Element[];
}

/**
 * A full screen for lists, shops and the like: title bar, silk background, footer with tabs.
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
  /** Picture behind the upper part. Code finds it as `scene`. */
  scene: string;
  /** Height of the scene on the standard display, title bar included. */
  sceneHeight: number;
  /** Which part is higher on taller displays. Default: `silk`. */
  grows?: 'scene' | 'silk';
  /** Elements on the scene, pinned to its edges. */
  over: readonly Child[];
  /** Elements on a teal strip between the scene and the silk. */
  strip?: readonly Child[];
}

/** A full screen about a single thing, such as a hero: a scene with controls above, silk below. */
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
  /** Without a title the scene begins at the upper edge of the display. */
  title?: string;
  /** Elements on a teal strip below the scene. */
  below?: readonly Child[];
}

/** A full screen that consists of a scene, such as a map or a battlefield, with buttons on it. */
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
  /** Name of the close button. Default: `btn_close`. */
  close?: string;
}

/**
 * A window with a title and a close button. It is as high as its content, with `live` also when the content changes at
 * run time. If code sets the title, pass a text: `dialog(text.title('label1', '公告', { centre: 'both' }), …)`.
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

/** A confirmation window without a title: the question, then the answers side by side with yes on the right. */
export function ask(properties: Omit<DialogProperties, 'close'>, children: readonly Child[]): Design {
  const { gap = 28, padding = [56, 34, 40, 34], ...rest } = properties;
  return overlay({ width: 600, skin: 'ask', gap, padding, main: 'end', cross: 'centre', ...rest }, children);
}

interface RewardProperties extends Omit<ComponentProperties, 'direction'> {
  /** Picture that rises behind the ribbon. */
  crest?: Child;
  /** Distance of the ribbon from the upper edge of the crest, in pixels. */
  ribbonTop?: number;
  /** Picture along the lower edge of the display. Default: a heap of gold. */
  bottomPicture?: Child;
  /** Pages of an outstanding result, with a red ribbon and brighter rays. */
  great?: ShownOn;
}

const ribbon = { width: 400, height: 86, belowCrest: 300 };
const rays = 1400;
const fire = '#FF8A3C';
const heapOfGold = picture('ground/hoard', { left: -60, right: -60, bottom: -34, height: 182 });

/** A full screen with rewards: a ribbon with the title on turning rays, then the children, centred vertically. */
export function reward(title: string, properties: RewardProperties, children: readonly Child[]): Design {
  const { gap = 24, transitions, crest, ribbonTop, bottomPicture = heapOfGold, great, ...rest } = properties;
  const top = ribbonTop ?? (crest ? ribbon.belowCrest : 0);
  const unroll = { auto: 1, steps: ['ribbon', ...(great ? ['ribbonGreat'] : []), 'title'].map(unrolled) };
  return fullScreen({ skin: 'dimDeep', transitions: { unroll, ...transitions }, ...rest }, [
    bottomPicture,
    // The padding moves the content slightly above the middle, which looks more centred.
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

/** The rays are larger than this part, so that they take no space from the elements below. */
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

/** Centres elements that were placed for the standard height on taller displays. */
export function centredVertically(children: readonly Child[]): Element {
  return stack({ left: 0, right: 0, height: screen.height, centre: 'y' }, children);
}

// ---- Building blocks of the screens above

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

/** A full screen that hides everything below it. `back` names the button that closes it. */
function coveringScreen(
  back: string,
  { userData, ...rest }: ComponentProperties,
  children: readonly Child[],
): Design {
  return fullScreen({ ...rest, userData: { isFull: 1, closeBtn: back, ...userData } }, children);
}

/** A component that fills the display and follows its size. */
function fullScreen(properties: ComponentProperties, children: readonly Child[]): Design {
  const userData = { isToFull: 1, ...properties.userData };
  return component({ ...screen, ...properties, userData }, children);
}

/** A component in the middle of the display. */
function overlay(properties: DialogProperties, children: readonly Child[]): Design {
  const userData = { isToCenter: 1, ...properties.userData };
  return component({ ...properties, direction: 'column', userData }, children);
}

/** Header with the title between two golden ornaments. */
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

/** Footer with the back button and the tabs. */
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
