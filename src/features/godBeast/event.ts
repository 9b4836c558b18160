/*
 * Adapts `ModelGodBeast` to the `BeastEvent` interface, so that shared screens can run this event
 * without knowing its requests, tables or signals. `loadTables` gathers the tables and settings in
 * one object and keeps it in `lastTables`. Most other functions pass straight on to a model
 * request, while `showBattle` and `askArray` chain several calls and stop as soon as one yields
 * nothing.
 */
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { enumBattleType } from '#app/enum/battle-type';
import { NormalInfoType } from '#app/enum/help-text';
import {
  arrayTasks,
  type BeastEvent,
  type BeastTables,
  type Box,
  type Field,
  type PointBox,
  type Treasure,
} from '#app/game/beast-event/beast-event';
import type { Goods, SettingRow } from '#app/ref/row-shapes';
import type { TaskRow } from '#app/ref/rows/task';
import { settingsIn } from '#app/ref/settings';
import { offersOfEvent } from '#app/widgets/offers/offer-source';
import { GodBeastRefName, godBeastEvent } from './table-names';

/** Pages of the main screen, in the order of their buttons. */
export enum ActGodBeastPage {
  ZhenLing = 0,
  TanBao = 1,
  BaoZang = 2,
  MiZong = 3,
  ZhenFa = 4,
}

/**
 * Taken as the boss if the settings lack a `bossId` or set it to 0.
 */
const usualBoss = 61_000_006;

/**
 * Values of `GodBeastConfigRef` by name. `loadTables` asserts that they are present, except for
 * `bossId`, which has a default, and `propDesc`.
 */
interface BeastSettings {
  bossId: number;
  buySpecialDiceConsume: Goods[];
  lotteryConsume: Goods[];
  lotteryDayCount: number;
  lotteryRestConsume: Goods[];
  petSkinId: number;
  activationConsume: Goods[];
  propDesc: string;
}

/**
 * Looked up at each call, so building `godBeast` at load time touches no model.
 */
const model = () => DI.ModelMgr.ModelGodBeast;

/** Tables of the last event. Its pages can still be opened in the second before the main screen closes. */
let lastTables: BeastTables | undefined;

/** The board event of the beast 辟邪: what the shared screens of board events need to know about it. */
export const godBeast: BeastEvent = {
  help: {
    spirit: NormalInfoType.shenshouzhenling1,
    hunt: NormalInfoType.shenshoutanbao1,
    board: NormalInfoType.shenshoumizong1,
    array: NormalInfoType.shenshouzhizhen1,
  },
  signals: {
    openPage: DIEventType.ACT_GOD_BEAST_CHANGE_PAGE,
    wished: DIEventType.ACT_GOD_BEAST_CHANGE_LUCK,
    goldDieChosen: DIEventType.ACT_GOD_BEAST_USE_DICE,
    rollEnded: DIEventType.ACT_GOD_BEAST_DICE_ANI_END,
    taskClaimed: DIEventType.BACK_SERVER_GET_ACT_TASK,
  },
  pages: { hunt: ActGodBeastPage.TanBao, packs: ActGodBeastPage.BaoZang },
  isWishFinal: false,

  endTime: () => model().endTime,
  // The event is over in the very second of `endTime`, not one second later.
  isOver: () => model().endTime <= DI.ModelMgr.ModelTime.serverTime,

  async loadTables() {
    // Without an `actId` the model would return empty tables, so the last ones are reused. While
    // the event runs, each call reads the tables again.
    if (lastTables && !model().actId) return lastTables;
    // `stage` below looks up rows of this table without waiting, so it has to be loaded first.
    await DI.Ref.preload('stageRef_61');
    const rows = <Row>(name: GodBeastRefName) => model().getRefByName<Row>(name);
    const settings = settingsIn<BeastSettings>(await rows<SettingRow>(GodBeastRefName.GodBeastConfigRef));
    lastTables = {
      fields: await rows<Field>(GodBeastRefName.GodBeastExplorekRef),
      boss: settings.bossId || usualBoss,
      goldDice: settings.buySpecialDiceConsume!,
      treasures: await rows<Treasure>(GodBeastRefName.GodBeastLotteryRef),
      drawCost: settings.lotteryConsume![0],
      drawsADay: settings.lotteryDayCount!,
      refills: settings.lotteryRestConsume!,
      skin: settings.petSkinId!,
      wakingCost: settings.activationConsume![0],
      bonusText: settings.propDesc,
      spiritBoxes: await rows<PointBox>(GodBeastRefName.GodBeastSkinRef),
      lineBoxes: await rows<Box>(GodBeastRefName.GodBeastTaskAdditionRef),
      arrayBoxes: await rows<PointBox>(GodBeastRefName.GodBeastTaskAccumulateRef),
    };
    return lastTables;
  },
  stage: stageRefId => DI.Ref.RefMgrstageRef_61.getRef('stageRefId', stageRefId),

  askBoard: () => model().reqExplorekInfo(),
  roll: (die, number) => model().reqExplorekUseDice(die as number, number),
  buyGoldDie: () => model().reqBuySpecialDice(),
  askGuards: async stageRefId => (await model().reqStageInfo(stageRefId))?.monsters,
  fight: stageRefId => model().reqChallenge(stageRefId),

  askCave: () => model().reqLotteryInfo(),
  wish: refId => model().reqLikeSelect(refId),
  draw: () => model().reqLottery(),
  refill: () => model().reqResetLottery(),

  askSpirit: () => model().reqZheLinInfo(),
  wake: () => model().reqActivityZhenLin(),
  async showBattle() {
    const { reportId } = (await model().reqZhenLinChallenge()) ?? {};
    // Without a report id the second request is skipped and the main screen stays open.
    const isShown =
      reportId && (await DI.ModelMgr.Modelbattle.cmdGetBattleReportReqMsg(reportId, enumBattleType.kyLin));
    // Goes through `DI.CtrlMgr` because importing the controller here would close a circle: it
    // imports the main screen, which imports this module.
    if (isShown) DI.CtrlMgr.CtrlGodBeast!.closeMain();
  },

  async askArray() {
    // Read before the first `await`, so the task request names the event that was running when the
    // call began.
    const { actId } = model();
    const table = GodBeastRefName.GodBeastTaskRef;
    const info = await model().reqZhenFaInfo();
    // The tasks are requested only after the array's own data has arrived. If either answer is
    // missing, the result is `undefined` and no half-filled object reaches the screen.
    const tasks = info && (await DI.ModelMgr.ModelAct.cmdActivityTaskInfoReqMsg(actId, table));
    if (!tasks) return undefined;
    return { info, tasks: arrayTasks(await model().getRefByName<TaskRow>(table), tasks.task) };
  },
  claimTask: taskRefId =>
    DI.ModelMgr.ModelAct.cmdActivityTaskTakeRewardReqMsg(
      model().actId,
      GodBeastRefName.GodBeastTaskRef,
      taskRefId,
    ),
  takeBox: (refId, type) => model().reqBoxReward(refId, type as number),

  packs: () => offersOfEvent(godBeastEvent, GodBeastRefName.GodBeastRechargeRef),
};
