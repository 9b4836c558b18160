import { vi } from 'vitest';
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { jumpTarget } from '#app/game/system-task/jump-targets';
import { FW } from '#framework/fw';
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
import { buttonOf } from '#sandbox/events/activities';
import { openEvent } from '#sandbox/events/running-activities';
import { Client } from '#test/headless/client';
import { clock } from '#test/headless/clock';
import { middleOf, tapAt } from '#test/headless/display';
import { isExpected, noBattles, redDots } from './exceptions';
import { exits, explaining, isLit, isOnTop, keysOnDisplay, nameOf, promising } from './keys';
import { Line } from './line';
import { type PlayerKind, playerKinds } from './player-kinds';
import { frame, Watcher } from './watcher';

type FunctionName = keyof typeof eCARD_FUNCTION_TYPE;

const features = Object.values(import.meta.glob('../../src/features/*/index.ts'));

/** Taps after which a player must be home again. */
const maxTapsHome = 40;
/** Taps after which a player has found what a red dot promises. */
const maxTapsForDot = 25;
/** Milliseconds that a reader takes before he goes on. */
const pause = 200;

/** Milliseconds in which the bars of the city hear no second tap. */
const barCooldown = 400;
/** How often a player looks for what a red dot promises. */
const maxFailedLooks = 4;

const words = ['', '1', '10', '99999', '玄德', '桃园三结义，不求同年同月同日生', '#$%<b>{0}'];
/** Hours of the day at which something begins or ends. */
const eventHours = [0, 0, 0, 5, 10, 12, 18, 20, 21, 22];
const timeZone = 8 * hour;
/** Milliseconds before such an hour at which he looks again. */
const wakeLead = 5000;

/**
 * Taps whatever there is, at random. The same seed leads to the same taps, and so to the same faults.
 */
export class RandomPlayer {
  readonly watcher: Watcher;
  private taps = 0;
  private kind: PlayerKind = 'new';
  private readonly uses = new Map<string, number>();
  /** How often the player has followed each red dot in vain since it last led to something. */
  private readonly failedLooks = new Map<string, number>();
  private readonly chance: Random;
  /** Rows of `getAwayRef` that lead into functions, and events: those that the player has not opened lately. */
  private ways: number[] = [];
  private events: FunctionName[] = [];
  /** As the server has him. */
  private readonly player: Player;

  private constructor(
    private readonly client: Client,
    private readonly line: Line,
    private readonly seed: number,
  ) {
    this.chance = new Random(seed);
    this.player = client.world.allPlayers().find(({ connection }) => connection)!;
    this.watcher = new Watcher(this.player, line);
  }

  static async start(seed: number, hasLargeIds: boolean): Promise<RandomPlayer> {
    // Apart from the player's own chance: how often the client asks for it depends on when its pictures come.
    const chance = new Random(seed);
    vi.spyOn(Math, 'random').mockImplementation(() => chance.below(2 ** 32) / 2 ** 32);
    const client = await Client.start('*');
    const line = new Line(client.world, hasLargeIds);
    await client.enterCity();
    await Promise.all(features.map(load => load()));
    return new RandomPlayer(client, line, seed);
  }

  /** Makes him stronger. */
  async become(kind: PlayerKind): Promise<void> {
    this.kind = kind;
    this.client.world.change(() => {
      playerKinds[kind](this.player);
      this.player.pushAllRecords();
    });
    await this.watcher.settle();
  }

  async play(taps: number): Promise<void> {
    for (const end = this.taps + taps; this.taps < end; ) await this.visit();
  }

  // ---- What he does

  private async visit(): Promise<void> {
    this.watcher.trail = [];
    const { chance } = this;
    const kind = chance.below(12);
    if (kind < 2) await this.followDot();
    else if (kind < 5) await this.openEvent(this.nextEvent());
    else if (kind < 11) await this.open(this.nextWay());
    for (let left = 3 + chance.below(25); left > 0; left--) {
      if (!chance.below(60)) await this.sleep();
      if (!chance.below(60)) this.client.loseConnection();
      if (!(await this.tapAnything())) break;
    }
    await this.goHome();
    this.watcher.compare();
  }

  private nextWay(): number {
    if (!this.ways.length) {
      const built = DI.Ref.RefMgrgetAwayRef.getRefAll().filter(({ jumpClass }) => jumpTarget(jumpClass));
      this.ways = this.chance.pickSome(built.map(({ id }) => id));
    }
    return this.ways.pop()!;
  }

  private nextEvent(): FunctionName {
    if (!this.events.length) {
      const activities = Object.values(this.client.world.rules.activities);
      this.events = this.chance.pickSome(activities.flatMap(activity => buttonOf(activity) ?? []));
    }
    return this.events.pop()!;
  }

  private async open(way: number): Promise<void> {
    const { ModelTask } = DI.ModelMgr;
    const { jumpClass } = DI.Ref.RefMgrgetAwayRef.getRef('id', way)!;
    this.watcher.trail.push(`open ${eCARD_FUNCTION_TYPE[jumpClass] ?? jumpClass} (way ${way})`);
    ModelTask.openFuncByJumpId(way).catch(reportError);
    await this.watcher.settle(1000);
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
    this.watcher.trail.push(`event ${name}`);
    await this.watcher.settle(1000);
    if (!DI.ModelMgr.ModelTask.checkOpen(eCARD_FUNCTION_TYPE[name], false)) return;
    void Promise.resolve(open?.({ id: 0, parameter: undefined })).catch(reportError);
    await this.watcher.settle(1000);
  }

  /** False if there is nothing. */
  private async tapAnything(): Promise<boolean> {
    const { chance, uses } = this;
    const keys = keysOnDisplay();
    if (!keys.length) return false;
    const ranked = keys.map(key => {
      const name = placeOf(key);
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
    const { chance, failedLooks, watcher } = this;
    const litKeys = () => keysOnDisplay().filter(isLit);
    const atHome = new Set(litKeys());
    if (!atHome.size) return;
    const dot = chance.pick([...atHome]);
    const place = placeOf(dot);
    watcher.hasDone = false;
    await this.watcher.settle(barCooldown);
    await this.tap(dot);
    const tried = new Set<UIObject>(keysOnDisplay().filter(key => atHome.has(key) || isOfBars(key)));
    for (let taps = 0; taps < maxTapsForDot && !watcher.hasDone; taps++) {
      const keys = keysOnDisplay().filter(key => !tried.has(key));
      const others = keys.filter(key => !exits.test(key.name) && !explaining.test(placeOf(key)));
      const likely = others.filter(key => promising.test(placeOf(key)));
      const choice = [keys.filter(isLit), likely, others].find(list => list.length);
      if (!choice) break;
      const key = chance.pick(choice);
      tried.add(key);
      await this.tap(key);
    }
    await this.goHome();
    const isInVain = !watcher.hasDone && litKeys().some(key => placeOf(key) === place);
    failedLooks.set(place, isInVain ? (failedLooks.get(place) ?? 0) + 1 : 0);
    if (failedLooks.get(place) === maxFailedLooks && !isExpected(place, redDots)) {
      this.watcher.fail(`The red dot on ${place} leads to nothing to take or to do`);
    }
  }

  /** Lines up all teams that march together, and fights. */
  private async fight(): Promise<void> {
    const find = (name: string) => UIMgr.instance.getProxyByName('HeroFormation')?.ui?.com.find(name);
    const { watcher } = this;
    const { tips } = watcher;
    tips.length = 0;
    const tapIfThere = async (key: UIObject | undefined) => {
      if (key?.shown && isOnTop(key)) await this.tap(key);
    };
    const teams = find('list_type') as List | undefined;
    for (const index of teams?.children.keys() ?? []) {
      await tapIfThere(teams?.children[index]);
      if (!find('btn_fight')?.shown) continue;
      // It hears one tap in two seconds.
      await this.watcher.settle(2000);
      await tapIfThere(find('btn_auto'));
      await tapIfThere(find('btn_save'));
    }
    const begin = find('btn_fight');
    if (!begin || !isOnTop(begin)) return;
    watcher.hasDone = false;
    await this.tap(begin);
    await this.watcher.settle(1000);
    const told = tips.join(', ');
    if (!watcher.hasDone && !isExpected(told, noBattles)) this.watcher.fail(`No battle begins: ${told}`);
  }

  private async tap(key: UIObject): Promise<void> {
    await this.touch(key);
    await this.watcher.settle(pause);
  }

  /** Taps again before the server has answered, and sometimes loses the answer. */
  private async tapTwice(key: UIObject): Promise<void> {
    const { chance, client, line } = this;
    this.watcher.trail.push('twice');
    this.watcher.hasTappedTwice = true;
    if (!chance.below(4)) line.onLostAnswer = () => client.loseConnection();
    line.hold();
    await this.touch(key);
    await client.pass(frame * (1 + chance.below(10)));
    if (isOnTop(key)) tapAt(middleOf(key).x, middleOf(key).y);
    await client.pass(frame * 4);
    line.release();
    await this.watcher.settle(pause);
    line.onLostAnswer = undefined;
  }

  private async touch(key: UIObject): Promise<void> {
    const { x, y } = middleOf(key);
    for (let frames = 0; root.isTooSoon(x, y) && frames < 20; frames++) await clock.turnAndLoad(frame);
    this.watcher.trail.push(placeOf(key));
    this.taps++;
    this.watcher.stage = `seed ${this.seed}, ${this.kind} player, tap ${this.taps}`;
    tapAt(x, y);
  }

  /** The device sleeps for a while, often until a moment before something begins. */
  private async sleep(): Promise<void> {
    const { chance } = this;
    const { now } = clock;
    FW.FWEvent.dispatchOnHide();
    if (chance.below(2)) {
      const today = Math.floor((now + timeZone) / day) * day - timeZone;
      const next = today + chance.pick(eventHours) * hour;
      clock.now = (next > now + wakeLead ? next : next + day) - wakeLead;
    } else {
      clock.now += chance.pick([hour, 6 * hour, day, 2 * day, 8 * day, 33 * day]) + chance.below(hour);
    }
    this.watcher.trail.push(new Date(clock.now + timeZone).toISOString().slice(0, 16));
    FW.FWEvent.dispatchOnShow();
    await this.watcher.settle(2 * wakeLead);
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
    for (let taps = 0; taps < maxTapsHome && this.screen; taps++) {
      const { screen } = this;
      // Some are busy for a while, such as a wheel that eventHours.
      if (taps > 10) await this.watcher.settle(1000);
      const close = (screen.ui as { getCloseBtn?(): UIObject | undefined } | undefined)?.getCloseBtn?.();
      const keys = keysOnDisplay();
      const ranked = keys.map(key => {
        const name = placeOf(key);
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
      this.watcher.fail(`${screen.className} can't be left`);
      UIMgr.instance.unLoadAll();
      await this.watcher.settle();
    }
    const city = UIMgr.instance.getProxyByName('MainUIBottom')?.ui?.com.find('btn_main_city');
    if (city && isOnTop(city)) await this.tap(city);
  }

  /** Taps where nothing but the dimmed ground lies, if there is such a place. */
  private async tapBeside({ className }: AnyProxy): Promise<void> {
    this.watcher.trail.push(`beside ${className}`);
    const background = UIMgrConfig.instance.getBackground();
    const x = displaySize.width / 2;
    const y = [5, displaySize.height - 5].find(y => root.hitTest(x, y) === background);
    if (y !== undefined) tapAt(x, y);
    await this.watcher.settle(pause);
  }
}

function placeOf(key: UIObject): string {
  const screen = UIMgr.instance
    .getAllRunning()
    .find(({ ui }) => ui?.com && [...key.selfAndParents()].includes(ui.com));
  return `${screen?.className ?? ''}: ${nameOf(key)}`;
}

/** Whether a key is on the bars that stay around all main screens. */
function isOfBars(key: UIObject): boolean {
  const bars = UIMgr.instance.getAllRunning().filter(({ className }) => className.startsWith('MainUI'));
  return bars.some(({ ui }) => ui && [...key.selfAndParents()].includes(ui.com));
}

/** The lower, the sooner a player taps on it. */
function likingOf(name: string): number {
  return promising.test(name) ? -2 : explaining.test(name) ? 3 : 0;
}
