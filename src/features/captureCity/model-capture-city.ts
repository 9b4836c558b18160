import { ContestModel } from '#app/base/contest-model';
import { DI } from '#app/controller/di';
import { CityInfoType } from '#app/enum/city-info';
import { FormationType } from '#app/enum/formation';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { GroupStatus, ServerGroupType } from '#app/enum/server-group';
import { CmdCityStatus, type CmdRankType } from '#app/generated/enums';
import type {
  CmdCity,
  CmdCityCamp,
  CmdCityCSFormation,
  CmdCityCSFormationMonster,
  CmdCityPlayerListCSRspMsg,
  CmdCityRecord,
  CmdFormationVO,
  CmdRankInfoCSRspMsg,
  CmdServerGroupFunction,
  CmdServerGroupFunctionRspMsg,
} from '#app/generated/messages';
import {
  RequestCityFormationCleanPrideCS,
  RequestCityFormationCS,
  RequestCityFormationRebirthCS,
  RequestCityFormationRetreatCS,
  RequestCityInfoCS,
  RequestCityItemInfoCS,
  RequestCityMapMiniCS,
  RequestCityMarchToCS,
  RequestCityPlayerListCS,
  RequestCityPointLevelBuy,
  RequestCityRecordInfoCS,
  RequestCityWallCS,
  RequestRankInfoCS,
  RequestServerGroupFunction,
} from '#app/generated/requests';
import { Disposables } from '#framework/disposables';
import { EventProxy } from '#framework/event-proxy';
import type { Int64 } from '#framework/proto/int64';

/**
 * The city war between the camps of several servers: the cities, the player's three armies, and the health of his
 * heroes. All times are in seconds.
 */
export class ModelCaptureCity extends ContestModel {
  declare static readonly instance: ModelCaptureCity;

  override readonly serverGroupType = ServerGroupType.city;

  readonly cityFormationType: readonly number[] = [
    FormationType.city1,
    FormationType.city2,
    FormationType.city3,
  ];

  /** Notifies screens of changes, see {@link CityInfoType}. */
  readonly eventProxy = new EventProxy<{ [Type in CityInfoType]: [] }>();

  funcOpen = false;
  cityInfo: readonly CmdCity[] | undefined;
  formationInfo: readonly CmdCityCSFormation[] | undefined;
  monsterInfo: readonly CmdCityCSFormationMonster[] | undefined;
  /** End of the war. -1 during the preparation, 0 until the server has sent it. */
  endTime = 0;
  /** The player's camp, counted from 1. */
  camp = 0;
  campInfo: readonly CmdCityCamp[] = [];

  private readonly watching = new Disposables();

  protected override onTimes({ city }: CmdServerGroupFunctionRspMsg): void {
    const isUnlocked = DI.ModelMgr.ModelTask.checkOpen(eCARD_FUNCTION_TYPE.gongchengluedi, false);
    this.funcOpen = isUnlocked && city?.status === GroupStatus.open;
  }

  override async exit(): Promise<void> {
    await super.exit();
    this.watching.end();
    this.funcOpen = false;
    this.cityInfo = undefined;
    this.formationInfo = undefined;
    this.monsterInfo = undefined;
    this.endTime = 0;
    this.camp = 0;
    this.campInfo = [];
  }

  // ---- Cached data

  getCityInfoById(refId: number): CmdCity | undefined {
    return this.cityInfo?.find(city => city.refId === refId);
  }

  getFormationInfoByType(type: number): CmdCityCSFormation | undefined {
    return this.formationInfo?.find(army => army.type === type);
  }

  /** Remaining health of a hero who has fought in the war. */
  getMonsterInfoById(id: Int64): CmdCityCSFormationMonster | undefined {
    return this.monsterInfo?.find(hero => hero.id === id);
  }

  /** Whether an army is in a city under siege. */
  checkFormationBattle(type: number): boolean {
    const city = this.getCityInfoById(this.getFormationInfoByType(type)?.cityRefId ?? 0);
    return city?.status === CmdCityStatus.Battle && city.statusEndTime > DI.ModelMgr.ModelTime.serverTime;
  }

  getCampByServerName(serverName: string): number {
    return this.campInfo.find(camp => camp.serverName === serverName)?.camp ?? 1;
  }

  /** Formations of the player's three armies. Leaves out armies that he has never set up. */
  getBattleFormationInfo(): CmdFormationVO[] {
    return this.cityFormationType.flatMap(type => DI.ModelMgr.ModelHero.getBattleInfo(type) ?? []);
  }

  // ---- Updates

  updateCityInfo(cities: readonly CmdCity[] | undefined): void {
    if (!cities) return;
    this.cityInfo = merged(this.cityInfo, cities, ({ refId }) => refId);
    this.eventProxy.execute(CityInfoType.cityInfoChange);
  }

  updateFormationInfo(armies: readonly CmdCityCSFormation[]): void {
    this.formationInfo = merged(this.formationInfo, armies, ({ type }) => type);
    this.eventProxy.execute(CityInfoType.formationInfoChange);
  }

  updateMonsterInfo(heroes: readonly CmdCityCSFormationMonster[]): void {
    this.monsterInfo = heroes;
    this.eventProxy.execute(CityInfoType.monsterInfoChange);
  }

  /** Listens to the server's updates. Called while the map is open. */
  addEventListen(): void {
    this.removeEventListen();
    this.watching.listen(this.acrossNet, 'CmdCityBC', this, news => this.updateCityInfo(news?.tlCmdCity));
    this.watching.listen(this.acrossNet, 'CmdCityCSFormationBC', this, news =>
      this.updateFormationInfo(news?.formation ?? []),
    );
  }

  removeEventListen(): void {
    this.watching.end();
  }

  // ---- Requests. They return `undefined` when the server refuses.

  /** Requests the end of the war. Calls back only with an answer. */
  override async cmdServerGroupFunctionReqMsg(
    callback?: (city: CmdServerGroupFunction) => void,
  ): Promise<CmdServerGroupFunctionRspMsg | undefined> {
    const answer = await DI.Net.send(new RequestServerGroupFunction());
    if (!answer) return undefined;
    if (answer.city) this.endTime = answer.city.endTime;
    callback?.(answer.city);
    return answer;
  }

  async requestCaptureCityInfo(): Promise<void> {
    const answer = await this.askGroup(new RequestCityInfoCS());
    if (!answer) return;
    const { cmdCityActivity, cmdCityCSPlayer, tlCmdCity } = answer;
    this.endTime = cmdCityActivity?.endTime ?? 0;
    this.camp = cmdCityCSPlayer?.camp.camp ?? 0;
    this.campInfo = cmdCityActivity?.camp ?? [];
    this.updateFormationInfo(cmdCityCSPlayer?.formation ?? []);
    this.updateMonsterInfo(cmdCityCSPlayer?.monster ?? []);
    this.updateCityInfo(tlCmdCity);
  }

  async requestCityFormation(): Promise<void> {
    const answer = await this.askGroup(new RequestCityFormationCS());
    if (!answer) return;
    this.updateFormationInfo(answer.formation);
    this.updateMonsterInfo(answer.monster);
  }

  async requestCaptureCityMapMini(): Promise<readonly CmdCityCamp[] | undefined> {
    return (await this.askGroup(new RequestCityMapMiniCS()))?.tlCmdCityCamp;
  }

  /** @param type - 2 for the player's own log, 3 for that of all battles */
  async requestCaptureCityRecord(type: number): Promise<readonly CmdCityRecord[] | undefined> {
    return (await this.askGroup(new RequestCityRecordInfoCS({ type })))?.record;
  }

  async requestCityItemInfo(cityRefId: number): Promise<CmdCity | undefined> {
    return (await this.askGroup(new RequestCityItemInfoCS({ cityRefId })))?.cmdCity ?? undefined;
  }

  /**
   * Requests the armies that fight for a city, and their latest battles. Pages count from 1. A size of 0 leaves out a
   * list.
   */
  requestCityBattleInfo(
    cityRefId: number,
    atkPageNum: number,
    atkPageSize: number,
    defPageNum: number,
    defPageSize: number,
    recordPageNum: number,
    recordSize: number,
  ): Promise<CmdCityPlayerListCSRspMsg | undefined> {
    const pages = { atkPageNum, atkPageSize, defPageNum, defPageSize, recordPageNum, recordSize };
    return this.askGroup(new RequestCityPlayerListCS({ cityRefId, ...pages }));
  }

  requestCityRank(type: CmdRankType, topRank: number): Promise<CmdRankInfoCSRspMsg | undefined> {
    return this.askGroup(new RequestRankInfoCS({ type, topRank }));
  }

  // ---- Actions. They return whether the server has accepted.

  /** @param route - cities on the way, without the army's current one */
  async requestCityMarchTo(
    cityRefId: number,
    formationType: number,
    route: readonly number[],
  ): Promise<boolean> {
    const request = new RequestCityMarchToCS({ cityRefId, formationType, route: [...route] });
    const army = (await this.askGroupOnce(request))?.cmdCityCSFormation;
    return this.changeArmies(army && [army]);
  }

  async requestCityFormationRetreat(formationId: readonly number[]): Promise<boolean> {
    const request = new RequestCityFormationRetreatCS({ formationId: [...formationId] });
    return this.changeArmies((await this.askGroupOnce(request))?.formation);
  }

  async requestCityFormationCleanPride(formationId: readonly number[]): Promise<boolean> {
    const request = new RequestCityFormationCleanPrideCS({ formationId: [...formationId] });
    return this.changeArmies((await this.askGroupOnce(request))?.formation);
  }

  async requestCityFormationRebirth(formationId: readonly number[]): Promise<boolean> {
    const request = new RequestCityFormationRebirthCS({ formationId: [...formationId] });
    return this.changeArmies((await this.askGroupOnce(request))?.formation);
  }

  private changeArmies(armies: readonly CmdCityCSFormation[] | null | undefined): boolean {
    if (armies) this.updateFormationInfo(armies);
    return !!armies;
  }

  async requestCityWall(cityRefId: number, times: number): Promise<boolean> {
    const city = (await this.askGroupOnce(new RequestCityWallCS({ cityRefId, times })))?.cmdCity;
    if (city) this.updateCityInfo([city]);
    return !!city;
  }

  /** Buys `level` additional levels of the pass. */
  async requestCityPointLevelBuy(level: number): Promise<boolean> {
    const answer = await DI.Net.send(new RequestCityPointLevelBuy({ level }));
    if (answer) this.eventProxy.execute(CityInfoType.battlePassLvChange);
    return !!answer;
  }
}

/** Replaces entries with the same key, and appends the others. */
function merged<Entry>(
  known: readonly Entry[] | undefined,
  news: readonly Entry[],
  keyOf: (entry: Entry) => number,
): readonly Entry[] {
  if (!known) return news;
  const all = [...known];
  for (const entry of news) {
    const at = all.findIndex(other => keyOf(other) === keyOf(entry));
    all.splice(at < 0 ? all.length : at, 1, entry);
  }
  return all;
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelCaptureCity: ModelCaptureCity;
  }
}
