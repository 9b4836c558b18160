import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { enumBattleType } from '#app/enum/battle-type';
import type { BattleEnterParam } from './battle-enter-param';
import { modeOf } from './battle-modes';
import { BattleMgr } from './entry/battle-mgr';
import { ResultQueue } from './entry/result-queue';
import { fightTypeOf } from './fight-type';
import { AllBattleBuff } from './results/all-battle-buff';
import { BattleCount } from './results/battle-count';
import { BattleFail } from './results/battle-fail';
import { BattleWin } from './results/battle-win';
import { NextBattle } from './scene/next-battle';
import { SceneBattleNew } from './scene/scene-battle-new';

interface PoolEntry {
  battleType: enumBattleType;
  paramsInfo: BattleEnterParam;
}

/**
 * Shows battles that the server has simulated, and their results:
 *
 * ```ts
 * const answer = await DI.Net.send(new RequestStartBattle({ stageRefId }));
 * if (answer) DI.CtrlMgr.CtrlBattle.enterBattle({ report: answer.report });
 * ```
 *
 * Battles continue in the background when the player leaves them. `battleMgr` lists the running ones.
 */
export class CtrlBattle extends CtrlBehavior {
  declare static readonly instance: CtrlBattle;

  /** Server time in milliseconds when the shown battle was entered. */
  enterBattleTime = 0;

  /** Preloads the battle that the player will probably start next. */
  readonly next = new NextBattle();
  private readonly _battle = this.createUI(SceneBattleNew);
  readonly allBattleBuff = this.createUI(AllBattleBuff);
  private readonly _battleWin = this.createUI(BattleWin);
  private readonly _battleFail = this.createUI(BattleFail);
  /** Statistics of all fighters. Every result screen has a button for it. */
  readonly battleCount = this.createUI(BattleCount);

  private readonly _winPool = new ResultQueue<BattleEnterParam>(battle => this._battleWin.load(battle));
  private readonly _failPool = new ResultQueue<BattleEnterParam>(battle => this._battleFail.load(battle));
  private readonly _towerPool = new ResultQueue<BattleEnterParam>(battle =>
    this._battleTowerWin.load(battle),
  );
  private readonly _towerPoolCamp = new ResultQueue<BattleEnterParam>(battle =>
    this._battleTowerWinCamp.load(battle),
  );
  private readonly _poolList = new ResultQueue<PoolEntry>(({ battleType, paramsInfo }) =>
    this.showBattlePool(battleType, paramsInfo),
  );

  override async enter(): Promise<void> {
    await super.enter();
    this.listen(DI.DIEvent, DIEventType.SERVER_CLOSE, this.clearResults);
  }

  override destroy(): void {
    this.clearResults();
    this.battleMgr.destroy();
    super.destroy();
  }

  // ---- Battles

  get battleMgr(): BattleMgr {
    return BattleMgr.instance;
  }

  /** Parameters of the battle screen, also while it is loading. `undefined` if it is closed. */
  get opened(): BattleEnterParam | undefined {
    return this._battle.isLoad ? this._battle.initParams : undefined;
  }

  /** Shows a battle, or runs it in the background with `autoHide`. The result screen opens at its end. */
  enterBattle(battle: BattleEnterParam): void {
    this.battleMgr.addReport(battle);
    if (battle.autoHide) {
      const { hasResult = true } = modeOf(fightTypeOf(battle));
      if (hasResult) DI.showTipFW('战斗正在进行，稍后便有结果');
      return;
    }
    battle.autoHide = false;
    this.enterBattleTime = DI.ModelMgr.ModelTime.millisecondServerTime;
    DI.CtrlMgr.CtrlTip.hideTips();
    this.next.reset();
    this._battle.load(battle);
  }

  /** Closes the battle screen. The battle continues in the background. */
  closeBattle(): void {
    if (this._battle.isLoad) this._battle.unload();
    DI.CtrlMgr.CtrlAudio.stopMusic();
    DI.CtrlMgr.CtrlAudio.playMainWorldBgm();
  }

  // ---- Results. Each kind of result screen has a queue: `add…` appends a result, `show…` opens the next one. Screens
  // call `show…` when they have closed or failed to open.

  addBattleWin(battle: BattleEnterParam): void {
    this._winPool.add(battle);
  }

  showBattleWin(): Promise<void> {
    return this._winPool.next();
  }

  addBattleFail(battle: BattleEnterParam): void {
    this._failPool.add(battle);
  }

  showBattleFail(): Promise<void> {
    return this._failPool.next();
  }

  addTowerWin(battle: BattleEnterParam): void {
    this._towerPool.add(battle);
  }

  showTowerWin(): Promise<void> {
    return this._towerPool.next();
  }

  addTowerWinCamp(battle: BattleEnterParam): void {
    this._towerPoolCamp.add(battle);
  }

  showTowerWinCamp(): Promise<void> {
    return this._towerPoolCamp.next();
  }

  /** Queues the victory screen of a battle that can be followed by the next stage automatically. */
  addBattlePoolWin(paramsInfo: BattleEnterParam, battleType: enumBattleType): void {
    this._poolList.add({ battleType, paramsInfo });
  }

  showPoolWin(): Promise<void> {
    return this._poolList.next();
  }

  showBattlePool(battleType: enumBattleType, battle: BattleEnterParam): void {
    modeOf(battleType).showPoolWin?.(battle);
  }

  /** Opens the result of an arena battle, without a queue. */
  showBattleArenaEnd(battle: Pick<BattleEnterParam, 'report' | 'arenaInfo'>, isWin: boolean): void {
    this._battleArenaEnd.load([battle, isWin]);
  }

  /** Drops pending results, so that the next player who logs in doesn't see them. */
  private clearResults(): void {
    const queues = [this._winPool, this._failPool, this._towerPool, this._towerPoolCamp, this._poolList];
    for (const queue of queues) queue.clear();
  }
}

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlBattle: CtrlBattle;
  }
}
