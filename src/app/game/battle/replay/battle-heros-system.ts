import { DI } from '#app/controller/di';
import { CampType } from '#app/enum/fight';
import type { CmdBattleAction, CmdMonsterBattleInfo, CmdMonsterInfo } from '#app/generated/messages';
import { SoldierAni } from '#app/unit-ani/soldier-ani';
import { Component } from '#platform/ui/component';
import { modeOf } from '../battle-modes';
import { BattleLayerOrder } from '../battle-util';
import { fighterAsTested } from '../gm/as-tested';
import type { HelpShowAction } from './action-queue';
import { ActionPlayback } from './actions/action-playback';
import { charge } from './actions/charge';
import { BattleECSSystemBase } from './battle-ecs-system-base';
import { commonPackages, loadBattleNeeds } from './battle-needs';
import { Battlefield } from './battlefield';
import { BattlePackages } from './effects/battle-packages';
import { commonEffects } from './effects/common-effects';
import { BattleHeroECSEntity, formWith } from './units/battle-hero-ecs-entity';
import type { SpBuffType } from './units/body-form';

/** Which side marches. */
export enum BattleLR {
  both = 1,
  left = 2,
  right = 3,
}

/** How far below the middle of the battlefield the armies stand. */
const offset = 100;
/** Until somebody who joins the battle is seen, in milliseconds. */
const entryTime = 200;

/** The fighters of a battle: who they are, where they stand, and what they do. */
export class BattleHerosSystem extends BattleECSSystemBase {
  /** Nothing before the battlefield is there, and after the battle. */
  private field: Battlefield | undefined;
  private playback: ActionPlayback | undefined;
  private packages!: BattlePackages;
  /** How each fighter was lined up, by his id in the battle. */
  private readonly idLocationMap = new Map<number, CmdMonsterInfo>();
  private hasCelebrated = false;

  // ---- Lining up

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
    // Nobody marches in before he can be seen.
    await this.waitUntilSeen(() => field.units.every(({ view }) => view.heroAni?.resStep !== 'loading'));
    void this.prepareBlows();
  }

  fitDisplay(): void {
    this.field?.fitDisplay();
  }

  /** Has the drawings made that the first blows need, while the armies march in: the battle would appear later for them. */
  private async prepareBlows(): Promise<void> {
    await this.battleECS.hasAppeared();
    if (this.destroyed) return;
    this.packages.loadNextActionRes(1);
    for (const name of commonPackages) this.packages.loadByName(name).catch(reportError);
    this.packages.prepareCommonEffects();
    this.packages.loadMagicRes().catch(reportError);
  }

  /** Lets both sides take their places. Nobody is seen before he marches in. */
  async createHero(): Promise<void> {
    await this.createSide(true);
    await this.createSide(false);
    this.field?.showLives();
  }

  /** Takes the fighters into another report: those on the right stay, those on the left are new. */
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
      const record = fighterAsTested(fighter);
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
    const { effects, formation, lives } = this.field!;
    const { scale } = DI.Ref.RefMgrmonsterScaleRef.getRef('id', record.monsterRefId) ?? {};
    const slot = formation.slotOf(isLeft, record.location, scale);
    if (!slot) {
      this.error('位置错误', record.location);
      return undefined;
    }
    const unit = new BattleHeroECSEntity({ record, slot, isLeft, effects, form });
    this.ecs.entityMgr.add(unit);
    this.idLocationMap.set(record.id, record);
    lives.set(record.id, record.curHp);
    unit.refreshHP(record, { isInstant: true });
    return unit;
  }

  /** Brings somebody onto the field who joins the battle late, or back to life who has fallen. */
  addHero(fighter: CmdMonsterInfo | CmdMonsterBattleInfo, walksIn = false): void {
    const { field } = this;
    if (!field) return;
    const { id, curHp, maxHp, monsterRefId, camp } = fighterAsTested(fighter);
    const lined = this.idLocationMap.get(id) ?? fighterAsTested(fighter as CmdMonsterInfo);
    if (!lined.location) {
      this.error('当前新增武将 位置为0====>通知后端');
      return;
    }
    const form = 'buff' in fighter ? formWith(fighter.buff.map(buff => buff.skillEffectRefId)) : undefined;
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

  /** Shows at once what a late entry has missed: who has joined the battle, and how everybody stands. */
  catchUp(joined: readonly CmdMonsterInfo[], states: ReadonlyMap<number, CmdMonsterBattleInfo>): void {
    const { field } = this;
    if (!field) return;
    for (const fighter of joined) this.addHero(fighter);
    for (const [id, state] of states) {
      field.unit(id)?.refreshHP(state, { isInstant: true });
      field.lives.set(id, state.curHp);
    }
    field.showLives();
  }

  // ---- Marching

  /** Marches both armies in, and tells when they have arrived. */
  playArmyMoveToBasePosHasCompeteFunc(onArrive: () => void, animate = true): void {
    const [first, ...others] = this.field?.units ?? [];
    if (first) first.playHeroMoveToBasePos({ isInstant: !animate, onArrive });
    else onArrive();
    for (const unit of others) unit.playHeroMoveToBasePos({ isInstant: !animate });
  }

  /** Marches an army in, or out again. */
  playArmyMoveToBasePosWithOption(side: BattleLR, toBasePos = true): void {
    for (const unit of this.field?.units ?? []) {
      if (side !== BattleLR.both && unit.isLeft !== (side === BattleLR.left)) continue;
      if (toBasePos) unit.playHeroMoveToBasePos();
      else unit.playHeroMoveToInitPos();
    }
  }

  /** In place of a march: both armies storm in and clash before they take their places. */
  charge(): void {
    if (this.field) charge(this.field);
  }

  // ---- What happens

  playAction(action: CmdBattleAction): void {
    this.playback?.playAction(action);
  }

  playActionHelpShow(action: HelpShowAction): void {
    this.playback?.playActionHelpShow(action);
  }

  /** Whether the last action has been shown to its end. */
  get isFinish(): boolean {
    return this.playback?.isFinish ?? true;
  }

  setHeroNameState(shown: boolean): void {
    for (const unit of this.field?.units ?? []) unit.setNameState(shown);
  }

  // ---- The end

  /** The last enemy takes his time to fall and fade away: whoever has beaten him cheers meanwhile. */
  celebrateOnceWon(): void {
    const { isLeftWinner } = this;
    const losers = this.field?.units.filter(({ isLeft }) => isLeft !== isLeftWinner) ?? [];
    if (this.hasCelebrated || !losers.every(({ hasFallen }) => hasFallen)) return;
    this.celebrate();
  }

  /** Those who have won and still stand cheer. */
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

  /** Where a battle counts as the player's victory whatever is left of the enemy, that is for his heroes to cheer. */
  private get isLeftWinner(): boolean | undefined {
    const { battleData, battleTargetType, param } = this.battleECS;
    if (!battleData) return undefined;
    const { winPlayerId, leftBattleInfo } = battleData.report;
    return modeOf(battleTargetType).isWon?.(param) ?? winPlayerId === leftBattleInfo.playerInfo.playerId;
  }

  /** Nothing more happens, but all stay as they are. */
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
