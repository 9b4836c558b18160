import { modelOf } from '#app/base/model-of';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { FormationType } from '#app/enum/formation';
import type {
  CmdEquipRefineCoreVO,
  CmdFormationVO,
  CmdMonsterConfigBC,
  CmdMonsterFormation,
  CmdMonsterFormationRspMsg,
  CmdMonsterStarMaterial,
  CmdMonsterVO,
} from '#app/generated/messages';
import { RequestMonsterFormation } from '#app/generated/requests';
import type { RefRow } from '#app/ref/ref-rows';
import { NetSocket } from '#framework/net-socket';
import type { Int64 } from '#framework/proto/int64';
import type { Body } from '#framework/proto/messages';
import { HeroGrowth } from './growth/hero-growth';
import { powerOf, sortByCamp, sortByLockOrBattle, sortByStar, sortHero } from './hero-order';
import { HeroRequests } from './hero-requests';
import { MaterialPicks } from './materials/material-picks';
import { askToChangeTeam, askToLeaveTeams, leaveTeam } from './teams/leave-teams';
import { isInTeam, isRelief, type TeamsOrSlots, teamsOf } from './teams/team-membership';

/** Tables for heroes that aren't loaded at the start. */
const heroTables = [
  'tacticsConfigRef',
  'tacticsRef',
  'monsterTalentSiteRef',
  'monsterTalentLevelRef',
  'monsterFetterRef',
  'monsterFetterStarRef',
  'equipmentCastingConfigRef',
  'equipmentCastingRef',
  'gemstoneSystemRef',
  'gemstoneConfigRef',
  'gemstoneAttributeRef',
  'gemstoneRef',
  'runeRef',
  'runePropertyRef',
  'skinRef',
  'skinLevelRef',
  'decorationConfigRef',
  'decorationRef',
  'tacticalLevellRef',
] as const;

/**
 * The player's heroes and teams.
 *
 * ```ts
 * const { ModelHero } = DI.ModelMgr;
 * const heroes = ModelHero.getAllCmdHero().sort(ModelHero.sortHero);
 * const team = ModelHero.getBattleInfosByType(FormationType.main);
 * ```
 *
 * The records belong to the cache. To change a team, edit a copy and send it.
 */
export class ModelHero extends modelOf({ growth: HeroGrowth, requests: HeroRequests }) {
  declare static readonly instance: ModelHero;

  override readonly tables = heroTables;

  /** Bound heroes, each with the hero to whom he is bound. */
  private holders = new Map<Int64, Int64>();
  private readonly picks = new MaterialPicks();
  private readonly smeltPicks = new MaterialPicks();

  override async enter(): Promise<void> {
    await super.enter();
    this.listen(NetSocket.msgEventProxy, 'CmdMonsterConfigBC', this.updateMonsterProp);
  }

  /** Loads the tables for heroes. They are already available during play. */
  async preloadHeroRefs(): Promise<void> {
    await DI.Ref.preload(...heroTables);
  }

  // ---- Heroes

  /**
   * Returns all heroes of the player. Also updates the bonds, so call this before `getFetterMonsterId`.
   *
   * @param withoutPuppets - excludes heroes who only serve as material
   */
  getAllCmdHero(withoutPuppets = false): CmdMonsterVO[] {
    const all = DI.CacheMgr.getTlCmdHero();
    const heroes = withoutPuppets ? all.filter(hero => !this.checkHeroIsPuppet(hero.monsterRefId)) : all;
    this.holders = new Map(
      heroes.flatMap(({ fetter, monsterUniqueId }) =>
        (fetter?.star ?? []).map(({ monsterId }) => [monsterId, monsterUniqueId] as const),
      ),
    );
    return heroes;
  }

  /**
   * Returns the heroes who aren't bound to another one.
   *
   * @param withoutHolders - also excludes heroes to whom others are bound
   */
  getAllHeroNoFetter(withoutPuppets = false, withoutHolders = false): CmdMonsterVO[] {
    return this.getAllCmdHero(withoutPuppets).filter(({ monsterUniqueId, fetter }) => {
      return !this.getFetterMonsterId(monsterUniqueId) && !(withoutHolders && fetter?.star.length);
    });
  }

  getCmdHeroByUid(heroId: Int64): CmdMonsterVO | undefined {
    return DI.CacheMgr.getCmdMonsterVO(heroId);
  }

  getInfoByUid(heroId: Int64): CmdMonsterVO | undefined {
    return this.getCmdHeroByUid(heroId);
  }

  /** Returns the original camp: 1 魏, 2 蜀, 3 吴, 4 神, 5 魔, 6 魂. */
  getCampById(monsterRefId: number): number {
    return this.rowOf(monsterRefId)?.camp ?? 0;
  }

  getMaxStarById(monsterRefId: number): number {
    const stars = DI.Ref.RefMgrmonsterStarRef.getTlRef('monsterRefId', monsterRefId);
    return Math.max(0, ...stars.map(({ star }) => star));
  }

  /** Returns whether a hero only serves as material. Such heroes have no skill besides the basic attack. */
  checkHeroIsPuppet(monsterRefId: number): boolean {
    return !this.rowOf(monsterRefId)?.skill[1];
  }

  /** Updates attributes that the server has recalculated. */
  updateMonsterProp(push?: CmdMonsterConfigBC): void {
    const changes = push?.tlCmdMonsterConfigVO ?? [];
    if (!changes.length) return;
    for (const { monsterUniqueId, configInfo } of changes) {
      const hero = this.getCmdHeroByUid(monsterUniqueId);
      if (hero && configInfo) hero.configInfo = configInfo;
    }
    DI.DIEvent.dispatchEvent(DIEventType.HERO_POWER_CHANGE);
  }

  // ---- Bonds: a bound hero strengthens another one, and can't do anything else

  /** Returns the hero to whom this one is bound. */
  getFetterMonsterId(heroId: Int64): Int64 | undefined {
    return this.holders.get(heroId);
  }

  /** Returns whether the hero has a bond, in either direction. */
  isOnFetter({ fetter, monsterUniqueId }: CmdMonsterVO): boolean {
    this.getAllCmdHero();
    return !!fetter?.star.length || !!this.getFetterMonsterId(monsterUniqueId);
  }

  /** Returns whether other heroes can be bound to this one. */
  canHeroFetter({ monsterRefId }: CmdMonsterVO): boolean {
    return !!DI.Ref.RefMgrmonsterFetterRef.getRef('monsterRefId', monsterRefId);
  }

  // ---- Teams

  /** Returns all kinds of teams. The first one is the main team. */
  getTypes(): readonly RefRow<'teamRef'>[] {
    return DI.Ref.RefMgrteamRef.getRefAll();
  }

  getBattleInfo(teamRefId: number): CmdFormationVO | undefined {
    return DI.CacheMgr.getCmdFormationVO(teamRefId);
  }

  /** Returns the slots of a team with their heroes. */
  getBattleInfosByType(teamRefId: number): readonly CmdMonsterFormation[] {
    return this.getBattleInfo(teamRefId)?.monsters ?? [];
  }

  getBattleInfos(): CmdFormationVO[] {
    return DI.CacheMgr.getCmdBattleInfos();
  }

  /** Returns whether a hero belongs to one of these teams, also as relief, or stands on one of these slots. */
  isOnBattle(heroId: Int64, list: TeamsOrSlots): boolean {
    return isInTeam(heroId, list);
  }

  /** Returns the ids of a hero's teams. For a list of slots, returns the number of his slot. */
  isOnBattleIndes(heroId: Int64, list: TeamsOrSlots): number[] {
    return teamsOf(heroId, list);
  }

  /** @param mainTeam - checks only the main team */
  checkIsOnBattle(hero: CmdMonsterVO, mainTeam = false): boolean {
    if (mainTeam) return this.checkIsOnBattleByIdAndType(hero, FormationType.main);
    return isInTeam(hero.monsterUniqueId, this.getBattleInfos());
  }

  checkIsOnBattleByIdAndType({ monsterUniqueId }: CmdMonsterVO, teamRefId: number): boolean {
    const team = this.getBattleInfo(teamRefId);
    return !!team && isInTeam(monsterUniqueId, [team]);
  }

  /** Returns whether the hero is the relief of a team. */
  checkIsReliefOnBattle(heroId: Int64): boolean {
    return this.getBattleInfos().some(team => isRelief(heroId, team));
  }

  getTeamFightValue(heroes: readonly (CmdMonsterVO | undefined)[]): number {
    return heroes.reduce((sum, hero) => sum + (hero ? powerOf(hero) : 0), 0);
  }

  /** Saves a team. `info` is a changed copy of its record. Resolves to `undefined` if the server refuses. */
  async saveTeam(info: Body<CmdFormationVO>, power: number): Promise<CmdMonsterFormationRspMsg | undefined> {
    const answer = await DI.Net.send(new RequestMonsterFormation({ info, power, type: 0 }));
    if (answer) DI.DIEvent.dispatchEvent(DIEventType.MAIN_TEAM_SAVE);
    return answer;
  }

  // ---- Leaving teams, before a hero is consumed or changed

  /** Tells the player that a team would be empty without this hero, and offers to open it. */
  openFormationDialog(teamRefId: number): void {
    askToChangeTeam(teamRefId);
  }

  /**
   * Asks whether heroes may leave these teams.
   *
   * @param action - what the player is about to do, such as "分解"
   */
  removeHeroDialog(
    teamRefIds: readonly number[],
    action: string,
    heroes: readonly Pick<CmdMonsterVO, 'monsterUniqueId' | 'playerId'>[],
  ): Promise<void> {
    return askToLeaveTeams(teamRefIds, action, heroes);
  }

  /** Removes a hero from a team. Resolves to a falsy value if he has to stay. The player has seen the reason. */
  removeFromFormation(
    teamRefId: number,
    monsterUniqueId: Int64,
    playerId: Int64,
  ): Promise<CmdMonsterFormationRspMsg | false | undefined> {
    return leaveTeam(teamRefId, { monsterUniqueId, playerId });
  }

  // ---- Comparators for `sort`

  readonly sortHero = sortHero;
  readonly sortByLockOrBattle = sortByLockOrBattle;
  readonly sortByStar = sortByStar;
  readonly sortByCamp = sortByCamp;

  // ---- Heroes selected as material on the current screen

  /** @param slot - 0 for the main slot, 1 for the first of the others */
  saveTempMaterial(material: CmdMonsterStarMaterial, slot: number): void {
    this.picks.set(slot, material);
  }

  getTempMaterial(slot: number): CmdMonsterStarMaterial | undefined {
    return this.picks.get(slot);
  }

  /** Returns whether the hero is selected for another slot. */
  checkInTempMaterial(heroId: Int64, slot: number): boolean {
    return this.picks.isElsewhere(heroId, slot);
  }

  clearTempMaterial(): void {
    this.picks.clear();
  }

  /** Stores the heroes selected for unlocking a smelting slot. */
  saveTempSmeltMaterial(material: CmdMonsterStarMaterial, slot: number): void {
    this.smeltPicks.set(slot, material);
  }

  getTempSmeltMaterial(slot: number): CmdMonsterStarMaterial | undefined {
    return this.smeltPicks.get(slot);
  }

  clearSmeltTempMaterial(): void {
    this.smeltPicks.clear();
  }

  // ---- Skins. 0 is the default one.

  /** Returns the skin that the player uses for a hero. */
  getCurSkinRefId(monsterRefId: number): number {
    return DI.CacheMgr.getCmdMonsterSkinVO(monsterRefId)?.skinRefId ?? 0;
  }

  getTlRefSkin(monsterRefId: number): RefRow<'skinRef'>[] {
    return DI.Ref.RefMgrskinRef.getTlRef('monsterRefId', monsterRefId);
  }

  getHasSkin(skinId: number): boolean {
    return !skinId || this.getSkinLevel(skinId) > 0;
  }

  /** Returns the level of a skin; 0 if the player doesn't own it. */
  getSkinLevel(skinId: number): number {
    return DI.CacheMgr.getCmdSkinVO(skinId)?.level ?? 0;
  }

  /** Returns how many copies of a skin the player has for upgrades. */
  getSkinNum(skinId: number): number {
    return DI.CacheMgr.getCmdSkinVO(skinId)?.number ?? 0;
  }

  getTlCmdEquipRefineCoreVO(): CmdEquipRefineCoreVO[] {
    return DI.CacheMgr.getTlCmdEquipRefineCoreVO();
  }

  private rowOf(monsterRefId: number): RefRow<'monsterRef'> | undefined {
    return DI.Ref.RefMgrmonsterRef.getRef('refId', monsterRefId);
  }
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelHero: ModelHero;
  }
}
