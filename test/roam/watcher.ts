import { vi } from 'vitest';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { BattleEnterParam } from '#app/game/battle/battle-enter-param';
import { Log } from '#framework/log';
import { UIMgr } from '#framework/ui/ui-mgr';
import type { Player } from '#sandbox/core/player';
import { readAll } from '#test/flows/in-page';
import { clock } from '#test/headless/clock';
import { differencesOf } from './compare';
import type { ConnectionProxy } from './connection-proxy';
import { isExpected, logged, refusals, repeated } from './exceptions';

/** Milliseconds of a frame, and the maximum number of frames for a screen or an answer. */
export const frame = 40;
const maxFrames = 1500;
/** Milliseconds to wait after a battle. */
const pause = 200;

/** Detects faults while a player taps. */
export class Watcher {
  /** Faults with their details, by message. */
  readonly faults = new Map<string, string>();
  onFault: (fault: string) => void = () => {};
  /** Seed, kind of player and number of taps, for the report. */
  stage = '';
  /** The player's actions since the last return to the city. */
  trail: string[] = [];
  /** Tips since the last battle was prepared. */
  readonly tips: string[] = [];
  /** Whether the player has changed anything or fought since this was last reset. */
  hasDone = false;
  /** Set before a second tap on the same button. */
  hasTappedTwice = false;

  private readonly battles: BattleEnterParam[] = [];

  constructor(
    private readonly player: Player,
    private readonly connection: ConnectionProxy,
  ) {
    this.watch();
  }

  /** Runs frames until nothing loads, and for at least `least` milliseconds. Then checks for faults. */
  async settle(least = 0): Promise<void> {
    const { instance } = UIMgr;
    const isBusy = () =>
      instance.isWorking() || instance.taskQueue.getIsRunning() || DI.CtrlMgr.CtrlLoading.isLoading();
    let frames = 0;
    for (; frames < maxFrames && (frames * frame < least || isBusy()); frames++)
      await clock.turnAndLoad(frame);
    if (frames >= maxFrames) this.fail('Something loads without an end');
    await this.endBattles();
    this.checkAnswers();
    this.checkTexts();
  }

  private async endBattles(): Promise<void> {
    const { battleMgr } = DI.CtrlMgr.CtrlBattle;
    for (const battle of this.battles.splice(0)) {
      this.hasDone = true;
      if (!battle.justWatch) {
        this.trail.push('battle');
        battleMgr.addReport(battle);
        await clock.during(battleMgr.reqBattleEnd(battle));
      }
      // The battle screen was never open, but other screens wait for its end.
      DI.DIEvent.dispatchEvent(DIEventType.BATTLE_OUT);
      await this.settle(pause);
    }
  }

  private checkAnswers(): void {
    const answers = this.connection.answers.splice(0);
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

  /** Reports records that differ between client and server. */
  compare(): void {
    this.player.world.flush();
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
    Object.assign(this.player.world, { log: fail });
  }

  fail(what: string, detail = ''): void {
    if (this.faults.has(what)) return;
    const trail = this.trail.slice(-8).join(' > ');
    const fault = `${what} ${detail}\n  ${this.stage}: ${trail}`;
    this.faults.set(what, fault);
    this.onFault(fault);
  }
}

function describe(value: unknown): string {
  if (value instanceof Error) return (value.stack ?? value.message).split('\n').slice(0, 6).join('\n  ');
  return typeof value === 'object' ? (JSON.stringify(value)?.slice(0, 200) ?? '') : String(value);
}
