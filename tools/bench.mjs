// `npm run bench`: builds the client, opens it in a browser and says how quick it is beside what it should be.
import { mkdtempSync, rmSync } from 'node:fs';
import { availableParallelism, loadavg, tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import { chromium } from 'playwright-core';
import { build, preview } from 'vite';
import { MeasuredPage } from '../test/bench/measured-page.mjs';
import { findBrowser } from './browser.mjs';
import { firstDownload, maxKilobytes } from './first-download.mjs';
import { createTypeScriptRunner } from './typescript-runner.mjs';

/** How often is measured what happens once in a page. The best counts: other work on the machine only adds. */
const tries = 4;
/** As Chromium's own tools slow a page down: megabits in a second, and milliseconds until an answer begins. */
const connections = {
  'Fast 3G': { speed: 1.44, latency: 562.5 },
  '4G': { speed: 8.1, latency: 165 },
};
/** Where the client that is played has `runOnlyScripts`. */
const onlyScripts = '/assets/only-scripts.js';
/** Where it has what opens its screens. */
const openings = '/assets/openings.js';
/** Can be tapped when the player stands in his city. */
const cityKey = 'MainUITop.角色资源栏.btn_role';
/** After the first rounds through all functions a client has kept whatever it keeps. */
const firstRounds = 5;
const maxRounds = 20;
/** Milliseconds for them. A busy machine gets fewer done. */
const playTimeout = 240_000;
/** Milliseconds after which the renderer has let go of what nothing shows any more. */
const rest = 30_000;

const folder = mkdtempSync(join(tmpdir(), 'bench-'));
process.env.SANDBOX_STATE = join(folder, 'state.json');
const outDir = join(folder, 'client');

await build({ logLevel: 'warn', build: { outDir, emptyOutDir: true } });
const download = firstDownload(outDir);
// The page with the measures lies beside the client, in a folder of its own: what it loads is named from the root.
await build({
  logLevel: 'error',
  // It opens example screens, which players don't get.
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
  const client = await servePlayable(join(folder, 'played'));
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
  // What is called often, browsers compile anew: that alone takes some MB.
  const { rounds, growth } = await playForLong();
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

/** Milliseconds from the opening of the page until the first picture is there, and until the login can be tapped. */
async function timeStart(page, address, connection) {
  const measured = await MeasuredPage.watch(page);
  await measured.throttle(connection);
  await page.goto(address, { waitUntil: 'commit' });
  const picture = await page.waitForFunction(
    () => document.querySelector('main img')?.complete && performance.now(),
  );
  await page.waitForFunction(() => localStorage.getItem('notfirstLoading'));
  // The login has all that it shows. What looks for its key must not come as slowly.
  await measured.throttle();
  const login = await page.waitForFunction(async inPageScript => {
    const { findPlace } = await import(inPageScript);
    return findPlace('Login.btn_login') && performance.now();
  }, `/${inPageScript}`);
  return { picture: await picture.jsonValue(), login: await login.jsonValue() };
}

/**
 * Milliseconds that a player who comes back waits for his city, how many of them scripts take, and how many of each
 * second while he stands there.
 */
async function timeEntry(client) {
  const player = await enterCity(() => client);
  const page = await MeasuredPage.watch(player.page);
  const times = [];
  const works = [];
  for (let index = 0; index < 2 * tries; index++) {
    await player.comeBack();
    await player.tap('LoginAccount.btn_login');
    await player.sees('Login.btn_login');
    // What the city needs arrives while he reads.
    await player.page.waitForLoadState('networkidle');
    const isDrawing = index % 2 === 0;
    if (!isDrawing) {
      await player.page.evaluate(async address => (await import(address)).runOnlyScripts(), onlyScripts);
    }
    const [start, before] = [performance.now(), await page.totalWork()];
    await player.tap('Login.btn_login');
    await seesInPage(player.page, cityKey);
    if (isDrawing) times.push(performance.now() - start);
    else works.push((await page.totalWork()) - before);
  }
  const standing = [];
  // At first he still arrives.
  for (let second = 0; second < 10; second++) {
    const before = await page.totalWork();
    await player.page.waitForTimeout(1000);
    standing.push((await page.totalWork()) - before);
  }
  await player.stop();
  return { time: Math.min(...times), work: Math.min(...works), standing: Math.min(...standing) };
}

/** Waits until an object can be tapped. Every question from outside would add to the work of the page. */
function seesInPage(page, path) {
  const look = async ([inPageScript, path]) => {
    const { findPlace } = await import(inPageScript);
    while (!findPlace(path)) await new Promise(requestAnimationFrame);
  };
  return page.evaluate(look, [`/${inPageScript}`, path]);
}

/** What a player opens for the first time after a login: when its last picture stands, and the longest frame until then. */
async function timeFirstOpenings() {
  const player = await enterCity(() => servePlayable(join(folder, 'opened'), 'test/bench/openings.ts'));
  const ask = (file, name, ...values) =>
    player.page.evaluate(
      async ([file, name, values]) => (await import(file))[name](...values),
      [file, name, values],
    );
  // The server answers once a frame.
  await ask(onlyScripts, 'runOnlyScripts');
  await ask(openings, 'fillBag');
  const ways = {
    'the bag with 500 piles': () => ask(openings, 'timeOpening', 'bag'),
    'the roster': () => ask(openings, 'timeOpening', 'roster'),
    'the shop': () => ask(openings, 'timeOpening', 'shop'),
    'a battle': () => ask(openings, 'timeBattle'),
  };
  const results = {};
  for (let index = 0; index < tries; index++) {
    await player.comeBack();
    await player.tap('LoginAccount.btn_login');
    await player.sees('Login.btn_login');
    await ask(onlyScripts, 'runOnlyScripts');
    await player.tap('Login.btn_login');
    await player.sees(cityKey);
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

/** The bytes that stay when a player goes through everything there is, again and again, and how often he did. */
async function playForLong() {
  // Apart from the client whose start is timed: what leads through everything changes what loads first.
  const serve = () => servePlayable(join(folder, 'led'), 'test/bench/all-functions.ts');
  const player = await enterCity(serve, false);
  const page = await MeasuredPage.watch(player.page);
  const ask = name =>
    player.page.evaluate(async name => (await import('/assets/all-functions.js'))[name](), name);
  const memoryAtRest = async () => {
    await player.page.waitForTimeout(rest);
    return page.usedMemory();
  };
  await player.page.evaluate(async address => (await import(address)).runOnlyScripts(), onlyScripts);
  await ask('growUp');
  for (let round = 0; round < firstRounds; round++) await ask('goThroughAll');
  const before = await memoryAtRest();
  const end = performance.now() + playTimeout;
  let rounds = 0;
  for (; rounds < maxRounds && performance.now() < end; rounds++) await ask('goThroughAll');
  const growth = (await memoryAtRest()) - before;
  await player.stop();
  return { rounds, growth };
}

/** Takes the first player of a new world into his city. */
async function enterCity(serve, isWatched = true) {
  const player = await Player.start({ serve, isWatched });
  await player.agree();
  await player.register('bench');
  await player.tap('LoginServerNotice.确定');
  await player.tap('Login.btn_login');
  await player.tap('Regist.按钮_开始游戏');
  await player.sees(cityKey);
  return player;
}

/** Serves a built client that a test can play. */
async function servePlayable(outDir, ...more) {
  await buildClient(outDir, ['test/bench/only-scripts.ts', ...more]);
  return BuiltClient.serve(outDir);
}

/** Milliseconds of work between the call that opens a screen and the end of its first picture. */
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

/** The lowest of each number that the work gives in several pages. */
async function best(work) {
  const results = [];
  for (let index = 0; index < tries; index++) results.push(await inPage(work));
  return lowest(results);
}

function lowest(results) {
  const keys = Object.keys(results[0]);
  return Object.fromEntries(keys.map(key => [key, Math.min(...results.map(result => result[key]))]));
}

/** Works in a new page that knows nothing from those before. */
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
