import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { enumBattleType } from '#app/enum/battle-type';
import { ScriptObject } from '#framework/script-object';
import { ToolSet } from '#framework/tool-set';
import type { BattleEnterParam } from '../battle-enter-param';
import { modeOf, sameBattleTypes } from '../battle-modes';
import { fightTypeOf } from '../fight-type';
import { isWinner } from './outcome';

/** Milliseconds between checks whether battles in the background are over. */
const checkInterval = 1000;
/** Id of the only guide section during which results are shown. */
const guideWithResults = 1000;

/**
 * Manages the running battles, one of each type, on the screen or in the background. When a battle is over, it tells
 * the server and shows the result.
 *
 * ```ts
 * // Return to the running battle, or else start a new one:
 * if (!DI.CtrlMgr.CtrlBattle.battleMgr.checkIsCombat(stageRefId, true)) this.startBattle(stageRefId);
 * ```
 */
export class BattleMgr extends ScriptObject {
  private static current: BattleMgr | undefined;

  /** Type of the battle on the screen. */
  curShowBattleType: enumBattleType | undefined;

  /** Running battles by type. `undefined` while no player is logged in. */
  private _allBattle: Map<enumBattleType, BattleEnterParam> | undefined;
  private toolSet: ToolSet | undefined;
  /** Battles whose end was reported to the server, which hasn't answered yet. */
  private readonly ending = new Set<BattleEnterParam>();

  /** A new instance is created after each logout. */
  static get instance(): BattleMgr {
    if (!BattleMgr.current?.isValid) BattleMgr.current = new BattleMgr();
    return BattleMgr.current;
  }

  /** Called after the login. */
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

  // ---- Running battles

  /** Adds a battle and replaces the one of the same type. A replay never replaces a battle of the player's own. */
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
    return [...sameBattleTypes(type)].map(kind => this._allBattle?.get(kind)).find(battle => battle);
  }

  getFightType(battle: BattleEnterParam): enumBattleType {
    return fightTypeOf(battle);
  }

  /** Whether the next battle of this type starts automatically. */
  getIsAutoBattle(type: enumBattleType): boolean {
    return modeOf(type).isAuto?.() ?? false;
  }

  // ---- Returning to a battle

  /**
   * Whether a battle of the same type as this stage's is running.
   *
   * @param reenter - also opens that battle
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

  /** Returns to a running duel. False if there is none. */
  checkIsCombatPeakDuel(type: enumBattleType | undefined): boolean {
    const battle = type ? this.getCombatByType(type) : undefined;
    if (!battle) return false;
    battle.isMidEnter = true;
    DI.CtrlMgr.CtrlBattle.enterBattle(battle);
    return true;
  }

  /** Returns to a running arena battle. False if there is none or the guide blocks it this time. */
  checkIsCombatPvp(): boolean {
    const { Modelbattle } = DI.ModelMgr;
    const isBlocked = Modelbattle.noBackToCombat;
    Modelbattle.noBackToCombat = false;
    return !isBlocked && this.checkIsCombatByType(enumBattleType.platform);
  }

  private reenter(battle: BattleEnterParam): void {
    battle.isMidEnter = true;
    battle.autoHide = false;
    DI.CtrlMgr.CtrlBattle.enterBattle(battle);
  }

  // ---- Ending a battle

  /** Ends battles in the background whose time is over. Chains end only after the player has returned to them. */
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

  /** Type of the battle that is on the screen or loading. */
  get watchedType(): enumBattleType | undefined {
    const { opened } = DI.CtrlMgr.CtrlBattle;
    return this.curShowBattleType ?? (opened && this.getFightType(opened));
  }

  private isOnScreen(type: enumBattleType): boolean {
    const { watchedType } = this;
    return watchedType !== undefined && sameBattleTypes(watchedType).has(type);
  }

  /** Whether a battle of another type is on the screen or loading. */
  isBehindAnother(type: enumBattleType): boolean {
    return this.watchedType !== undefined && !this.isOnScreen(type);
  }

  private stopChecking(): void {
    ToolSet.destroyToolSet(this.toolSet);
    this.toolSet = undefined;
  }

  /** Reports the end of a battle to the server, and then shows the result. */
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
      // Retried at the next check.
      if (!answer || !this.isValid) return;
    }
    this.checkWinOrLose(battle);
  }

  /** Opens the result screen, unless the battle has none. */
  checkWinOrLose(battle: BattleEnterParam): void {
    const { hasResult = true, isWon } = modeOf(this.getFightType(battle));
    if (battle.justWatch || !hasResult || isGuided()) {
      this.removeBattle(battle);
      this.closeBattle(battle);
    } else if (isWon?.(battle) ?? isWinner(battle.report)) {
      this.showBattleWin(battle);
    } else {
      this.showBattleFail(battle);
    }
  }

  showBattleWin(battle: BattleEnterParam): void {
    this.removeBattle(battle);
    const { showVictory } = modeOf(this.getFightType(battle));
    if (showVictory) showVictory(battle);
    else DI.CtrlMgr.CtrlBattle.addBattleWin(battle);
    this.closeBattle(battle);
  }

  showBattleFail(battle: BattleEnterParam): void {
    this.removeBattle(battle);
    const { showDefeat } = modeOf(this.getFightType(battle));
    if (showDefeat) showDefeat(battle);
    else DI.CtrlMgr.CtrlBattle.addBattleFail(battle);
    this.closeBattle(battle);
  }

  private removeBattle(battle: BattleEnterParam): void {
    for (const type of sameBattleTypes(this.getFightType(battle))) {
      if (!battle.justWatch || this.isOnlyWatched(type)) this.removeReport(type);
    }
  }

  /** Whether the battle of this type is a replay or missing. */
  private isOnlyWatched(type: enumBattleType): boolean {
    const battle = this._allBattle?.get(type);
    return !battle || !!battle.justWatch;
  }

  /** Closes the battle screen if it shows a battle of this type. */
  closeBattle(battle: BattleEnterParam): void {
    if (this.curShowBattleType === this.getFightType(battle)) DI.CtrlMgr.CtrlBattle.closeBattle();
  }
}

/** Whether a section of the guide is running that must not be interrupted by results. */
export function isGuided(): boolean {
  const section = DI.CtrlMgr.CtrlGuide.getRunningGuideSectionMgr();
  return !!section?.getIsRunning() && section.getRefId() !== guideWithResults;
}
