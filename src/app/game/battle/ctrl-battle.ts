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
 * The door through which every feature hands over a battle that the server has decided, and behind which its result is
 * shown:
 *
 * ```ts
 * const answer = await DI.Net.send(new RequestStartBattle({ stageRefId }));
 * if (answer) DI.CtrlMgr.CtrlBattle.enterBattle({ report: answer.report });
 * ```
 *
 * A battle goes on when the player looks at something else. `battleMgr` knows which ones still do.
 */
export class CtrlBattle extends CtrlBehavior {
  declare static readonly instance: CtrlBattle;

  /** When the battle on the screen was entered, by the server's clock in milliseconds. */
  enterBattleTime = 0;

  /** The battle that the player is likely to begin. */
  readonly next = new NextBattle();
  private readonly _battle = this.createUI(SceneBattleNew);
  readonly allBattleBuff = this.createUI(AllBattleBuff);
  private readonly _battleWin = this.createUI(BattleWin);
  private readonly _battleFail = this.createUI(BattleFail);
  /** Who has done how much in a battle. Every result leads to it. */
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
    this.listen(DI.DIEvent, DIEventType.SERVER_CLOSE, this.forgetResults);
  }

  override destroy(): void {
    this.forgetResults();
    this.battleMgr.destroy();
    super.destroy();
  }

  // ---- Battles

  get battleMgr(): BattleMgr {
    return BattleMgr.instance;
  }

  /** What the battle screen was opened with, also while it still loads. */
  get opened(): BattleEnterParam | undefined {
    return this._battle.isLoad ? this._battle.initParams : undefined;
  }

  /** Shows a battle, or lets it run unseen when it says so. Its result comes when its time is over. */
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
    this.next.taken();
    this._battle.load(battle);
  }

  /** Closes the battle screen. The battle goes on. */
  closeBattle(): void {
    if (this._battle.isLoad) this._battle.unload();
    DI.CtrlMgr.CtrlAudio.stopMusic();
    DI.CtrlMgr.CtrlAudio.playMainWorldBgm();
  }

  // ---- Results. Each kind of screen shows one after another, and calls the second operation when it has closed or
  // could not be opened.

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

  /** For victories after which the next stage can follow by itself. */
  addBattlePoolWin(paramsInfo: BattleEnterParam, battleType: enumBattleType): void {
    this._poolList.add({ battleType, paramsInfo });
  }

  showPoolWin(): Promise<void> {
    return this._poolList.next();
  }

  showBattlePool(battleType: enumBattleType, battle: BattleEnterParam): void {
    modeOf(battleType).showPoolWin?.(battle);
  }

  /** Shows at once how a battle of the arena has ended. */
  showBattleArenaEnd(battle: Pick<BattleEnterParam, 'report' | 'arenaInfo'>, isWin: boolean): void {
    this._battleArenaEnd.load([battle, isWin]);
  }

  /** Nobody who plays next wants to see them. */
  private forgetResults(): void {
    const queues = [this._winPool, this._failPool, this._towerPool, this._towerPoolCamp, this._poolList];
    for (const queue of queues) queue.clear();
  }
}

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlBattle: CtrlBattle;
  }
}
