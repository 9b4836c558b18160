import { packages } from 'virtual:designs';
import { expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { ServerGroups } from '#app/game/login/servers/server-groups';
import type { Net } from '#app/net/net';
import { tableNames } from '#app/ref/table-names';
import { type Example, isScreenExample, type OpenedExample } from '#design/example';
import { int64ToText } from '#framework/proto/int64';
import type { RequestMsg } from '#framework/proto/request-msg';
import { UIMgr } from '#framework/ui/ui-mgr';
import type { Component } from '#platform/ui/component';
import { loadDesigns } from '#platform/ui/design-packages';
import '#platform/ui/kinds';
import type { UIObject } from '#platform/ui/ui-object';
import { root } from '#platform/ui/ui-root';
import { FeatureData } from '#sandbox/core/feature-data';
import type { Player } from '#sandbox/core/player';
import { RecordSet } from '#sandbox/core/record-set';
import { TestClient } from '#sandbox/core/test-client';
import { buttonsIn, isOnTop } from '../headless/buttons';
import { clock } from '../headless/clock';
import { middleOf, tapAt } from '../headless/display';
import { leavePicturesBlank } from '../headless/drawings';
import { openExample, statesOf } from '../headless/open-example';
import { startServices } from '../net/in-process-server';

const examples = import.meta.glob<OpenedExample | Example>('../../ui/**/*.example.ts', { import: 'default' });
const parts = Object.keys(import.meta.glob('./taps-*.test.ts')).length;

/** The GM console, and a page whose panels need their main screen. */
const others = ['/GM/', '周末锦鲤'];

/** Records that requests may change without a cost to the player. */
const freeRecords = new Set(['CmdRedPointVO', 'CmdTaskVO', 'CmdFormationVO']);

interface Answer {
  request: string;
  isRefused: boolean;
  /** Whether any other record of the player changed. */
  hasChanged: boolean;
}

/** Answers of the server since the last tapped button. */
const answers: Answer[] = [];
/** Requests that wait for their simulated latency. */
const waiting: (() => void)[] = [];
let direct: Net['send'];

/**
 * Opens the screens of all examples and taps every button twice, the second time before the server has answered. No
 * request may pay or claim twice. The test files in this folder split the screens between them.
 */
export async function checkTaps(part: number): Promise<void> {
  for (const method of ['log', 'warn', 'error'] as const) {
    vi.spyOn(console, method).mockImplementation(() => {});
  }
  await leavePicturesBlank();
  await Promise.all(Object.keys(packages).map(loadDesigns));
  await startServices();
  await DI.Ref.preload(...tableNames);
  await DI.SDKMgr.createSDK('OstraSDK');
  await Promise.all(Object.values(import.meta.glob('../../src/features/*/index.ts')).map(load => load()));
  // Contests are hosted by the player's own server.
  vi.spyOn(ServerGroups.prototype, 'hostOf').mockReturnValue(undefined);
  preventCommits();
  recordAnswers();

  const paths = Object.keys(examples).filter(path => !others.some(other => path.includes(other)));
  const own = paths.slice(((part - 1) * paths.length) / parts, (part * paths.length) / parts);
  it.each(own)('%s', async path => {
    const example = await examples[path]();
    if (!isScreenExample(example)) return;
    const tried = new Set<string>();
    const faults: string[] = [];
    for (const state of statesOf(example)) {
      let screen = await openWithLatency(example, state);
      for (;;) {
        const button = buttonsIn(screen).find(each => !tried.has(nameOf(each)));
        if (!button) break;
        const name = nameOf(button);
        tried.add(name);
        await tapTwice(button);
        faults.push(...repeatedRequests().map(request => `${name}: ${request}`));
        const isOver = answers.some(({ hasChanged }) => hasChanged);
        await closeAll(isOver ? undefined : screen);
        if (screen.destroyed) screen = await openWithLatency(example, state);
      }
      await closeAll();
    }
    rollBackAll();
    expect(faults).toEqual([]);
  });
}

/** Requests that were sent again after they had changed something. */
function repeatedRequests(): string[] {
  return answers
    .filter(({ request, hasChanged }, at) => {
      const next = answers.slice(at + 1).find(other => other.request === request);
      return hasChanged && (next?.isRefused || next?.hasChanged);
    })
    .map(({ request }) => request);
}

function recordAnswers(): void {
  const { send } = TestClient.prototype;
  vi.spyOn(TestClient.prototype, 'send').mockImplementation(function (
    this: TestClient,
    name,
    request,
    index,
  ) {
    if (!isTrying) return send.call(this, name, request, index);
    const { player, world } = this;
    const before = ownedBy(player);
    const batch = send.call(this, name, request, index);
    // Marks the player dirty: records that were already read aren't tracked any more.
    world.markDirty(player);
    world.flush();
    answers.push({
      request: `${name} ${JSON.stringify(request, int64ToText)}`,
      isRefused: !batch.result,
      hasChanged: ownedBy(player) !== before,
    });
    return batch;
  });
}

function ownedBy({ records }: Player): string {
  const owned = Object.entries(records).filter(([name]) => !freeRecords.has(name));
  return JSON.stringify(owned, int64ToText);
}

// ---- Server state: reset to that of the example before each button

const touched = new Set<{ rollBack(): void }>();
let isTrying = false;

/** Keeps changes uncommitted while buttons are tested, so that they can be rolled back. */
function preventCommits(): void {
  for (const type of [RecordSet, FeatureData]) {
    const commit = type.prototype.commit as () => boolean;
    vi.spyOn(type.prototype as { commit(): boolean }, 'commit').mockImplementation(function (
      this: RecordSet<'CmdItemVO'>,
    ) {
      if (!isTrying) return commit.call(this);
      touched.add(this);
      return false;
    });
  }
}

function rollBackAll(): void {
  isTrying = false;
  for (const part of touched) part.rollBack();
  touched.clear();
}

// ---- Simulated latency

async function openWithLatency(example: OpenedExample, state: 'typical' | 'fullest'): Promise<Component> {
  rollBackAll();
  if (DI.Net.send === sendWithLatency) DI.Net.send = direct;
  const { component } = await openExample('', example, state);
  direct = DI.Net.send;
  DI.Net.send = sendWithLatency;
  isTrying = true;
  return component;
}

function sendWithLatency<Answer>(request: RequestMsg<unknown, Answer>): Promise<Answer | undefined> {
  return new Promise(resolve =>
    waiting.push(() => resolve(direct.call(DI.Net, request as RequestMsg<unknown, unknown>) as never)),
  );
}

/** Answers pending requests one after another until the client is idle. */
async function settle(): Promise<void> {
  const { instance } = UIMgr;
  const isBusy = () => waiting.length || instance.isWorking() || instance.taskQueue.getIsRunning();
  for (let turns = 0; turns < 400 && (turns < 4 || isBusy()); turns++) {
    if (turns % 4 === 0) waiting.shift()?.();
    await frame();
  }
}

async function frame(): Promise<void> {
  clock.turn(25);
  await new Promise(setImmediate);
}

// ---- Buttons

async function tapTwice(button: UIObject): Promise<void> {
  answers.length = 0;
  await tapTwiceAt(button);
  // Confirm the question, if there is one.
  const question = UIMgr.instance.getProxyByName('ProxyTip');
  const yes = question?.isLoad && question.ui?.com.find('按钮_确定');
  if (yes && isOnTop(yes)) await tapTwiceAt(yes);
}

async function tapTwiceAt(button: UIObject): Promise<void> {
  const { x, y } = middleOf(button);
  while (root.isTooSoon(x, y)) await frame();
  tapAt(x, y);
  for (let frames = 0; frames < 4; frames++) await frame();
  if (isOnTop(button)) tapAt(x, y);
  await settle();
}

/** Closes all screens, or only those above `but`. */
async function closeAll(but?: Component): Promise<void> {
  for (const proxy of UIMgr.instance.getAllRunning()) {
    if (proxy.isLoad && !(but && proxy.ui?.com && isIn(but, proxy.ui.com))) proxy.unload();
  }
  await settle();
}

function isIn(object: UIObject, container: UIObject): boolean {
  return [...object.selfAndParents()].includes(container);
}

/** Name of a button. Rows of a list that differ only in numbers share one. */
function nameOf(button: UIObject): string {
  const path = [...button.selfAndParents()].map(({ name }) => name).reverse();
  return `${path.slice(3).join('.')} ${button.text}`.replace(/[\d.:/万亿]+/g, '#');
}
