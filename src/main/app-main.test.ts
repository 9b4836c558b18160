/*
 * Drives the client's start from the first bundle to the application, with fake bundles, one
 * picture for every path and clocks turned by hand. The setup gives each test a new start
 * component; the test then sets `failing` or `picture`, starts it and lets time pass. Results are
 * read from labelled nodes, the list of loaded bundles and the mocks. The loading screen, the
 * storage and the pointer handlers are global, so they are cleaned up for the next test.
 */
import { type Container, RenderTexture, type Text, Texture } from 'pixi.js';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { setBundles } from '#platform/host/bundles';
import { resources } from '#platform/host/resources';
import { storage } from '#platform/host/storage';
import { stage } from '#platform/stage/stage';
import { frames, timers } from '#platform/time/time';
import { AppMain } from './app-main';
import { ENModuleName } from './en-module-name';

/**
 * `vi.mock` is moved above the imports, so the mock that its factory returns must be hoisted too.
 */
const restartClient = vi.hoisted(() => vi.fn());
vi.mock('#platform/host/restart', () => ({ restartClient }));

let runs = 0;
let failing: string | undefined;
let picture: Texture | undefined;
let loaded: string[];
let main: AppMain;

const askedPictures = new Set<string>();
resources.addSource('picture', path => {
  askedPictures.add(path);
  return picture;
});

beforeEach(() => {
  for (const method of ['log', 'error'] as const) vi.spyOn(console, method).mockImplementation(() => {});
  failing = undefined;
  picture = Texture.EMPTY;
  loaded = [];
  // Bundles stay loaded, so each start gets names of its own.
  runs++;
  const names = ['engine', 'framework', 'libutil', 'app'];
  ENModuleName.tm = Object.fromEntries(names.map(name => [name, name + runs])) as typeof ENModuleName.tm;
  // Reads `failing` at each call, so a test can clear it midway and let a later retry succeed.
  const load = async (name: string) => {
    if (name === failing) throw new Error('offline');
    loaded.push(name);
  };
  setBundles(Object.fromEntries(names.map(name => [name + runs, () => load(name)])));
  globalThis.initAppCallback = vi.fn();
  main = new AppMain();
});

afterEach(() => {
  // Stops the progress timer and the resize listener, which would otherwise run on into the next
  // test.
  globalThis.removeFirstLoading?.();
  main.node.destroy();
  for (const path of askedPictures) resources.release('picture', path);
  // Without this key the next test counts as a first run again.
  storage.remove('notfirstLoading');
  vi.restoreAllMocks();
});

/**
 * Each round first lets settled promises run their callbacks, then turns both clocks by 30 ms, so
 * 600 ms take 20 rounds.
 */
async function pass(milliseconds: number): Promise<void> {
  for (let passed = 0; passed < milliseconds; passed += 30) {
    await new Promise(setImmediate);
    timers.turn(30);
    frames.turn(30);
  }
}

function node<T extends Container = Container>(label: string): T {
  const found = main.node.getChildByLabel(label, true);
  if (!found) throw new Error(`no node ${label}`);
  return found as T;
}

it('loads the bundles in order behind the first loading screen and starts the application', async () => {
  main.start();
  await pass(600);
  expect(loaded).toEqual(['engine', 'framework', 'libutil', 'app']);
  expect(globalThis.initAppCallback).toHaveBeenCalledExactlyOnceWith(expect.any(String), main);

  const tips = new Set<string>();
  for (let i = 0; i < 20; i++) {
    await pass(3000);
    tips.add(node<Text>('FirstTip2').text);
  }
  expect(tips.size).toBeGreaterThan(1);
  expect([...tips].every(tip => tip.startsWith('首次加载时间较长，请主公耐心等待\n'))).toBe(true);
  // The bar stops at 96 %, which a first run reaches after 0.96 * 7000 = 6720 ms.
  expect(node('pb_bar').width).toBeCloseTo(620 * 0.96);

  const timersBefore = timers.size;
  globalThis.removeFirstLoading?.();
  expect(main.node.children).toEqual([]);
  expect(timers.size).toBe(timersBefore - 1);
  expect(globalThis.removeFirstLoading).toBeUndefined();
});

// A later run fills the bar in 2000 ms, so 600 ms add 0.3 of its 620 pixels.
it('on later runs the bar fills faster and no tips show; a narrow picture is widened', async () => {
  storage.write('notfirstLoading', 'true');
  picture = RenderTexture.create({ width: 640, height: 1138 });
  main.start();
  await pass(300);
  const bar = node('pb_bar');
  const filled = bar.width;
  await pass(600);
  expect(bar.width - filled).toBeCloseTo(620 * 0.3);
  expect(node<Text>('FirstTip2').text).toBe('');
  expect(node('FirstLoadingSprite').scale.x).toBe(1.125);
});

// The pictures load side by side with retry delays of 500, 1000 and 2000 ms. The screen therefore
// still waits at 3000 ms and goes on without them after about 3500.
it('goes on without pictures that do not load', async () => {
  picture = undefined;
  main.start();
  await pass(3000);
  expect(loaded).toEqual(['engine']);
  await pass(1500);
  expect(loaded).toContain('app');
});

// The bundle retries take 1000 + 2000 + 4000 = 7000 ms, so the error is absent after 6 s and
// present after 8. When `engine` fails, the screen is drawn only for the error; when `libutil`
// fails, it is already there.
it.each(['engine', 'libutil'])('says so when %s does not load and starts anew with a tap', async name => {
  failing = name;
  main.start();
  await pass(6000);
  expect(stage.pointers).toBeUndefined();
  await pass(2000);
  expect(node<Text>('FirstTip').text).toContain('加载失败');
  expect(node('pb_frame').visible).toBe(false);
  stage.pointers?.pointerUp(1, 10, 10);
  expect(restartClient).toHaveBeenCalledOnce();
  stage.pointers = undefined;
  // The mock is shared by both runs, and each expects exactly one call.
  restartClient.mockClear();
});

it('reports that the application does not start', async () => {
  main.start();
  await pass(600);
  main.showFailure();
  await pass(30);
  expect(node<Text>('FirstTip').text).toContain('加载失败');
  expect(stage.pointers).toBeDefined();
  stage.pointers = undefined;
});

it('goes on by itself when a bundle loads after all', async () => {
  // The first attempt and the retry after 1 s fail; the next one, 2 s later, finds the bundle
  // available.
  failing = 'framework';
  main.start();
  await pass(2000);
  expect(loaded).toEqual(['engine']);
  failing = undefined;
  await pass(3000);
  expect(loaded).toEqual(['engine', 'framework', 'libutil', 'app']);
});

it('calls scheduled functions every frame or every second, until they are unscheduled', () => {
  const everyFrame = vi.fn();
  const everySecond = vi.fn();
  main.schedule(everyFrame);
  main.schedule(everySecond, 1000);
  // 100 frames of 20 ms make 2000 ms, hence two calls of the function that runs every second.
  for (let i = 0; i < 100; i++) frames.turn(20);
  expect([everyFrame, everySecond].map(call => call.mock.calls.length)).toEqual([100, 2]);
  main.unschedule(everyFrame);
  main.unscheduleAllCallbacks();
  frames.turn(1000);
  expect(everySecond).toHaveBeenCalledTimes(2);
});
