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
import { isInTeam, relieves, type TeamsOrPlaces, teamsOf } from './teams/team-membership';

/** What tells about heroes beyond the tables that are loaded before play begins. */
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
 * Knows the player's heroes and teams.
 *
 * ```ts
 * const { ModelHero } = DI.ModelMgr;
 * const heroes = ModelHero.getAllCmdHero().sort(ModelHero.sortHero);
 * const team = ModelHero.getBattleInfosByType(FormationType.main);
 * ```
 *
 * The records are the server's own: who wants to change a team works on a copy and sends it.
 */
export class ModelHero extends modelOf({ growth: HeroGrowth, requests: HeroRequests }) {
  declare static readonly instance: ModelHero;

  override readonly tables = heroTables;

  /** The hero that each bound hero is bound to. */
  private holders = new Map<Int64, Int64>();
  private readonly picks = new MaterialPicks();
  private readonly smeltPicks = new MaterialPicks();

  override async enter(): Promise<void> {
    await super.enter();
    this.listen(NetSocket.msgEventProxy, 'CmdMonsterConfigBC', this.updateMonsterProp);
  }

  /** Loads what tells how heroes grow. During play it is there. */
  async preloadHeroRefs(): Promise<void> {
    await DI.Ref.preload(...heroTables);
  }

  // ---- Heroes

  /**
   * All heroes of the player. It notes who is bound to whom, too: call it before `getFetterMonsterId`.
   *
   * @param withoutPuppets - leaves out those that only serve to be used up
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
   * The heroes that are not bound to another one.
   *
   * @param withoutHolders - leaves out those, too, to whom others are bound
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

  /** 1 魏, 2 蜀, 3 吴, 4 神, 5 魔, 6 魂. */
  getCampById(monsterRefId: number): number {
    return this.rowOf(monsterRefId)?.camp ?? 0;
  }

  getMaxStarById(monsterRefId: number): number {
    const stars = DI.Ref.RefMgrmonsterStarRef.getTlRef('monsterRefId', monsterRefId);
    return Math.max(0, ...stars.map(({ star }) => star));
  }

  /** Whether it is a hero who only serves to be used up: one without a skill of his own. */
  checkHeroIsPuppet(monsterRefId: number): boolean {
    return !this.rowOf(monsterRefId)?.skill[1];
  }

  /** Takes in attributes that the server worked out anew. */
  updateMonsterProp(push?: CmdMonsterConfigBC): void {
    const changes = push?.tlCmdMonsterConfigVO ?? [];
    if (!changes.length) return;
    for (const { monsterUniqueId, configInfo } of changes) {
      const hero = this.getCmdHeroByUid(monsterUniqueId);
      if (hero && configInfo) hero.configInfo = configInfo;
    }
    DI.DIEvent.dispatchEvent(DIEventType.HERO_POWER_CHANGE);
  }

  // ---- Bonds: a hero who is bound to another makes that one stronger, and can do nothing else meanwhile

  /** The hero that this one is bound to. */
  getFetterMonsterId(heroId: Int64): Int64 | undefined {
    return this.holders.get(heroId);
  }

  /** Whether the hero is bound to another one, or another one to him. */
  isOnFetter({ fetter, monsterUniqueId }: CmdMonsterVO): boolean {
    this.getAllCmdHero();
    return !!fetter?.star.length || !!this.getFetterMonsterId(monsterUniqueId);
  }

  /** Whether others can be bound to the hero. */
  canHeroFetter({ monsterRefId }: CmdMonsterVO): boolean {
    return !!DI.Ref.RefMgrmonsterFetterRef.getRef('monsterRefId', monsterRefId);
  }

  // ---- Teams

  /** The kinds of teams. The first is the main team. */
  getTypes(): readonly RefRow<'teamRef'>[] {
    return DI.Ref.RefMgrteamRef.getRefAll();
  }

  getBattleInfo(teamRefId: number): CmdFormationVO | undefined {
    return DI.CacheMgr.getCmdFormationVO(teamRefId);
  }

  /** The places of a team with their heroes. */
  getBattleInfosByType(teamRefId: number): readonly CmdMonsterFormation[] {
    return this.getBattleInfo(teamRefId)?.monsters ?? [];
  }

  getBattleInfos(): CmdFormationVO[] {
    return DI.CacheMgr.getCmdBattleInfos();
  }

  /** Whether a hero stands in one of the teams or relieves it, or stands on one of the places. */
  isOnBattle(heroId: Int64, list: TeamsOrPlaces): boolean {
    return isInTeam(heroId, list);
  }

  /** The ids of the teams he is in; of places the number of his own. */
  isOnBattleIndes(heroId: Int64, list: TeamsOrPlaces): number[] {
    return teamsOf(heroId, list);
  }

  /** @param mainTeam - asks only for the team that marches with the player */
  checkIsOnBattle(hero: CmdMonsterVO, mainTeam = false): boolean {
    if (mainTeam) return this.checkIsOnBattleByIdAndType(hero, FormationType.main);
    return isInTeam(hero.monsterUniqueId, this.getBattleInfos());
  }

  checkIsOnBattleByIdAndType({ monsterUniqueId }: CmdMonsterVO, teamRefId: number): boolean {
    const team = this.getBattleInfo(teamRefId);
    return !!team && isInTeam(monsterUniqueId, [team]);
  }

  /** Whether the hero is ready to relieve a team. */
  checkIsReliefOnBattle(heroId: Int64): boolean {
    return this.getBattleInfos().some(team => relieves(heroId, team));
  }

  getTeamFightValue(heroes: readonly (CmdMonsterVO | undefined)[]): number {
    return heroes.reduce((sum, hero) => sum + (hero ? powerOf(hero) : 0), 0);
  }

  /** Saves a team as a whole: `info` is a changed copy of its record. Gives nothing when the server refuses. */
  async saveTeam(info: Body<CmdFormationVO>, power: number): Promise<CmdMonsterFormationRspMsg | undefined> {
    const answer = await DI.Net.send(new RequestMonsterFormation({ info, power, type: 0 }));
    if (answer) DI.DIEvent.dispatchEvent(DIEventType.MAIN_TEAM_SAVE);
    return answer;
  }

  // ---- Leaving teams, before a hero is used up or changed

  /** Tells that a team would be empty without its only hero, and leads to it. */
  openFormationDialog(teamRefId: number): void {
    askToChangeTeam(teamRefId);
  }

  /** Asks whether heroes may leave all these teams for what the player is about to do, such as "分解". */
  removeHeroDialog(
    teamRefIds: readonly number[],
    action: string,
    heroes: readonly Pick<CmdMonsterVO, 'monsterUniqueId' | 'playerId'>[],
  ): Promise<void> {
    return askToLeaveTeams(teamRefIds, action, heroes);
  }

  /** Takes a hero out of a team. What it gives counts as false while he is still there; the player knows why. */
  removeFromFormation(
    teamRefId: number,
    monsterUniqueId: Int64,
    playerId: Int64,
  ): Promise<CmdMonsterFormationRspMsg | false | undefined> {
    return leaveTeam(teamRefId, { monsterUniqueId, playerId });
  }

  // ---- Orders, for `sort`

  readonly sortHero = sortHero;
  readonly sortByLockOrBattle = sortByLockOrBattle;
  readonly sortByStar = sortByStar;
  readonly sortByCamp = sortByCamp;

  // ---- Heroes that the player has picked to be used up on the screen that is open

  /** @param slot - 0 for the main slot, then 1 for the first of the others */
  saveTempMaterial(material: CmdMonsterStarMaterial, slot: number): void {
    this.picks.set(slot, material);
  }

  getTempMaterial(slot: number): CmdMonsterStarMaterial | undefined {
    return this.picks.get(slot);
  }

  /** Whether the hero is picked for another slot than this one. */
  checkInTempMaterial(heroId: Int64, slot: number): boolean {
    return this.picks.isElsewhere(heroId, slot);
  }

  clearTempMaterial(): void {
    this.picks.clear();
  }

  /** The same for those who open a place of a hero's equipment for smelting. */
  saveTempSmeltMaterial(material: CmdMonsterStarMaterial, slot: number): void {
    this.smeltPicks.set(slot, material);
  }

  getTempSmeltMaterial(slot: number): CmdMonsterStarMaterial | undefined {
    return this.smeltPicks.get(slot);
  }

  clearSmeltTempMaterial(): void {
    this.smeltPicks.clear();
  }

  // ---- Skins: other looks of heroes. 0 is the own look.

  /** The skin that the player's heroes of a kind wear. */
  getCurSkinRefId(monsterRefId: number): number {
    return DI.CacheMgr.getCmdMonsterSkinVO(monsterRefId)?.skinRefId ?? 0;
  }

  getTlRefSkin(monsterRefId: number): RefRow<'skinRef'>[] {
    return DI.Ref.RefMgrskinRef.getTlRef('monsterRefId', monsterRefId);
  }

  getHasSkin(skinId: number): boolean {
    return !skinId || this.getSkinLevel(skinId) > 0;
  }

  /** 0 for a skin that the player does not own. */
  getSkinLevel(skinId: number): number {
    return DI.CacheMgr.getCmdSkinVO(skinId)?.level ?? 0;
  }

  /** How many of them he has to raise its level with. */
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
