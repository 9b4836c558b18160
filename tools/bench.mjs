// `npm run bench`: builds the client, opens it in a browser and prints each measurement with its limit.
import { mkdtempSync, rmSync } from 'node:fs';
import { availableParallelism, loadavg, tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import { chromium } from 'playwright-core';
import { build, preview } from 'vite';
import { MeasuredPage } from '../test/bench/measured-page.mjs';
import { findBrowser } from './browser.mjs';
import { firstDownload, maxKilobytes } from './first-download.mjs';
import { createTypeScriptRunner } from './typescript-runner.mjs';

/**
 * Number of repetitions for each measurement. The lowest result counts, because other load on the machine only adds
 * time.
 */
const repetitions = 4;
/** Network presets of Chromium's DevTools: speed in megabits per second, latency in milliseconds. */
const connections = {
  'Fast 3G': { speed: 1.44, latency: 562.5 },
  '4G': { speed: 8.1, latency: 165 },
};
/** Module with `runOnlyScripts` in the built client. */
const onlyScripts = '/assets/only-scripts.js';
/** Module that opens and times screens in the built client. */
const openings = '/assets/openings.js';
/** Button that can be tapped once the player is in the city. */
const cityButton = 'MainUITop.角色资源栏.btn_role';
/** Rounds through all functions before memory is measured, so that caches are full. */
const warmUpRounds = 5;
const maxRounds = 20;
/** Maximum milliseconds for the measured rounds. A busy machine completes fewer. */
const playTimeout = 240_000;
/** Milliseconds after which the renderer has released unused textures. */
const rendererCleanupTime = 30_000;

const folder = mkdtempSync(join(tmpdir(), 'bench-'));
process.env.SANDBOX_STATE = join(folder, 'state.json');
const outDir = join(folder, 'client');

await build({ logLevel: 'warn', build: { outDir, emptyOutDir: true } });
const download = firstDownload(outDir);
// The benchmark page gets a folder of its own beside the client, because its addresses start at the root.
await build({
  logLevel: 'error',
  // Includes the example screens, which production builds omit.
  mode: 'bench',
  base: '/',
  build: { outDir, emptyOutDir: false, rollupOptions: { input: 'test/bench/index.html' } },
});
const server = await preview({ logLevel: 'error', build: { outDir }, preview: { port: 0 } });
const address = server.resolvedUrls.local[0];
const typescript = createTypeScriptRunner();
const { sampleReport } = await typescript.import(resolve('test/battle/sample-reports.ts'));
const { Player } = await typescript.import(resolve('test/flows/player.ts'));
const { BuiltClient, buildClient, inPageScript } = await typescript.import(
  resolve('test/flows/built-client.ts'),
);
const browser = await chromium.launch({
  executablePath: findBrowser(),
  args: process.getuid?.() === 0 ? ['--no-sandbox'] : [],
});

try {
  print('KB of the first download, compressed', download, maxKilobytes);
  const client = await serveTestable(join(folder, 'played'));
  const slow = await best(page => timeStart(page, client.address, connections['Fast 3G']));
  print('s until the first picture on Fast 3G', slow.picture / 1000, 2);
  print('s until the login on Fast 3G', slow.login / 1000, 10);
  const usual = await best(page => timeStart(page, client.address, connections['4G']));
  print('s until the login on 4G', usual.login / 1000, 3);
  const entry = await timeEntry(client);
  print('s from a tap on "enter" to the city', entry.time / 1000, 1);
  print('ms of script on the way', entry.work, 200);
  print('ms of script a second while he stands there', entry.standing, 100);
  for (const [name, { last, longest }] of Object.entries(await timeFirstOpenings())) {
    print(`ms until the last picture of ${name} stands, opened for the first time`, last, 500);
    print('ms of script in the longest frame meanwhile', longest, 50);
  }
  // The limit allows for some MB of optimized code, which browsers compile for functions that run often.
  const { rounds, growth } = await measureMemoryGrowth();
  print(`MB of memory left by ${rounds} rounds through all functions`, growth / 1e6, 6);
  const opening = await best(timeOpenings);
  print(`ms to open a first screen of ${opening.objects} objects`, opening.first, 25);
  print('ms to open it again', opening.again, 15);
  const frames = await inPage(timeFrames);
  print('ms of script a frame while 500 goods are scrolled', frames.goods, 4);
  print('ms of script a frame of a battle of ten at double speed', frames.battle, 4);
  print('ms of script a frame while a finger moves the war map and all cities change', frames.map, 4);
  print('ms of script a frame while a road with 60 caravans follows a finger', frames.road, 4);
  print('ms of script a frame on the way through a land of 704 cells', frames.land, 4);
  print('ms of script a frame while 300 shamblers are fought', frames.swarm, 4);
  print('times as long as bare PixiJS for 2,000 moving objects', frames.moving, 1.3);
  const left = await inPage(countWhatStays);
  print(`objects, listeners and textures left by 200 screens${left.kinds}`, left.count, 0);
  print('MB of memory left by 200 screens', left.memory / 1e6, 4);
  if (loadavg()[0] > availableParallelism()) console.log('The machine is busy: idle it is quicker.');
} finally {
  await browser.close();
  await server.close();
  rmSync(folder, { recursive: true });
}

/** Returns the milliseconds until the first picture is visible and until the login button can be tapped. */
async function timeStart(page, address, connection) {
  const measured = await MeasuredPage.watch(page);
  await measured.throttle(connection);
  await page.goto(address, { waitUntil: 'commit' });
  const picture = await page.waitForFunction(
    () => document.querySelector('main img')?.complete && performance.now(),
  );
  await page.waitForFunction(() => localStorage.getItem('notfirstLoading'));
  // The login has loaded. Lift the limit, so that the module which finds its button loads fast.
  await measured.throttle();
  const login = await page.waitForFunction(async inPageScript => {
    const { findPlace } = await import(inPageScript);
    return findPlace('Login.btn_login') && performance.now();
  }, `/${inPageScript}`);
  return { picture: await picture.jsonValue(), login: await login.jsonValue() };
}

/**
 * Measures how a returning player enters the city: the total milliseconds, those spent in scripts, and the script time
 * of each second spent in the city afterwards.
 */
async function timeEntry(client) {
  const player = await enterCity(() => client);
  const page = await MeasuredPage.watch(player.page);
  const times = [];
  const works = [];
  for (let index = 0; index < 2 * repetitions; index++) {
    await player.comeBack();
    await player.tap('LoginAccount.btn_login');
    await player.sees('Login.btn_login');
    // The city loads while the login is open.
    await player.page.waitForLoadState('networkidle');
    const isDrawing = index % 2 === 0;
    if (!isDrawing) {
      await player.page.evaluate(async address => (await import(address)).runOnlyScripts(), onlyScripts);
    }
    const [start, before] = [performance.now(), await page.totalWork()];
    await player.tap('Login.btn_login');
    await seesInPage(player.page, cityButton);
    if (isDrawing) times.push(performance.now() - start);
    else works.push((await page.totalWork()) - before);
  }
  const standing = [];
  // The first seconds still include the arrival. The lowest one counts.
  for (let second = 0; second < 10; second++) {
    const before = await page.totalWork();
    await player.page.waitForTimeout(1000);
    standing.push((await page.totalWork()) - before);
  }
  await player.stop();
  return { time: Math.min(...times), work: Math.min(...works), standing: Math.min(...standing) };
}

/** Waits inside the page until an object can be tapped. Polling from outside would add to the page's work. */
function seesInPage(page, path) {
  const look = async ([inPageScript, path]) => {
    const { findPlace } = await import(inPageScript);
    while (!findPlace(path)) await new Promise(requestAnimationFrame);
  };
  return page.evaluate(look, [`/${inPageScript}`, path]);
}

/**
 * Measures screens that are opened for the first time after a login: milliseconds until the last picture, and the
 * longest task meanwhile.
 */
async function timeFirstOpenings() {
  const player = await enterCity(() => serveTestable(join(folder, 'opened'), 'test/bench/openings.ts'));
  const ask = (file, name, ...values) =>
    player.page.evaluate(
      async ([file, name, values]) => (await import(file))[name](...values),
      [file, name, values],
    );
  await ask(onlyScripts, 'runOnlyScripts');
  await ask(openings, 'fillBag');
  const ways = {
    'the bag with 500 stacks': () => ask(openings, 'timeOpening', 'bag'),
    'the roster': () => ask(openings, 'timeOpening', 'roster'),
    'the shop': () => ask(openings, 'timeOpening', 'shop'),
    'a battle': () => ask(openings, 'timeBattle'),
  };
  const results = {};
  for (let index = 0; index < repetitions; index++) {
    await player.comeBack();
    await player.tap('LoginAccount.btn_login');
    await player.sees('Login.btn_login');
    await ask(onlyScripts, 'runOnlyScripts');
    await player.tap('Login.btn_login');
    await player.sees(cityButton);
    await player.page.waitForLoadState('networkidle');
    const page = await MeasuredPage.watch(player.page);
    for (const [name, open] of Object.entries(ways)) {
      const { result: last, longest } = await page.longestTaskOf(open);
      results[name] = lowest([{ last, longest }, ...(results[name] ? [results[name]] : [])]);
    }
  }
  await player.stop();
  return results;
}

/** Returns the bytes that repeated rounds through all functions have added to the heap, and the number of rounds. */
async function measureMemoryGrowth() {
  // A separate build, because importing all functions changes what the client loads first.
  const serve = () => serveTestable(join(folder, 'led'), 'test/bench/all-functions.ts');
  const player = await enterCity(serve, false);
  const page = await MeasuredPage.watch(player.page);
  const ask = name =>
    player.page.evaluate(async name => (await import('/assets/all-functions.js'))[name](), name);
  const memoryAtRest = async () => {
    await player.page.waitForTimeout(rendererCleanupTime);
    return page.usedMemory();
  };
  await player.page.evaluate(async address => (await import(address)).runOnlyScripts(), onlyScripts);
  await ask('growUp');
  for (let round = 0; round < warmUpRounds; round++) await ask('goThroughAll');
  const before = await memoryAtRest();
  const end = performance.now() + playTimeout;
  let rounds = 0;
  for (; rounds < maxRounds && performance.now() < end; rounds++) await ask('goThroughAll');
  const growth = (await memoryAtRest()) - before;
  await player.stop();
  return { rounds, growth };
}

/** Enters the city as the first player of a new world. */
async function enterCity(serve, isWatched = true) {
  const player = await Player.start({ serve, isWatched });
  await player.agree();
  await player.register('bench');
  await player.tap('LoginServerNotice.确定');
  await player.tap('Login.btn_login');
  await player.tap('Regist.按钮_开始游戏');
  await player.sees(cityButton);
  return player;
}

/** Builds and serves a client with the modules that tests import. */
async function serveTestable(outDir, ...more) {
  await buildClient(outDir, ['test/bench/only-scripts.ts', ...more]);
  return BuiltClient.serve(outDir);
}

/** Measures the CPU milliseconds from the call that opens a screen to the end of its first frame. */
async function timeOpenings(page) {
  const measured = await openMeasures(page);
  await measured.measure('prepareScreens');
  const times = [];
  for (let opening = 0; opening < 6; opening++) {
    times.push(await measured.workOf('openScreen'));
    await measured.measure('closeScreen');
  }
  const [first, ...others] = times;
  await measured.measure('openScreen');
  return { first, again: Math.min(...others), objects: await measured.measure('countObjectsOfScreen') };
}

async function timeFrames(page) {
  const measured = await openMeasures(page);
  return {
    moving: await measured.measure('compareMovingObjects'),
    goods: await measured.measure('scrollGoods'),
    battle: await measured.measure('watchBattle', sampleReport()),
    road: await measured.measure('followSilkRoad'),
    map: await measured.measure('moveWarMap'),
    land: await measured.measure('walkThroughLand'),
    swarm: await measured.measure('fightSwarm'),
  };
}

async function countWhatStays(page) {
  const measured = await openMeasures(page);
  const before = await measured.measure('openAndClose', 20);
  const memory = await measured.usedMemory();
  const after = await measured.measure('openAndClose', 200);
  const kinds = Object.keys(after).filter(kind => after[kind] > before[kind]);
  return {
    count: kinds.reduce((sum, kind) => sum + after[kind] - before[kind], 0),
    kinds: kinds.map(kind => `, ${kind}`).join(''),
    memory: (await measured.usedMemory()) - memory,
  };
}

function openMeasures(page) {
  return MeasuredPage.open(page, `${address}test/bench/index.html`);
}

/** Runs the work in several pages and returns the lowest value of each result. */
async function best(work) {
  const results = [];
  for (let index = 0; index < repetitions; index++) results.push(await inPage(work));
  return lowest(results);
}

function lowest(results) {
  const keys = Object.keys(results[0]);
  return Object.fromEntries(keys.map(key => [key, Math.min(...results.map(result => result[key]))]));
}

/** Runs the work in a new page with an empty cache. */
async function inPage(work) {
  const page = await browser.newPage({ viewport: { width: 720, height: 1280 } });
  page.on('pageerror', error => console.error(error));
  const result = await work(page);
  await page.close();
  return result;
}

function print(what, value, max) {
  const shown = value < 10 ? value.toFixed(1) : value.toFixed(0);
  console.log(`${value <= max ? '✓' : '✗'} ${shown.padStart(5)} of ${String(max).padStart(3)} ${what}`);
}
