import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { enumBattleType } from '#app/enum/battle-type';
import { ScriptObject } from '#framework/script-object';
import { ToolSet } from '#framework/tool-set';
import type { BattleEnterParam } from '../battle-enter-param';
import { countingAsOne, modeOf } from '../battle-modes';
import { fightTypeOf } from '../fight-type';
import { isWinner } from './outcome';

/** How often hidden battles are asked whether they are over, in milliseconds. */
const checkInterval = 1000;
/** The one part of the guide in which results are shown. */
const guideWithResults = 1000;

/**
 * Knows the battles that are still being fought, one of each kind, whether the player watches them or not. When one is
 * over, it tells the server and shows the result.
 *
 * ```ts
 * // Back into the battle that still runs, or else a new one:
 * if (!DI.CtrlMgr.CtrlBattle.battleMgr.checkIsCombat(stageRefId, true)) this.startBattle(stageRefId);
 * ```
 */
export class BattleMgr extends ScriptObject {
  private static current: BattleMgr | undefined;

  /** The kind of battle on the screen. */
  curShowBattleType: enumBattleType | undefined;

  /** Nothing while nobody plays. */
  private _allBattle: Map<enumBattleType, BattleEnterParam> | undefined;
  private toolSet: ToolSet | undefined;
  /** Battles of whose end the server has been told but has not answered yet. */
  private readonly ending = new Set<BattleEnterParam>();

  /** There is a new one for every play. */
  static get instance(): BattleMgr {
    if (!BattleMgr.current?.isValid) BattleMgr.current = new BattleMgr();
    return BattleMgr.current;
  }

  /** Called when play begins. */
  init(): void {
    this._allBattle = new Map();
    DI.DIEvent.addEvent(DIEventType.SERVER_CLOSE, this, this.destroy);
  }

  override destroy(): void {
    DI.DIEvent.removeEvent(DIEventType.SERVER_CLOSE, this, this.destroy);
    this.stopChecking();
    this._allBattle = undefined;
    this.curShowBattleType = undefined;
    super.destroy();
  }

  // ---- Which battles there are

  /** Keeps a battle in place of the one of its kind so far. The player's own don't give way to those of the past. */
  addReport(battle: BattleEnterParam): void {
    const { report, extraReport } = battle;
    if (extraReport?.length) battle.chain ??= [report, ...extraReport];
    const type = this.getFightType(battle);
    if (!battle.justWatch || this.isOnlyWatched(type)) this._allBattle?.set(type, battle);
    if (this.toolSet) return;
    this.toolSet = ToolSet.createToolSet();
    this.toolSet.addTimer(checkInterval, this.checkEnd, this);
  }

  removeReport(type: enumBattleType): void {
    this._allBattle?.delete(type);
  }

  getCombatByType(type: enumBattleType): BattleEnterParam | undefined {
    return [...countingAsOne(type)].map(kind => this._allBattle?.get(kind)).find(battle => battle);
  }

  getFightType(battle: BattleEnterParam): enumBattleType {
    return fightTypeOf(battle);
  }

  /** Whether a feature goes on to its next battle by itself. */
  getIsAutoBattle(type: enumBattleType): boolean {
    return modeOf(type).isAuto?.() ?? false;
  }

  // ---- Back into a battle

  /**
   * Whether a battle of a stage's kind still runs.
   *
   * @param reenter - brings it back onto the screen
   */
  checkIsCombat(stageRefId: number | undefined, reenter = false): boolean {
    const type = stageRefId ? DI.Ref.getStageRefByRefId(stageRefId)?.fightType : undefined;
    return type !== undefined && this.checkIsCombatByType(type, reenter);
  }

  checkIsCombatByType(type: enumBattleType, reenter = true): boolean {
    const battle = this.getCombatByType(type);
    if (!battle) return false;
    if (reenter && !this.isOnScreen(type)) this.reenter(battle);
    return true;
  }

  /** Goes back into a battle of a duel, if one still runs. */
  checkIsCombatPeakDuel(type: enumBattleType | undefined): boolean {
    const battle = type ? this.getCombatByType(type) : undefined;
    if (!battle) return false;
    battle.isMidEnter = true;
    DI.CtrlMgr.CtrlBattle.enterBattle(battle);
    return true;
  }

  /** Goes back into a battle of the arena, unless the guide wants the player to stay where he is this time. */
  checkIsCombatPvp(): boolean {
    const { Modelbattle } = DI.ModelMgr;
    const isHeldBack = Modelbattle.noBackToCombat;
    Modelbattle.noBackToCombat = false;
    return !isHeldBack && this.checkIsCombatByType(enumBattleType.platform);
  }

  private reenter(battle: BattleEnterParam): void {
    battle.isMidEnter = true;
    battle.autoHide = false;
    DI.CtrlMgr.CtrlBattle.enterBattle(battle);
  }

  // ---- The end of a battle

  /** Ends the hidden battles whose time is over. A chain ends only when the player has come back to it. */
  checkEnd(): void {
    if (!this._allBattle?.size) {
      this.stopChecking();
      return;
    }
    const now = DI.ModelMgr.ModelTime.millisecondServerTime;
    const battles = [...this._allBattle].sort(([a], [b]) => a - b);
    for (const [type, battle] of battles) {
      if (this.isOnScreen(type)) continue;
      if (battle.justWatch) this.removeReport(type);
      else if (!battle.chain && battle.report.battleEndTime < now) void this.reqBattleEnd(battle);
    }
  }

  /** The kind of battle that the player sees, or will see as soon as it has loaded. */
  get watchedType(): enumBattleType | undefined {
    const { opened } = DI.CtrlMgr.CtrlBattle;
    return this.curShowBattleType ?? (opened && this.getFightType(opened));
  }

  private isOnScreen(type: enumBattleType): boolean {
    const { watchedType } = this;
    return watchedType !== undefined && countingAsOne(watchedType).has(type);
  }

  /** Whether the player watches a battle of another kind. */
  isBehindAnother(type: enumBattleType): boolean {
    return this.watchedType !== undefined && !this.isOnScreen(type);
  }

  private stopChecking(): void {
    ToolSet.destroyToolSet(this.toolSet);
    this.toolSet = undefined;
  }

  /** Tells the server that the player is through with a battle, and shows the result when the server has agreed. */
  async reqBattleEnd(battle: BattleEnterParam): Promise<void> {
    const type = this.getFightType(battle);
    if (!this.getCombatByType(type) || this.ending.has(battle)) return;
    if (DI.Ref.RefMgrfightRef.getRef('type', type)?.keepType) {
      const { stageRefId, battleId } = battle.report;
      const { Modelbattle } = DI.ModelMgr;
      this.ending.add(battle);
      const isVictory = isWinner(battle.report);
      const answer = await Modelbattle.cmdBattleEndReqMsg(stageRefId, isVictory, undefined, battleId);
      this.ending.delete(battle);
      // Without an answer the next check asks again.
      if (!answer || !this.isValid) return;
    }
    this.checkWinOrLose(battle);
  }

  /** Shows who has won, where anybody wants to know. */
  checkWinOrLose(battle: BattleEnterParam): void {
    const { hasResult = true, isWon } = modeOf(this.getFightType(battle));
    if (battle.justWatch || !hasResult || isGuided()) {
      this.forget(battle);
      this.closeBattle(battle);
    } else if (isWon?.(battle) ?? isWinner(battle.report)) {
      this.showBattleWin(battle);
    } else {
      this.showBattleFail(battle);
    }
  }

  showBattleWin(battle: BattleEnterParam): void {
    this.forget(battle);
    const { showVictory } = modeOf(this.getFightType(battle));
    if (showVictory) showVictory(battle);
    else DI.CtrlMgr.CtrlBattle.addBattleWin(battle);
    this.closeBattle(battle);
  }

  showBattleFail(battle: BattleEnterParam): void {
    this.forget(battle);
    const { showDefeat } = modeOf(this.getFightType(battle));
    if (showDefeat) showDefeat(battle);
    else DI.CtrlMgr.CtrlBattle.addBattleFail(battle);
    this.closeBattle(battle);
  }

  private forget(battle: BattleEnterParam): void {
    for (const type of countingAsOne(this.getFightType(battle))) {
      if (!battle.justWatch || this.isOnlyWatched(type)) this.removeReport(type);
    }
  }

  /** Whether the player fights no battle of a kind himself. */
  private isOnlyWatched(type: enumBattleType): boolean {
    const battle = this._allBattle?.get(type);
    return !battle || !!battle.justWatch;
  }

  /** Closes the screen if it shows this kind of battle. */
  closeBattle(battle: BattleEnterParam): void {
    if (this.curShowBattleType === this.getFightType(battle)) DI.CtrlMgr.CtrlBattle.closeBattle();
  }
}

/** While the guide leads the player on, no result gets in its way. */
export function isGuided(): boolean {
  const section = DI.CtrlMgr.CtrlGuide.getRunningGuideSectionMgr();
  return !!section?.getIsRunning() && section.getRefId() !== guideWithResults;
}
