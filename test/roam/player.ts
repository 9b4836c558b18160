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
import { isOnTop } from '#test/headless/buttons';
import { Client } from '#test/headless/client';
import { clock } from '#test/headless/clock';
import { middleOf, tapAt } from '#test/headless/display';
import { buttonsOnDisplay, exits, explaining, isLit, nameOf, promising } from './buttons';
import { ConnectionProxy } from './connection-proxy';
import { isExpected, noBattles, redDots } from './exceptions';
import { type PlayerKind, playerKinds } from './player-kinds';
import { frame, Watcher } from './watcher';

type FunctionName = keyof typeof eCARD_FUNCTION_TYPE;

const features = Object.values(import.meta.glob('../../src/features/*/index.ts'));

/** Maximum number of taps to return to the city. */
const maxTapsHome = 40;
/** Maximum number of taps to find what a red dot stands for. */
const maxTapsForDot = 25;
/** Milliseconds between taps. */
const pause = 200;

/** Milliseconds in which the city's bars ignore a second tap. */
const barCooldown = 400;
/** Number of failed searches after which a red dot counts as a fault. */
const maxFailedLooks = 4;

const words = ['', '1', '10', '99999', '玄德', '桃园三结义，不求同年同月同日生', '#$%<b>{0}'];
/** Hours of the day at which events begin or end. */
const eventHours = [0, 0, 0, 5, 10, 12, 18, 20, 21, 22];
const timeZone = 8 * hour;
/** Milliseconds before such an hour at which the device wakes up. */
const wakeLead = 5000;

/** Taps at random to find faults. The same seed repeats the same taps. */
export class RandomPlayer {
  readonly watcher: Watcher;
  private taps = 0;
  private kind: PlayerKind = 'new';
  private readonly uses = new Map<string, number>();
  /** Number of failed searches for each red dot since its last success. */
  private readonly failedLooks = new Map<string, number>();
  private readonly random: Random;
  /** Remaining rows of `getAwayRef` and events to open. Both are refilled in random order when empty. */
  private ways: number[] = [];
  private events: FunctionName[] = [];
  /** The server's state of the player. */
  private readonly player: Player;

  private constructor(
    private readonly client: Client,
    private readonly connection: ConnectionProxy,
    private readonly seed: number,
  ) {
    this.random = new Random(seed);
    this.player = client.world.allPlayers().find(({ connection }) => connection)!;
    this.watcher = new Watcher(this.player, connection);
  }

  static async start(seed: number, hasLargeIds: boolean): Promise<RandomPlayer> {
    // Separate from the player's own random numbers: how many the client uses depends on when pictures finish.
    const random = new Random(seed);
    vi.spyOn(Math, 'random').mockImplementation(() => random.below(2 ** 32) / 2 ** 32);
    const client = await Client.start('*');
    const connection = new ConnectionProxy(client.world, hasLargeIds);
    await client.enterCity();
    await Promise.all(features.map(load => load()));
    return new RandomPlayer(client, connection, seed);
  }

  /** Turns the new player into one of the other kinds. */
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

  // ---- Actions

  private async visit(): Promise<void> {
    this.watcher.trail = [];
    const { random } = this;
    const kind = random.below(12);
    if (kind < 2) await this.followDot();
    else if (kind < 5) await this.openEvent(this.nextEvent());
    else if (kind < 11) await this.open(this.nextWay());
    for (let left = 3 + random.below(25); left > 0; left--) {
      if (!random.below(60)) await this.sleep();
      if (!random.below(60)) this.client.loseConnection();
      if (!(await this.tapAnything())) break;
    }
    await this.goHome();
    this.watcher.compare();
  }

  private nextWay(): number {
    if (!this.ways.length) {
      const built = DI.Ref.RefMgrgetAwayRef.getRefAll().filter(({ jumpClass }) => jumpTarget(jumpClass));
      this.ways = this.random.pickSome(built.map(({ id }) => id));
    }
    return this.ways.pop()!;
  }

  private nextEvent(): FunctionName {
    if (!this.events.length) {
      const activities = Object.values(this.client.world.rules.activities);
      this.events = this.random.pickSome(activities.flatMap(activity => buttonOf(activity) ?? []));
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

  /** Starts an event on the server if possible, and opens it like its button does. */
  private async openEvent(name: FunctionName): Promise<void> {
    const { world } = this.client;
    const open = jumpTarget(eCARD_FUNCTION_TYPE[name]);
    try {
      if (open) world.change(() => openEvent(world, name, 1 + this.random.below(10)));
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

  /** Taps a button that was used rarely. Returns false if there is none. */
  private async tapAnything(): Promise<boolean> {
    const { random, uses } = this;
    const buttons = buttonsOnDisplay();
    if (!buttons.length) return false;
    const ranked = buttons.map(button => {
      const name = placeOf(button);
      const rank =
        (uses.get(name) ?? 0) + priorityOf(name) + (exits.test(button.name) ? 4 : 0) + random.below(4);
      return { button, name, rank };
    });
    const { button, name } = ranked.reduce((best, other) => (other.rank < best.rank ? other : best));
    uses.set(name, (uses.get(name) ?? 0) + 1);
    if (button instanceof TextInput) button.type(random.pick(words));
    if (name.startsWith('HeroFormation') && random.below(2)) await this.fight();
    else if (random.below(8)) await this.tap(button);
    else await this.tapTwice(button);
    return true;
  }

  /** Follows a red dot in the city and looks for something to claim or do. Fails only after several attempts. */
  private async followDot(): Promise<void> {
    const { random, failedLooks, watcher } = this;
    const litButtons = () => buttonsOnDisplay().filter(isLit);
    const atHome = new Set(litButtons());
    if (!atHome.size) return;
    const dot = random.pick([...atHome]);
    const place = placeOf(dot);
    watcher.hasDone = false;
    await this.watcher.settle(barCooldown);
    await this.tap(dot);
    const tried = new Set<UIObject>(
      buttonsOnDisplay().filter(button => atHome.has(button) || isOfBars(button)),
    );
    for (let taps = 0; taps < maxTapsForDot && !watcher.hasDone; taps++) {
      const buttons = buttonsOnDisplay().filter(button => !tried.has(button));
      const others = buttons.filter(button => !exits.test(button.name) && !explaining.test(placeOf(button)));
      const likely = others.filter(button => promising.test(placeOf(button)));
      const choice = [buttons.filter(isLit), likely, others].find(list => list.length);
      if (!choice) break;
      const button = random.pick(choice);
      tried.add(button);
      await this.tap(button);
    }
    await this.goHome();
    const isInVain = !watcher.hasDone && litButtons().some(button => placeOf(button) === place);
    failedLooks.set(place, isInVain ? (failedLooks.get(place) ?? 0) + 1 : 0);
    if (failedLooks.get(place) === maxFailedLooks && !isExpected(place, redDots)) {
      this.watcher.fail(`The red dot on ${place} leads to nothing to take or to do`);
    }
  }

  /** Sets all teams of the formation screen and starts the battle. */
  private async fight(): Promise<void> {
    const find = (name: string) => UIMgr.instance.getProxyByName('HeroFormation')?.ui?.com.find(name);
    const { watcher } = this;
    const { tips } = watcher;
    tips.length = 0;
    const tapIfThere = async (button: UIObject | undefined) => {
      if (button?.shown && isOnTop(button)) await this.tap(button);
    };
    const teams = find('list_type') as List | undefined;
    for (const index of teams?.children.keys() ?? []) {
      await tapIfThere(teams?.children[index]);
      if (!find('btn_fight')?.shown) continue;
      // The button has a cooldown of two seconds.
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

  private async tap(button: UIObject): Promise<void> {
    await this.touch(button);
    await this.watcher.settle(pause);
  }

  /** Taps twice before the server answers, and sometimes drops the answer. */
  private async tapTwice(button: UIObject): Promise<void> {
    const { random, client, connection } = this;
    this.watcher.trail.push('twice');
    this.watcher.hasTappedTwice = true;
    if (!random.below(4)) connection.onLostAnswer = () => client.loseConnection();
    connection.hold();
    await this.touch(button);
    await client.pass(frame * (1 + random.below(10)));
    if (isOnTop(button)) tapAt(middleOf(button).x, middleOf(button).y);
    await client.pass(frame * 4);
    connection.release();
    await this.watcher.settle(pause);
    connection.onLostAnswer = undefined;
  }

  private async touch(button: UIObject): Promise<void> {
    const { x, y } = middleOf(button);
    for (let frames = 0; root.isTooSoon(x, y) && frames < 20; frames++) await clock.turnAndLoad(frame);
    this.watcher.trail.push(placeOf(button));
    this.taps++;
    this.watcher.stage = `seed ${this.seed}, ${this.kind} player, tap ${this.taps}`;
    tapAt(x, y);
  }

  /** Lets the device sleep, in half of the cases until shortly before events begin. */
  private async sleep(): Promise<void> {
    const { random } = this;
    const { now } = clock;
    FW.FWEvent.dispatchOnHide();
    if (random.below(2)) {
      const today = Math.floor((now + timeZone) / day) * day - timeZone;
      const next = today + random.pick(eventHours) * hour;
      clock.now = (next > now + wakeLead ? next : next + day) - wakeLead;
    } else {
      clock.now += random.pick([hour, 6 * hour, day, 2 * day, 8 * day, 33 * day]) + random.below(hour);
    }
    this.watcher.trail.push(new Date(clock.now + timeZone).toISOString().slice(0, 16));
    FW.FWEvent.dispatchOnShow();
    await this.watcher.settle(2 * wakeLead);
  }

  // ---- Return to the city

  private get screen(): AnyProxy | undefined {
    return UIMgr.instance
      .getAllRunning()
      .filter(proxy => proxy.isLoad && !proxy.getIsRedsident() && proxy.className !== 'MainCity')
      .at(-1);
  }

  /** Closes all screens with their buttons, as a player would. */
  private async goHome(): Promise<void> {
    const tries = new Map<string, number>();
    for (let taps = 0; taps < maxTapsHome && this.screen; taps++) {
      const { screen } = this;
      // Some screens can't be closed for a while, for example during an animation.
      if (taps > 10) await this.watcher.settle(1000);
      const close = (screen.ui as { getCloseBtn?(): UIObject | undefined } | undefined)?.getCloseBtn?.();
      const buttons = buttonsOnDisplay();
      const ranked = buttons.map(button => {
        const name = placeOf(button);
        const isExit = exits.test(button.name) || /确定|sure/.test(name);
        const rank = 3 * (tries.get(name) ?? 0) + (button === close ? 0 : isExit ? 1 : 10);
        return { button, name, rank };
      });
      const beside = `beside ${screen.className}`;
      const best = ranked.reduce((best, other) => (other.rank < best.rank ? other : best), {
        button: undefined as UIObject | undefined,
        name: beside,
        rank: 3 * (tries.get(beside) ?? 0) + 2,
      });
      tries.set(best.name, (tries.get(best.name) ?? 0) + 1);
      if (best.button) await this.tap(best.button);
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

  /** Taps the dimmed background beside a dialog, if any is visible. */
  private async tapBeside({ className }: AnyProxy): Promise<void> {
    this.watcher.trail.push(`beside ${className}`);
    const background = UIMgrConfig.instance.getBackground();
    const x = displaySize.width / 2;
    const y = [5, displaySize.height - 5].find(y => root.hitTest(x, y) === background);
    if (y !== undefined) tapAt(x, y);
    await this.watcher.settle(pause);
  }
}

function placeOf(button: UIObject): string {
  const screen = UIMgr.instance
    .getAllRunning()
    .find(({ ui }) => ui?.com && [...button.selfAndParents()].includes(ui.com));
  return `${screen?.className ?? ''}: ${nameOf(button)}`;
}

/** Whether a button is on the bars around the main screens. */
function isOfBars(button: UIObject): boolean {
  const bars = UIMgr.instance.getAllRunning().filter(({ className }) => className.startsWith('MainUI'));
  return bars.some(({ ui }) => ui && [...button.selfAndParents()].includes(ui.com));
}

/** Lower values are tapped sooner. */
function priorityOf(name: string): number {
  return promising.test(name) ? -2 : explaining.test(name) ? 3 : 0;
}
