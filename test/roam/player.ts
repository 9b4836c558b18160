import { vi } from 'vitest';
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import type { BattleEnterParam } from '#app/game/battle/battle-enter-param';
import { jumpTarget } from '#app/game/system-task/jump-targets';
import { FW } from '#framework/fw';
import { Log } from '#framework/log';
import type { AnyProxy } from '#framework/ui/ui-base-proxy';
import { UIMgr } from '#framework/ui/ui-mgr';
import { UIMgrConfig } from '#framework/ui/ui-mgr-config';
import { displaySize } from '#platform/ui/display-size';
import type { List } from '#platform/ui/list';
import { TextInput } from '#platform/ui/text-input';
import type { UIObject } from '#platform/ui/ui-object';
import { root } from '#platform/ui/ui-root';
import { day, hour } from '#sandbox/core/durations';
import type { Player } from '#sandbox/core/player';
import { Random } from '#sandbox/core/random';
import { Refusal } from '#sandbox/core/refusal';
import { openEvent } from '#sandbox/events/running-activities';
import { readAll } from '#test/flows/in-page';
import { Client } from '#test/headless/client';
import { clock } from '#test/headless/clock';
import { middleOf, tapAt } from '#test/headless/display';
import { differencesOf } from './compare';
import { isExpected, logged, noBattles, redDots, refusals, repeated } from './exceptions';
import { isLit, isOnTop, keysIn, nameOf } from './keys';
import { Line } from './line';
import { type PlayerKind, playerKinds } from './player-kinds';

type FunctionName = keyof typeof eCARD_FUNCTION_TYPE;

const functions = Object.keys(eCARD_FUNCTION_TYPE).filter(name =>
  Number.isNaN(Number(name)),
) as FunctionName[];
const features = Object.values(import.meta.glob('../../src/features/*/index.ts'));

const frame = 40;
/** Frames that a screen or an answer may take. */
const patience = 1500;
/** Taps after which a player must be home again. */
const mostTapsHome = 40;
/** Taps after which a player has found what a red dot promises. */
const mostTapsForDot = 25;
/** Milliseconds that a reader takes before he goes on. */
const pause = 200;

/** Milliseconds in which the bars of the city hear no second tap. */
const pauseOfBars = 400;
/** How often a player looks for what a red dot promises. */
const mostVainLooks = 4;

const exits = /close|back|return|cancel|main_city|返回|关闭|取消/i;
/** Keys that do something, in place of showing more. */
const promising =
  /btn_(get|fight|sure|auto|go|up|do|yes|buy|use|receive|reward|challenge)|领取|挑战|出战|开战|升级|一键|扫荡|合成|觉醒|购买|使用|前往|召唤|赠送|点赞|like|确定/;
/** Keys that only tell about something. */
const explaining = /help|com_(item|goods|head|skill)|list_(desc|skill|hero)|btn_(rank|discuss|from|nature)/;
/** Keys that end the play. */
const untouched = /切换账号|注销|退出登录|btn_login/;
const words = ['', '1', '10', '99999', '玄德', '桃园三结义，不求同年同月同日生', '#$%<b>{0}'];
/** Hours of the day at which something begins or ends. */
const turns = [0, 0, 0, 5, 10, 12, 18, 20, 21, 22];
const zone = 8 * hour;
/** Milliseconds before such an hour at which he looks again. */
const alarmBefore = 5000;

/**
 * Taps whatever there is, at random. Everything that goes wrong is in `faults`, and the same seed leads to the same
 * faults.
 */
export class RandomPlayer {
  readonly faults = new Map<string, string>();
  taps = 0;

  private kind: PlayerKind = 'new';
  private trail: string[] = [];
  private readonly uses = new Map<string, number>();
  private readonly battles: BattleEnterParam[] = [];
  /** What the player was told since he last lined up a team. */
  private readonly tips: string[] = [];
  private hasTappedTwice = false;
  /** How often the player has followed each red dot in vain since it last led to something. */
  private readonly vainLooks = new Map<string, number>();
  /** Whether the player has achieved something since he last followed a red dot or lined up a team. */
  private hasDone = false;
  private readonly chance: Random;
  /** What leads into functions: rows of `getAwayRef`. */
  private readonly ways: readonly number[];
  /** As the server has him. */
  private readonly player: Player;

  /** Told of each fault when it is found first. */
  onFault: (fault: string) => void = () => {};

  private constructor(
    private readonly client: Client,
    private readonly line: Line,
    private readonly seed: number,
  ) {
    this.chance = new Random(seed);
    this.player = client.world.allPlayers().find(({ connection }) => connection)!;
    this.ways = DI.Ref.RefMgrgetAwayRef.getRefAll()
      .filter(({ jumpClass }) => jumpTarget(jumpClass))
      .map(({ id }) => id);
  }

  static async start(seed: number, hasLargeIds: boolean): Promise<RandomPlayer> {
    // Apart from the player's own chance: how often the client asks for it depends on when its pictures come.
    const chance = new Random(seed);
    vi.spyOn(Math, 'random').mockImplementation(() => chance.below(2 ** 32) / 2 ** 32);
    const client = await Client.start('*');
    const line = new Line(client.world, hasLargeIds);
    await client.enterCity();
    await Promise.all(features.map(load => load()));
    const player = new RandomPlayer(client, line, seed);
    player.watch();
    return player;
  }

  /** Makes him stronger. */
  async become(kind: PlayerKind): Promise<void> {
    this.kind = kind;
    this.client.world.change(() => {
      playerKinds[kind](this.player);
      this.player.pushAllRecords();
    });
    await this.settle();
  }

  async play(taps: number): Promise<void> {
    for (const end = this.taps + taps; this.taps < end; ) await this.visit();
  }

  // ---- What he does

  private async visit(): Promise<void> {
    this.trail = [];
    const { chance } = this;
    const kind = chance.below(12);
    if (kind < 2) await this.followDot();
    else if (kind < 5) await this.openEvent(chance.pick(functions));
    else if (kind < 11) await this.open(chance.pick(this.ways));
    for (let left = 3 + chance.below(25); left > 0; left--) {
      if (!chance.below(60)) await this.sleep();
      if (!chance.below(60)) this.client.loseConnection();
      if (!(await this.tapAnything())) break;
    }
    await this.goHome();
    this.compare();
  }

  private async open(way: number): Promise<void> {
    const { ModelTask } = DI.ModelMgr;
    const { jumpClass } = DI.Ref.RefMgrgetAwayRef.getRef('id', way)!;
    this.trail.push(`open ${eCARD_FUNCTION_TYPE[jumpClass] ?? jumpClass} (way ${way})`);
    ModelTask.openFuncByJumpId(way).catch(reportError);
    await this.settle(1000);
  }

  /** Lets an event begin, if it is one, and opens it as its button does. */
  private async openEvent(name: FunctionName): Promise<void> {
    const { world } = this.client;
    const open = jumpTarget(eCARD_FUNCTION_TYPE[name]);
    try {
      if (open) world.change(() => openEvent(world, name, 1 + this.chance.below(10)));
    } catch (error) {
      if (error instanceof Refusal) return;
      throw error;
    }
    this.trail.push(`event ${name}`);
    await this.settle(1000);
    if (!DI.ModelMgr.ModelTask.checkOpen(eCARD_FUNCTION_TYPE[name], false)) return;
    void Promise.resolve(open?.({ id: 0, parameter: undefined })).catch(reportError);
    await this.settle(1000);
  }

  /** False if there is nothing. */
  private async tapAnything(): Promise<boolean> {
    const { chance, uses } = this;
    const keys = keysIn(root).filter(key => !untouched.test(nameOf(key)));
    if (!keys.length) return false;
    const ranked = keys.map(key => {
      const name = this.placeOf(key);
      const rank = (uses.get(name) ?? 0) + likingOf(name) + (exits.test(key.name) ? 4 : 0) + chance.below(4);
      return { key, name, rank };
    });
    const { key, name } = ranked.reduce((best, other) => (other.rank < best.rank ? other : best));
    uses.set(name, (uses.get(name) ?? 0) + 1);
    if (key instanceof TextInput) key.type(chance.pick(words));
    if (name.startsWith('HeroFormation') && chance.below(2)) await this.fight();
    else if (chance.below(8)) await this.tap(key);
    else await this.tapTwice(key);
    return true;
  }

  /** Looks for what a red dot in the city promises. One look is not enough for everything. */
  private async followDot(): Promise<void> {
    const { chance, vainLooks } = this;
    const litKeys = () => keysIn(root).filter(isLit);
    const atHome = new Set(litKeys());
    if (!atHome.size) return;
    const dot = chance.pick([...atHome]);
    const place = this.placeOf(dot);
    this.hasDone = false;
    await this.settle(pauseOfBars);
    await this.tap(dot);
    const tried = new Set<UIObject>(keysIn(root).filter(key => atHome.has(key) || isOfBars(key)));
    for (let taps = 0; taps < mostTapsForDot && !this.hasDone; taps++) {
      const keys = keysIn(root).filter(key => !tried.has(key) && !untouched.test(nameOf(key)));
      const others = keys.filter(key => !exits.test(key.name) && !explaining.test(this.placeOf(key)));
      const likely = others.filter(key => promising.test(this.placeOf(key)));
      const choice = [keys.filter(isLit), likely, others].find(list => list.length);
      if (!choice) break;
      const key = chance.pick(choice);
      tried.add(key);
      await this.tap(key);
    }
    await this.goHome();
    const isInVain = !this.hasDone && litKeys().some(key => this.placeOf(key) === place);
    vainLooks.set(place, isInVain ? (vainLooks.get(place) ?? 0) + 1 : 0);
    if (vainLooks.get(place) === mostVainLooks && !isExpected(place, redDots)) {
      this.fail(`The red dot on ${place} leads to nothing to take or to do`);
    }
  }

  /** Lines up all teams that march together, and fights. */
  private async fight(): Promise<void> {
    const find = (name: string) => UIMgr.instance.getProxyByName('HeroFormation')?.ui?.com.find(name);
    const tapIfThere = async (key: UIObject | undefined) => {
      if (key?.shown && isOnTop(key)) await this.tap(key);
    };
    const teams = find('list_type') as List | undefined;
    for (const index of teams?.children.keys() ?? []) {
      await tapIfThere(teams?.children[index]);
      if (!find('btn_fight')?.shown) continue;
      // It hears one tap in two seconds.
      await this.settle(2000);
      await tapIfThere(find('btn_auto'));
      await tapIfThere(find('btn_save'));
    }
    const begin = find('btn_fight');
    if (!begin || !isOnTop(begin)) return;
    const { tips } = this;
    tips.length = 0;
    this.hasDone = false;
    await this.tap(begin);
    await this.settle(1000);
    const told = tips.join(', ');
    if (!this.hasDone && !isExpected(told, noBattles)) this.fail(`No battle begins: ${told}`);
  }

  private async tap(key: UIObject): Promise<void> {
    await this.touch(key);
    await this.settle(pause);
  }

  /** Taps again before the server has answered, and sometimes loses the answer. */
  private async tapTwice(key: UIObject): Promise<void> {
    const { chance, client, line } = this;
    this.trail.push('twice');
    this.hasTappedTwice = true;
    if (!chance.below(4)) line.onLostAnswer = () => client.loseConnection();
    line.hold();
    await this.touch(key);
    await client.pass(frame * (1 + chance.below(10)));
    if (isOnTop(key)) tapAt(middleOf(key).x, middleOf(key).y);
    await client.pass(frame * 4);
    line.release();
    await this.settle(pause);
    line.onLostAnswer = undefined;
  }

  private async touch(key: UIObject): Promise<void> {
    const { x, y } = middleOf(key);
    for (let frames = 0; root.isTooSoon(x, y) && frames < 20; frames++) await clock.turnAndLoad(frame);
    this.trail.push(this.placeOf(key));
    this.taps++;
    tapAt(x, y);
  }

  /** The device sleeps for a while, often until a moment before something begins. */
  private async sleep(): Promise<void> {
    const { chance } = this;
    const { now } = clock;
    FW.FWEvent.dispatchOnHide();
    if (chance.below(2)) {
      const today = Math.floor((now + zone) / day) * day - zone;
      const next = today + chance.pick(turns) * hour;
      clock.now = (next > now + alarmBefore ? next : next + day) - alarmBefore;
    } else {
      clock.now += chance.pick([hour, 6 * hour, day, 2 * day, 8 * day, 33 * day]) + chance.below(hour);
    }
    this.trail.push(new Date(clock.now + zone).toISOString().slice(0, 16));
    FW.FWEvent.dispatchOnShow();
    await this.settle(2 * alarmBefore);
  }

  // ---- Going home

  private get screen(): AnyProxy | undefined {
    return UIMgr.instance
      .getAllRunning()
      .filter(proxy => proxy.isLoad && !proxy.getIsRedsident() && proxy.className !== 'MainCity')
      .at(-1);
  }

  /** Leaves all screens as a player does. */
  private async goHome(): Promise<void> {
    const tries = new Map<string, number>();
    for (let taps = 0; taps < mostTapsHome && this.screen; taps++) {
      const { screen } = this;
      // Some are busy for a while, such as a wheel that turns.
      if (taps > 10) await this.settle(1000);
      const close = (screen.ui as { getCloseBtn?(): UIObject | undefined } | undefined)?.getCloseBtn?.();
      const keys = keysIn(root).filter(key => !untouched.test(nameOf(key)));
      const ranked = keys.map(key => {
        const name = this.placeOf(key);
        const isExit = exits.test(key.name) || /确定|sure/.test(name);
        const rank = 3 * (tries.get(name) ?? 0) + (key === close ? 0 : isExit ? 1 : 10);
        return { key, name, rank };
      });
      const beside = `beside ${screen.className}`;
      const best = ranked.reduce((best, other) => (other.rank < best.rank ? other : best), {
        key: undefined as UIObject | undefined,
        name: beside,
        rank: 3 * (tries.get(beside) ?? 0) + 2,
      });
      tries.set(best.name, (tries.get(best.name) ?? 0) + 1);
      if (best.key) await this.tap(best.key);
      else await this.tapBeside(screen);
    }
    const { screen } = this;
    if (screen) {
      this.fail(`${screen.className} can't be left`);
      UIMgr.instance.unLoadAll();
      await this.settle();
    }
    const city = UIMgr.instance.getProxyByName('MainUIBottom')?.ui?.com.find('btn_main_city');
    if (city && isOnTop(city)) await this.tap(city);
  }

  /** Taps where nothing but the dimmed ground lies, if there is such a place. */
  private async tapBeside({ className }: AnyProxy): Promise<void> {
    this.trail.push(`beside ${className}`);
    const background = UIMgrConfig.instance.getBackground();
    const x = displaySize.width / 2;
    const y = [5, displaySize.height - 5].find(y => root.hitTest(x, y) === background);
    if (y !== undefined) tapAt(x, y);
    await this.settle(pause);
  }

  // ---- Watching

  private async settle(least = 0): Promise<void> {
    const { instance } = UIMgr;
    const isBusy = () =>
      instance.isWorking() || instance.taskQueue.getIsRunning() || DI.CtrlMgr.CtrlLoading.isLoading();
    let frames = 0;
    for (; frames < patience && (frames * frame < least || isBusy()); frames++)
      await clock.turnAndLoad(frame);
    if (frames >= patience) this.fail('Something loads without an end');
    await this.endBattles();
    this.checkAnswers();
    this.checkTexts();
  }

  private async endBattles(): Promise<void> {
    const { battleMgr } = DI.CtrlMgr.CtrlBattle;
    for (const battle of this.battles.splice(0)) {
      this.hasDone = true;
      if (battle.justWatch) continue;
      this.trail.push('battle');
      battleMgr.addReport(battle);
      await clock.during(battleMgr.reqBattleEnd(battle));
      await this.settle(pause);
    }
  }

  private checkAnswers(): void {
    const answers = this.line.answers.splice(0);
    this.hasDone ||= answers.some(({ hasChanged }) => hasChanged);
    for (const { request, body, refusal } of answers) {
      const text = `${request}: ${refusal}`;
      if (refusal !== undefined && !isExpected(text, refusals)) this.fail(`Refused ${text}`, body);
    }
    if (!this.hasTappedTwice) return;
    this.hasTappedTwice = false;
    const paid = answers.filter(({ hasPaid }) => hasPaid).map(({ request, body }) => `${request} ${body}`);
    const again = paid.find((request, at) => paid.indexOf(request) < at);
    if (again && !isExpected(again, repeated)) this.fail(`Paid twice: ${again}`);
  }

  private checkTexts(): void {
    const wrong = readAll().find(text => /undefined|\bNaN\b|\bnull\b|\[object|\{\d\}|Infinity/.test(text));
    if (wrong) this.fail(`The screen says ${wrong}`);
  }

  private compare(): void {
    this.client.world.flush();
    for (const difference of differencesOf(this.player)) this.fail(difference);
  }

  private watch(): void {
    vi.spyOn(DI.CtrlMgr.CtrlBattle, 'enterBattle').mockImplementation(
      battle => void this.battles.push(battle),
    );
    const { CtrlTip } = DI.CtrlMgr;
    const { showTip } = CtrlTip;
    vi.spyOn(CtrlTip, 'showTip').mockImplementation((text, offset) => {
      this.tips.push(text);
      showTip.call(CtrlTip, text, offset);
    });
    const fail = (...values: unknown[]) => {
      const text = values.map(describe).join(' ');
      if (!isExpected(text, logged)) this.fail(text);
    };
    vi.spyOn(console, 'error').mockImplementation(fail);
    vi.spyOn(Log.instance, 'error').mockImplementation(fail);
    vi.stubGlobal('reportError', fail);
    Object.assign(this.client.world, { log: fail });
  }

  private placeOf(key: UIObject): string {
    const screen = UIMgr.instance
      .getAllRunning()
      .find(({ ui }) => ui?.com && [...key.lineage()].includes(ui.com));
    return `${screen?.className ?? ''}: ${nameOf(key)}`;
  }

  private fail(what: string, detail = ''): void {
    if (this.faults.has(what)) return;
    const trail = this.trail.slice(-8).join(' > ');
    const place = `seed ${this.seed}, ${this.kind} player, tap ${this.taps}`;
    const fault = `${what} ${detail}\n  ${place}: ${trail}`;
    this.faults.set(what, fault);
    this.onFault(fault);
  }
}

/** Whether a key is on the bars that stay around all main screens. */
function isOfBars(key: UIObject): boolean {
  const bars = UIMgr.instance.getAllRunning().filter(({ className }) => className.startsWith('MainUI'));
  return bars.some(({ ui }) => ui && [...key.lineage()].includes(ui.com));
}

/** The lower, the sooner a player taps on it. */
function likingOf(name: string): number {
  return promising.test(name) ? -2 : explaining.test(name) ? 3 : 0;
}

function describe(value: unknown): string {
  if (value instanceof Error) return (value.stack ?? value.message).split('\n').slice(0, 6).join('\n  ');
  return typeof value === 'object' ? (JSON.stringify(value)?.slice(0, 200) ?? '') : String(value);
}
