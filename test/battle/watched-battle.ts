/*
 * Plays a battle replay on a component of the display's size, driven frame by frame through
 * passFrame. prepareBattles comes first, because it creates the services and preloads the tables.
 * After begin has started the replay, pass, until and toEnd advance it. The PLAYER_END event sets
 * the flag that toEnd waits for, and leave ends the subscription before it destroys the replay and
 * its display.
 */
import { UIExtendMgr } from '#app/base/ui-extend-mgr';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { BattleEnterParam } from '#app/game/battle/battle-enter-param';
import { BattleECS } from '#app/game/battle/replay/battle-ecs';
import { loadBattleNeeds } from '#app/game/battle/replay/battle-needs';
import type { BattleHeroECSEntity } from '#app/game/battle/replay/units/battle-hero-ecs-entity';
import { frames, setDeviceTime } from '#platform/time/time';
import { Component } from '#platform/ui/component';
import { displaySize } from '#platform/ui/display-size';
import { clock } from '#test/headless/clock';
import { createServices } from '#test/headless/create-services';

const tables = [
  'skillEffectRef',
  'skillBuffRef',
  'skillEffResRef',
  'attributeRef',
  'fightRoundRef',
  'magicCubeRef',
  'skyBookPloyRef',
  'skyBookConfigRef',
] as const;

/** Loads what the battle screen needs. */
export async function prepareBattles(): Promise<void> {
  createServices();
  UIExtendMgr.initUIExtend();
  // Device time now follows the frame clock, the same source that sets the server time on the next
  // line.
  setDeviceTime(() => frames.now);
  DI.ModelMgr.ModelTime.setServerTimeByPlayerEnter(frames.now);
  await DI.Ref.initAsync();
  for (const name of tables) await DI.Ref[`RefMgr${name}`].preloadRef();
  await clock.during(loadBattleNeeds());
}

/** Runs one frame and lets pending loads finish. */
export async function passFrame(time: number): Promise<void> {
  frames.turn(time);
  // Yields to the event loop, so that promise callbacks and finished I/O can run before the next
  // frame.
  await new Promise(setImmediate);
}

/**
 * A battle on screen. Time passes only when the test advances it:
 *
 * ```ts
 * const battle = await WatchedBattle.begin({ report });
 * await battle.toEnd();
 * expect(battle.fighter(3).isDie()).toBe(true);
 * battle.leave();
 * ```
 */
export class WatchedBattle {
  /** Set when the replay has ended. */
  hasEnded = false;

  private constructor(
    readonly replay: BattleECS,
    private readonly display: Component,
  ) {
    // Subscribes before the replay is initialised, so an end during loading would be noticed too.
    DI.DIEvent.addEvent(DIEventType.PLAYER_END, this, this.end);
  }

  static async begin(param: BattleEnterParam): Promise<WatchedBattle> {
    const display = new Component();
    display.setSize(displaySize.width, displaySize.height);
    const battle = new WatchedBattle(new BattleECS(), display);
    DI.CtrlMgr.CtrlBattle.enterBattleTime = frames.now;
    await battle.replay.initWrap(display, param);
    return battle;
  }

  fighter(id: number): BattleHeroECSEntity {
    return this.replay.ecs.entityMgr.get(`${id}`) as BattleHeroECSEntity;
  }

  /** Fill of a fighter's HP bar, from 0 to 1. */
  lifeOf(id: number): number {
    return this.fighter(id).view.armyHeroCom.tm('com.group.hp.g_hp').scaleX;
  }

  async pass(milliseconds: number, frame = 20): Promise<void> {
    // Only whole frames run, so time is rounded up: 50 ms in frames of 20 takes three frames, or
    // 60 ms.
    for (let passed = 0; passed < milliseconds; passed += frame) await passFrame(frame);
  }

  async until(condition: () => unknown, frame = 20): Promise<void> {
    // Tests before the first frame, so a condition that already holds costs no time. There is no
    // timeout: the condition has to come true eventually.
    while (!condition()) await passFrame(frame);
  }

  toEnd(frame?: number): Promise<void> {
    return this.until(() => this.hasEnded, frame);
  }

  leave(): void {
    DI.DIEvent.removeEvent(DIEventType.PLAYER_END, this, this.end);
    this.replay.destroy();
    this.display.destroy();
  }

  private end(): void {
    this.hasEnded = true;
  }
}
