import { beforeAll, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { bottomButtons } from '#app/game/main-ui/bottom-buttons';
import { jumpTarget } from '#app/game/system-task/jump-targets';
import { EngineMain } from '#engine/engine-main';
import { UIMgr } from '#framework/ui/ui-mgr';
import { Component } from '#platform/ui/component';
import { displaySize } from '#platform/ui/display-size';
import { Label } from '#platform/ui/label';
import { Shape } from '#platform/ui/shape';
import type { UIObject } from '#platform/ui/ui-object';
import { root } from '#platform/ui/ui-root';
import { clock } from './headless/clock';
import { screensSettled } from './headless/screens';
import { LocalGame } from './net/local-game';

/** Left, top, right and bottom edge on the display. */
type Box = readonly [number, number, number, number];

/** A line of text or a shape of the skin. */
interface Seen {
  box: Box;
  text?: string;
  skin?: string;
  /** Innermost scroll pane around it. */
  pane?: Component;
}

/** Height of the camera notch in pixels, and the tallest and shortest display that is tested with it. */
const notch = 44;
const heights = [1560, 1280 + notch];

/** Styles that leave a text readable, or cover it on purpose. */
const transparent = /halo|fade|chosen|lock|veil|frame|dim|taken|around|tick/i;
/** Maximum share of a line's area that may be covered: letters don't fill their line. */
const maxCoveredShare = 0.2;

/** Screens where texts may be covered, with the reason. */
const exceptions: Readonly<Record<string, string>> = {
  攻城掠地: 'The player moves the map below the bars.',
};

const game = await LocalGame.enter({ features: ['*'] });
await Promise.all(Object.values(import.meta.glob('../src/features/*/index.ts')).map(load => load()));
const jumps = DI.Ref.RefMgrgetAwayRef.getRefAll().flatMap(({ id, jumpClass }) => {
  const open = jumpTarget(jumpClass);
  const { name = jumpClass } = DI.Ref.RefMgrfunctionOpenRef.getRef('refId', jumpClass) ?? {};
  return open ? [{ id: String(id), name, open: () => open({ id, parameter: undefined }) }] : [];
});
const keys = bottomButtons.map(({ clickKey, open }) => ({
  id: 'lower bar',
  name: clickKey,
  open: async () => open(),
}));
const ways = [...keys, ...jumps].filter(({ name }) => !exceptions[name]);

beforeAll(async () => {
  // A new player with every function unlocked. Examples show players who own much, so they miss empty states.
  game.change(({ role }) => Object.assign(role, { level: 150, vipLevel: 3 }));
  vi.spyOn(EngineMain, 'isNeedLiuHaiAdjust').mockReturnValue(true);
  EngineMain.liuhaiHeight = notch;
  setHeight(heights[0]);
  DI.CtrlMgr.CtrlMainCity.mainCity.load();
  DI.CtrlMgr.CtrlMainUI.loadMainCityUI();
  await screensSettled();
  await clock.pass(3000);
});

it.each(ways)('a new player can read all texts: $name, $id', async ({ open }) => {
  await clock.during(open());
  await screensSettled();
  await clock.pass(1500);
  const covered = heights.map(height => {
    setHeight(height);
    clock.turn(16);
    return coveredTexts();
  });
  setHeight(heights[0]);
  expect(covered).toEqual([[], []]);
});

function setHeight(height: number): void {
  Object.assign(displaySize, { width: 720, height });
  root.fitDisplay();
}

it.each(keys.filter(({ name }) => ['神兽', '联盟', '副本'].includes(name)))(
  'the page between the city bars begins below the notch: $name',
  async ({ open }) => {
    await open();
    await screensSettled();
    expect(topScreen()?.localToGlobal().y).toBe(notch);
  },
);

/** The screen that was opened last. */
function topScreen(): Component | undefined {
  const screens = UIMgr.instance.getAllRunning().filter(({ className }) => !isOfCity(className));
  return screens.at(-1)?.ui?.com;
}

const isOfCity = (className: string) => /^(MainCity|MainUI)/.test(className);

function coveredTexts(): string[] {
  const screen = topScreen();
  const seen = screen ? seenFrom(screen) : [];
  return seen.flatMap(({ text, box, pane }, at) => {
    const cover = text && seen.slice(at + 1).find(next => covers(next, box, pane));
    return cover ? [`"${text}" under ${cover.skin}`] : [];
  });
}

function covers({ skin, box, pane }: Seen, text: Box, textPane: Component | undefined): boolean {
  // Scrolling content can be moved out from under a bar.
  if (!skin || transparent.test(skin) || pane !== textPane) return false;
  return areaOf(common(box, text)) > maxCoveredShare * areaOf(text);
}

/** Texts and shapes of a screen and of everything above it, from back to front. */
function seenFrom(screen: Component): Seen[] {
  const seen: Seen[] = [];
  const collect = (object: UIObject, clip: Box, pane?: Component): void => {
    if (!object.shown || object.alpha < 0.3 || !object.view.renderable) return;
    if (object === screen) seen.length = 0;
    if (object instanceof Label) {
      for (const { left, top, width, height, units } of object.layout.lines) {
        const text = units.map(({ character }) => character).join('');
        const box = common(boxOf(object, [left, top, left + width, top + height]), clip);
        if (text.trim() && areaOf(box)) seen.push({ text, box, pane });
      }
    } else if (object instanceof Shape) {
      const box = common(boxOf(object), clip);
      // A background that fills the display hides everything below it.
      if (areaOf(box) >= areaOf(boxOf(root))) seen.length = 0;
      seen.push({ skin: object.skin, box, pane });
    } else if (object instanceof Component) {
      const inner = object.clipped ? common(boxOf(object), clip) : clip;
      const { overlapWidth = 0, overlapHeight = 0 } = object.scrollPane ?? {};
      const scrolls = overlapWidth > 0 || overlapHeight > 0;
      for (const child of object.present) collect(child, inner, scrolls ? object : pane);
    }
  };
  collect(root, boxOf(root));
  return seen;
}

function boxOf(object: UIObject, [left, top, right, bottom]: Box = [0, 0, object.width, object.height]): Box {
  const from = object.localToGlobal(left, top);
  const to = object.localToGlobal(right, bottom);
  return [from.x, from.y, to.x, to.y];
}

function common(one: Box, other: Box): Box {
  const [left, top] = [0, 1].map(side => Math.max(one[side], other[side]));
  const [right, bottom] = [2, 3].map(side => Math.min(one[side], other[side]));
  return [left, top, right, bottom];
}

function areaOf([left, top, right, bottom]: Box): number {
  return Math.max(0, right - left) * Math.max(0, bottom - top);
}
