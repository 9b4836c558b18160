/*
 * Adapts the fiery kirin event to the shared `BeastEvent` interface, so that the generic pages and
 * windows can run it. Board, cave and spirit requests are delegated to ModelQilinAppear, while
 * battle reports are fetched and entered here. `loadTables` preloads the tables from which `stage`
 * and `askArray` later read rows. Accepted wishes, claimed tasks and started battles are announced
 * through DIEvent, so a screen needn't be the caller to react to them.
 */
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { NormalInfoType } from '#app/enum/help-text';
import { RechargeType } from '#app/enum/recharge';
import { TaskShowType } from '#app/enum/task';
import { arrayTasks, type BeastEvent } from '#app/game/beast-event/beast-event';
import { RequestGetBattleReport, RequestStartBattle } from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';
import { settingsOf } from '#app/ref/settings';
import { TimeUtil } from '#app/utils/time-util';
import { offersOfKind } from '#app/widgets/offers/offer-source';
import { priceKinds } from './price-kinds';

/**
 * The values are page ids: the main window's tabs use them, and `qilin.pages` names two of them as
 * targets.
 */
export enum eQilinAppearActivityType {
  ZhenLing = 1,
  TanBao = 2,
  MiZong = 3,
  ZhenFa = 4,
  BaoZang = 5,
}

const boss = 52_000_006;
/** There is no limit, but the page needs a number. */
const drawsADay = 9999;

/**
 * Looks the model up at each use, so importing this module doesn't need the model to exist yet.
 */
const model = () => DI.ModelMgr.ModelQilinAppear;

/** Returns the price of each step; `undefined` for free ones. */
const prices = (type: number) =>
  DI.Ref.RefMgrgamePriceRef.getTlRef('type', type).map(({ cost: [goods] }) => goods);

/** The fiery kirin: a board event that isn't part of the event calendar. */
export const qilin: BeastEvent = {
  help: {
    spirit: NormalInfoType.shenshouzhenling,
    hunt: NormalInfoType.shenshoutanbao,
    board: NormalInfoType.shenshoumizong,
    array: NormalInfoType.shenshouzhizhen,
  },
  signals: {
    openPage: DIEventType.QI_LING_SWITCH_TAB,
    wished: DIEventType.QI_LIN_SELECT_LOVE_REWARD,
    goldDieChosen: DIEventType.QI_LING_TOUZI_GOLD,
    rollEnded: DIEventType.QI_TOUZI_ANI_END,
    taskClaimed: DIEventType.QI_LING_TASK_GET_REWARD,
  },
  pages: { hunt: eQilinAppearActivityType.TanBao, packs: eQilinAppearActivityType.BaoZang },
  isWishFinal: true,

  // The model keeps milliseconds, this returns seconds: 90000 becomes 90. Before the first answer
  // it is 0.
  endTime: () => model().endTime / 1000,
  // An end time of 0 means not loaded, so it must not count as over. Without the first check, the
  // event would seem finished until the server answers.
  isOver: () => model().endTime > 0 && model().endTime <= TimeUtil.now(),

  async loadTables() {
    // Still unknown, or from the previous event.
    if (model().endTime <= TimeUtil.now()) await model().CmdKyLinZhenLingInfoReqMsg();
    // Has to be awaited before the object below is built, because its rows and settings are read
    // synchronously from these tables.
    await DI.Ref.preload(
      'kyLinConfigRef',
      'kyLinExploreRef',
      'kyLinLotteryRef',
      'kyLinSkinAccumulateRewardRef',
      'kyLinTaskAdditionalRewardRef',
      'kyLinTaskAccumulateRewardRef',
      'taskRef_41',
      'stageRef_52',
      'gamePriceRef',
    );
    const setting = settingsOf('kyLinConfigRef');
    // The consume settings are lists of goods, and the first entry of each serves as the price.
    return {
      fields: DI.Ref.RefMgrkyLinExploreRef.getRefAll(),
      boss,
      goldDice: prices(priceKinds.goldDie),
      treasures: DI.Ref.RefMgrkyLinLotteryRef.getRefAll(),
      drawCost: setting('lotteryConsume')[0],
      drawsADay,
      refills: prices(priceKinds.refill),
      skin: setting('petSkinId'),
      wakingCost: setting('activationConsume')[0],
      spiritBoxes: DI.Ref.RefMgrkyLinSkinAccumulateRewardRef.getRefAll(),
      lineBoxes: DI.Ref.RefMgrkyLinTaskAdditionalRewardRef.getRefAll(),
      arrayBoxes: DI.Ref.RefMgrkyLinTaskAccumulateRewardRef.getRefAll(),
    };
  },
  stage: stageRefId => DI.Ref.RefMgrstageRef_52.getRef('stageRefId', stageRefId),

  askBoard: () => model().CmdKyLinTanSuoInfoReqMsg(),
  roll: (die, number) => model().CmdKyLinUseDiceReqMsg(die, number),
  buyGoldDie: () => model().CmdKyLinBuySpecialDiceReqMsg(),
  askGuards: stageRefId => model().CmdKyLinStageInfoReqMsg(stageRefId),
  // Returns false, and enters no battle, when the request fails or its answer has no report. The
  // event is sent after entering, so listeners can count on a battle having been started.
  async fight(stageRefId) {
    const answer = await sendOnce(new RequestStartBattle({ stageRefId }));
    if (!answer?.report) return false;
    DI.CtrlMgr.CtrlBattle.enterBattle({ report: answer.report });
    DI.DIEvent.dispatchEvent(DIEventType.QI_LIN_STAET_BATTLE);
    return true;
  },

  askCave: () => model().CmdKyLinTanBaoInfoReqMsg(),
  // The model has already put the new groups into `tanBaoInfo` when the event is sent, so
  // listeners that read it see the accepted wish.
  async wish(refId) {
    const isAccepted = await model().CmdKyLinSelectLikeReqMsg(refId);
    if (isAccepted) DI.DIEvent.dispatchEvent(DIEventType.QI_LIN_SELECT_LOVE_REWARD);
    return isAccepted;
  },
  draw: () => model().CmdKyLinLotteryReqMsg(),
  refill: () => model().CmdKyLinResettingReqMsg(),

  askSpirit: () => model().CmdKyLinZhenLingInfoReqMsg(),
  wake: () => model().CmdKyLinZhenLingActivationReqMsg(),
  // Takes two requests: the first returns a battle id, the second the report for it. Without an id
  // nothing happens. `justWatch` marks the battle as a demonstration, unlike the one in `fight`.
  async showBattle() {
    const battleId = await model().CmdKyLinShowBattleReqMsg();
    if (!battleId) return;
    DI.DIEvent.dispatchEvent(DIEventType.LOOK_BATTLE_REPORT);
    const answer = await DI.Net.send(new RequestGetBattleReport({ battleId }));
    if (answer) DI.CtrlMgr.CtrlBattle.enterBattle({ report: answer.report, justWatch: true });
  },

  async askArray() {
    // The model keeps its previous `zhenFaInfo` when a request fails. Testing the result first
    // returns `undefined` then, instead of old data.
    const info = (await model().CmdKyLinZhiZhenInfoReqMsg()) ? model().zhenFaInfo : undefined;
    if (!info) return undefined;
    return { info, tasks: arrayTasks(DI.Ref.RefMgrtaskRef_41.getRefAll(), info.taskVO) };
  },
  // Returns nothing to the caller; success is visible through the event, which is also the
  // `taskClaimed` signal above.
  async claimTask(taskRefId) {
    const isTaken = await DI.ModelMgr.ModelTaskShow.CmdTaskTakeRewardReqMsg(
      taskRefId,
      TaskShowType.LieYanQiLin,
    );
    if (isTaken) DI.DIEvent.dispatchEvent(DIEventType.QI_LING_TASK_GET_REWARD);
  },
  takeBox: (refId, type) => model().CmdKyLinBoxRewardReqMsg(refId, type),

  packs: () => offersOfKind(RechargeType.QiLinLieYan),
};

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    [DIEventType.QI_LIN_STAET_BATTLE]: [];
  }
}
