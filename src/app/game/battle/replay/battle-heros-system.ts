import { DI } from '#app/controller/di';
import { CampType } from '#app/enum/fight';
import type { CmdBattleAction, CmdMonsterBattleInfo, CmdMonsterInfo } from '#app/generated/messages';
import { SoldierAni } from '#app/unit-ani/soldier-ani';
import { Component } from '#platform/ui/component';
import { modeOf } from '../battle-modes';
import { BattleLayerOrder } from '../battle-util';
import { testedFighter } from '../gm/test-overrides';
import type { HelpShowAction } from './action-queue';
import { ActionPlayback } from './actions/action-playback';
import { charge } from './actions/charge';
import { BattleECSSystemBase } from './battle-ecs-system-base';
import { commonPackages, loadBattleNeeds } from './battle-needs';
import { Battlefield } from './battlefield';
import { BattlePackages } from './effects/battle-packages';
import { commonEffects } from './effects/common-effects';
import { BattleHeroECSEntity, bodyFormOf } from './units/battle-hero-ecs-entity';
import type { SpBuffType } from './units/body-form';

export enum BattleLR {
  both = 1,
  left = 2,
  right = 3,
}

/** Pixels between the centre of the battlefield and that of the armies. */
const offset = 100;
/** Milliseconds before a new or revived fighter appears. */
const entryTime = 200;

/** Creates the fighters of a battle, and plays their actions. */
export class BattleHerosSystem extends BattleECSSystemBase {
  /** `undefined` before the battlefield has loaded and after the battle. */
  private field: Battlefield | undefined;
  private playback: ActionPlayback | undefined;
  private packages!: BattlePackages;
  /** Initial record of each fighter, by its id in the battle. */
  private readonly idLocationMap = new Map<number, CmdMonsterInfo>();
  private hasCelebrated = false;

  // ---- Creating fighters

  override async loadAsync(): Promise<void> {
    const com = await this.createCom('ui://战斗/组件_战斗阵容容器', 'destroy');
    if (!com) return;
    this.addComToRoot(com, BattleLayerOrder.map);
    com.toCenterParent(this.battleECS.rootCom!);
    com.y += offset;
    const field = new Battlefield(com, this.battleECS);
    this.field = field;
    this.packages = new BattlePackages(this.battleECS);
    this.playback = new ActionPlayback(field, this.packages, this.addHero.bind(this));
    await loadBattleNeeds();
    await this.createHero();
    // Fighters must be drawn before they march in.
    await this.waitUntilDrawn(() => field.units.every(({ view }) => view.heroAni?.resStep !== 'loading'));
    void this.prepareHits();
  }

  fitDisplay(): void {
    this.field?.fitDisplay();
  }

  /** Preloads the effects of the first round while the armies march in, so that the battle opens earlier. */
  private async prepareHits(): Promise<void> {
    await this.battleECS.hasAppeared();
    if (this.destroyed) return;
    this.packages.loadNextActionRes(1);
    for (const name of commonPackages) this.packages.loadByName(name).catch(reportError);
    this.packages.prepareCommonEffects();
    this.packages.loadMagicRes().catch(reportError);
  }

  /** Creates the fighters of both sides. They stay invisible until they march in. */
  async createHero(): Promise<void> {
    await this.createSide(true);
    await this.createSide(false);
    this.field?.showTeamHp();
  }

  /** Applies the guide's second report: updates the fighters on the right and replaces those on the left. */
  async guideReCreateHero(): Promise<void> {
    const { field } = this;
    if (!field) return;
    for (const unit of field.units) if (unit.isLeft) this.ecs.entityMgr.delete(unit);
    this.idLocationMap.clear();
    for (const record of field.side(false).monsterInfo) {
      this.idLocationMap.set(record.id, record);
      field.unit(record.id)?.reSetBattleHeroData(record);
    }
    await this.createSide(true);
  }

  private async createSide(isLeft: boolean): Promise<void> {
    for (const fighter of this.field?.side(isLeft).monsterInfo ?? []) {
      const record = testedFighter(fighter);
      if (!record.location) continue;
      const body = SoldierAni.packageOf(record.monsterRefId, record.skinRefId, !isLeft);
      if (!body) continue;
      await this.packages.loadByName(body);
      if (this.destroyed) return;
      if (!record.round) this.lineUp(record, isLeft);
    }
  }

  private lineUp(
    record: CmdMonsterInfo,
    isLeft: boolean,
    form?: SpBuffType,
  ): BattleHeroECSEntity | undefined {
    const { effects, formation, hpById } = this.field!;
    const { scale } = DI.Ref.RefMgrmonsterScaleRef.getRef('id', record.monsterRefId) ?? {};
    const slot = formation.slotOf(isLeft, record.location, scale);
    if (!slot) {
      this.error('位置错误', record.location);
      return undefined;
    }
    const unit = new BattleHeroECSEntity({ record, slot, isLeft, effects, form });
    this.ecs.entityMgr.add(unit);
    this.idLocationMap.set(record.id, record);
    hpById.set(record.id, record.curHp);
    unit.refreshHP(record, { isInstant: true });
    return unit;
  }

  /** Adds a reinforcement, or revives a dead fighter. */
  addHero(fighter: CmdMonsterInfo | CmdMonsterBattleInfo, walksIn = false): void {
    const { field } = this;
    if (!field) return;
    const { id, curHp, maxHp, monsterRefId, camp } = testedFighter(fighter);
    const lined = this.idLocationMap.get(id) ?? testedFighter(fighter as CmdMonsterInfo);
    if (!lined.location) {
      this.error('当前新增武将 位置为0====>通知后端');
      return;
    }
    const form = 'buff' in fighter ? bodyFormOf(fighter.buff.map(buff => buff.skillEffectRefId)) : undefined;
    let unit = field.unit(id);
    if (unit) {
      unit.resSetModel(monsterRefId, form);
      unit.showLive();
    } else {
      unit = this.lineUp({ ...lined, curHp, maxHp }, camp === CampType.Left, form);
    }
    unit?.refreshHP(fighter, { isInstant: true });
    field.after(entryTime, () => (walksIn ? unit?.playHeroMoveToBasePos() : unit?.setStartPos()));
    if (walksIn) {
      unit?.showLiveForMove();
      unit?.announceEntry();
    }
  }

  /** Applies the actions that a late player has missed, without animation. */
  catchUp(joined: readonly CmdMonsterInfo[], states: ReadonlyMap<number, CmdMonsterBattleInfo>): void {
    const { field } = this;
    if (!field) return;
    for (const fighter of joined) this.addHero(fighter);
    for (const [id, state] of states) {
      field.unit(id)?.refreshHP(state, { isInstant: true });
      field.hpById.set(id, state.curHp);
    }
    field.showTeamHp();
  }

  // ---- Marching

  /** Marches both armies in. Calls back when the first fighter has arrived. */
  playArmyMoveToBasePosHasCompeteFunc(onArrive: () => void, animate = true): void {
    const [first, ...others] = this.field?.units ?? [];
    if (first) first.playHeroMoveToBasePos({ isInstant: !animate, onArrive });
    else onArrive();
    for (const unit of others) unit.playHeroMoveToBasePos({ isInstant: !animate });
  }

  /** Marches an army in or out. */
  playArmyMoveToBasePosWithOption(side: BattleLR, toBasePos = true): void {
    for (const unit of this.field?.units ?? []) {
      if (side !== BattleLR.both && unit.isLeft !== (side === BattleLR.left)) continue;
      if (toBasePos) unit.playHeroMoveToBasePos();
      else unit.playHeroMoveToInitPos();
    }
  }

  /** Replaces marching in: both armies charge and clash before they take their positions. */
  charge(): void {
    if (this.field) charge(this.field);
  }

  // ---- Actions

  playAction(action: CmdBattleAction): void {
    this.playback?.playAction(action);
  }

  playActionHelpShow(action: HelpShowAction): void {
    this.playback?.playActionHelpShow(action);
  }

  /** Whether the last action has been played to its end. */
  get isFinish(): boolean {
    return this.playback?.isFinish ?? true;
  }

  setHeroNameState(shown: boolean): void {
    for (const unit of this.field?.units ?? []) unit.setNameState(shown);
  }

  // ---- End

  /** Starts the celebration as soon as all losers are dead, while the last one is still falling. */
  celebrateOnceWon(): void {
    const { isLeftWinner } = this;
    const losers = this.field?.units.filter(({ isLeft }) => isLeft !== isLeftWinner) ?? [];
    if (this.hasCelebrated || !losers.every(({ hasFallen }) => hasFallen)) return;
    this.celebrate();
  }

  /** Lets the surviving winners cheer. */
  celebrate(): void {
    const { isLeftWinner } = this;
    const isFirst = !this.hasCelebrated;
    this.hasCelebrated = true;
    for (const unit of this.field?.units ?? []) {
      if (unit.isLeft !== isLeftWinner || unit.isDie()) continue;
      unit.hideHp();
      unit.view.cheer();
      if (isFirst) unit.playEffect(commonEffects.cheering);
    }
    if (!isFirst || !isLeftWinner) return;
    this.field?.effects.playEffectUIAni(commonEffects.victory, this.field.com.tm('posM', Component));
  }

  /** Uses the battle type's own rule, because some types count as a victory even if enemies survive. */
  private get isLeftWinner(): boolean | undefined {
    const { battleData, battleTargetType, param } = this.battleECS;
    if (!battleData) return undefined;
    const { winPlayerId, leftBattleInfo } = battleData.report;
    return modeOf(battleTargetType).isWon?.(param) ?? winPlayerId === leftBattleInfo.playerInfo.playerId;
  }

  /** Stops all animations. Fighters stay visible. */
  override stop(): void {
    this.field?.stop();
    this.playback?.stop();
  }

  override destroy(): void {
    this.playback?.destroy();
    this.field?.destroy();
    this.ecs.entityMgr.clear();
    this.playback = undefined;
    this.field = undefined;
    super.destroy();
  }
}
