/*
 * Adapts the towers' models to the common Tower interface, so that screens and results can handle
 * any tower alike. Constants such as texts, prices and events are fixed per tower, whereas
 * progress is read from the model and requests are passed on to it. climbTower and the camp towers
 * both use ModelTower, and trialTower uses ModelTowerS. Camp towers also share the events
 * refreshed and counted with climbTower, so a listener of one is called for the other too.
 */
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { enumBattleType } from '#app/enum/battle-type';
import { campNames } from '#app/enum/camp';
import { FormationType } from '#app/enum/formation';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { eActivityCopyPrice } from '#app/enum/shop';
import { CmdRankType } from '#app/generated/enums';
import type { TableName } from '#app/ref/table-names';
import type { Tower } from './tower';

export const climbTower: Tower = {
  name: '通天塔',
  fightType: enumBattleType.tower,
  rankType: CmdRankType.ClimbTowerRank,
  functionId: eCARD_FUNCTION_TYPE.SHILIANTA,
  team: { refId: FormationType.climbTower, lockType: true },
  table: 'climbTowerRef',
  help: 'tongtiantashuoming',
  privileges: { free: 'climbTowerFreeCount', buy: 'climbTowerBuyCount' },
  prices: eActivityCopyPrice.CLIMB,
  limitText: '挑战次数不足且达到购买上限(增加vip等级可提高上限)',
  events: {
    refreshed: DIEventType.TOWER_REFRESH,
    counted: DIEventType.TOWER_TIMES_REFRESH,
    informed: DIEventType.TOWER_INFO_RETURN,
  },
  // Rows of this table lack refId, which Floor requires, so it is added from climbTowerRefId.
  getFloors: () =>
    DI.Ref.RefMgrclimbTowerRef.getRefAll().map(row => ({ ...row, refId: row.climbTowerRefId })),

  // Progress is read through getters, because these objects are created once when the module
  // loads. A plain property would keep the value of that moment.
  get currRefId() {
    return DI.ModelMgr.ModelTower.currRefId;
  },
  get sweepsLeft() {
    return DI.ModelMgr.ModelTower.sweepLeftCount;
  },
  get sweepsBought() {
    return DI.ModelMgr.ModelTower.butTime;
  },
  get nowFightId() {
    return DI.ModelMgr.ModelTower.nowFightId;
  },
  get isAuto() {
    return DI.ModelMgr.ModelTower.isAutoBattleNext;
  },
  askInfo: () => DI.ModelMgr.ModelTower.CmdClimbTowerInfoReqMsg(),
  askRecords: refId => DI.ModelMgr.ModelTower.CmdClimbTowerChallengeInfoReqMsg(refId),
  begin: ({ refId, stageRefId }, isShown) =>
    DI.ModelMgr.ModelTower.CmdClimbTowerBeginReqMsg(refId, stageRefId, isShown),
  sweep: (reward, refId) => DI.ModelMgr.ModelTower.CmdClimbTowerSweepReqMsg(reward, refId),
  buySweep: () => DI.ModelMgr.ModelTower.CmdClimbTowerAddSweepCountReqMsg(),
  setAuto: on => DI.ModelMgr.ModelTower.sendTowerAutoMark(on),
};

/**
 * Prices and limit text are taken from climbTower, so a change there applies to both towers. That
 * object must therefore be defined first.
 */
export const trialTower: Tower = {
  name: '试炼塔',
  fightType: enumBattleType.towerS,
  rankType: CmdRankType.TrialTowerRank,
  functionId: eCARD_FUNCTION_TYPE.SHI_LIAN_TA,
  team: { refId: FormationType.trialTower, lockType: true },
  table: 'trialTowerRef',
  help: 'shiliantashuoming',
  privileges: { free: 'trialTowerFreeCount', buy: 'trialTowerBuyCount' },
  prices: climbTower.prices,
  limitText: climbTower.limitText,
  events: {
    refreshed: DIEventType.TOWER_REFRESH2,
    counted: DIEventType.TOWER_TIMES_REFRESH2,
    informed: DIEventType.TOWER_INFO_RETURN2,
  },
  // These rows already have the fields of Floor and need no mapping.
  getFloors: () => DI.Ref.RefMgrtrialTowerRef.getRefAll(),

  get currRefId() {
    return DI.ModelMgr.ModelTowerS.currRefId;
  },
  get sweepsLeft() {
    return DI.ModelMgr.ModelTowerS.sweepLeftCount;
  },
  get sweepsBought() {
    return DI.ModelMgr.ModelTowerS.butTime;
  },
  get nowFightId() {
    return DI.ModelMgr.ModelTowerS.nowFightId;
  },
  get isAuto() {
    return DI.ModelMgr.ModelTowerS.isAutoBattleNext;
  },
  askInfo: () => DI.ModelMgr.ModelTowerS.CmdTrialTowerInfoReqMsg(),
  askRecords: refId => DI.ModelMgr.ModelTowerS.CmdTrialTowerChallengeInfoReqMsg(refId),
  begin: ({ refId, stageRefId }, isShown) =>
    DI.ModelMgr.ModelTowerS.CmdTrialTowerBeginReqMsg(refId, stageRefId, isShown),
  sweep: (reward, refId) => DI.ModelMgr.ModelTowerS.CmdTrialTowerSweepReqMsg(reward, refId),
  buySweep: () => DI.ModelMgr.ModelTowerS.CmdTrialTowerAddSweepCountReqMsg(),
  setAuto: on => DI.ModelMgr.ModelTowerS.sendTowerSAutoMark(on),
};

/** Creates the tower of a camp. Camps start at 1. */
function campTower(camp: number): Tower {
  // The type keeps the pattern of the name, so that the table's manager can be looked up by a
  // composed key. Camp 3 gives campTowerRef_3 and thus RefMgrcampTowerRef_3.
  const table = `campTowerRef_${camp}` as TableName & `campTowerRef_${number}`;
  const name = `${campNames[camp - 1]}营塔`;
  // Battle, rank and team types are counted up from those of the first camp. This needs enum
  // members that follow each other in the order of campNames: camp 1 adds 0, camp 3 adds 2.
  return {
    name,
    fightType: enumBattleType.campTower_1 + camp - 1,
    rankType: CmdRankType.campTowerWei + camp - 1,
    functionId: eCARD_FUNCTION_TYPE.zhenyingta,
    team: { refId: FormationType.campTower_1 + camp - 1, lockType: true, camp },
    table,
    help: 'zhenyingta',
    privileges: { free: 'campTowerFreeCount', buy: 'campTowerBuyCount' },
    prices: eActivityCopyPrice.CAMP_TOWER,
    limitText: '扫荡次数不足且达到购买上限',
    events: {
      refreshed: DIEventType.TOWER_REFRESH,
      counted: DIEventType.TOWER_TIMES_REFRESH,
      informed: DIEventType.TOWER_INFO_RETURN_CAMP,
    },
    getFloors: () => DI.Ref[`RefMgr${table}`].getRefAll(),

    // Progress is kept for each camp, unlike the sweeps and battle state below.
    get currRefId() {
      return DI.ModelMgr.ModelTower.getCurRefIdByCamp(camp);
    },
    // All camps draw on the same sweeps, so no camp is passed. A sweep in one tower lowers the
    // number shown for the others.
    get sweepsLeft() {
      return DI.ModelMgr.ModelTower.getLeftSweepCountCamp();
    },
    get sweepsBought() {
      return DI.ModelMgr.ModelTower.getBuyTimeCamp();
    },
    // A single value for all camps. It doesn't tell which camp the battle belongs to; that follows
    // from the stage.
    get nowFightId() {
      return DI.ModelMgr.ModelTower.nowFightIdCamp;
    },
    get isAuto() {
      return DI.ModelMgr.ModelTower.isAutoBattleNextCamp;
    },
    // The camp is identified by its rank type here, the same value as rankType above.
    askInfo: () => DI.ModelMgr.ModelTower.CmdCampTowerInfoReqMsg(CmdRankType.campTowerWei + camp - 1),
    askRecords: refId => DI.ModelMgr.ModelTower.CmdCampTowerChallengeInfoReqMsg(refId),
    begin: ({ refId, stageRefId }, isShown) =>
      DI.ModelMgr.ModelTower.CmdCampTowerBeginReqMsg(refId, stageRefId, isShown),
    sweep: (reward, refId) => DI.ModelMgr.ModelTower.CmdCampTowerSweepReqMsg(reward, refId),
    buySweep: () => DI.ModelMgr.ModelTower.CmdCampTowerAddSweepCountReqMsg(),
    setAuto: on => DI.ModelMgr.ModelTower.sendTowerAutoMarkCamp(on),
  };
}

/**
 * The tower of camp n is at index n - 1. The selection of towers derives its camp numbers from
 * this order.
 */
export const campTowers: readonly Tower[] = campNames.map((_, at) => campTower(at + 1));
