import { vi } from 'vitest';
import { DI } from '#app/controller/di';
import type { BattleEnterParam } from '#app/game/battle/battle-enter-param';
import { Log } from '#framework/log';
import { UIMgr } from '#framework/ui/ui-mgr';
import type { Player } from '#sandbox/core/player';
import { readAll } from '#test/flows/in-page';
import { clock } from '#test/headless/clock';
import { differencesOf } from './compare';
import type { ConnectionProxy } from './connection-proxy';
import { isExpected, logged, refusals, repeated } from './exceptions';

/** Milliseconds of a frame, and how many of them a screen or an answer may take. */
export const frame = 40;
const maxFrames = 1500;
/** Milliseconds after a battle. */
const pause = 200;

/** Looks for faults while a player taps. */
export class Watcher {
  /** All faults by what is wrong. */
  readonly faults = new Map<string, string>();
  /** Called for each new fault. */
  onFault: (fault: string) => void = () => {};
  /** Who plays, and how far he is. */
  stage = '';
  /** What the player has done since he last was at home. */
  trail: string[] = [];
  /** What the player was told since he last lined up a team. */
  readonly tips: string[] = [];
  /** Whether the player has achieved something since he last followed a red dot or lined up a team. */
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

  /** Lets time pass until nothing loads any more, and at least so many milliseconds. */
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
      if (battle.justWatch) continue;
      this.trail.push('battle');
      battleMgr.addReport(battle);
      await clock.during(battleMgr.reqBattleEnd(battle));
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

  /** Compares what client and server have. */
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
