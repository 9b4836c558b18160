/*
 * Goes through a fixed list of offers in order, where each function checks its own conditions and
 * then opens its screen or returns without doing anything. The conditions come from the guide, the
 * display records, the server configuration and answers that are requested on the spot. The bar
 * passed in supplies the super gift and tells whether to go on.
 */
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { RechargeType } from '#app/enum/recharge';
import { TaskShowType, TaskState } from '#app/enum/task';
import { CmdActivityTypeEnum } from '#app/generated/enums';
import { shownRecord } from './entry-rules';

interface Bar {
  readonly isValid: boolean;
  showSuperGiftOnce(): void;
}

/**
 * The offers that open by themselves when the player has come into the city. Each waits for the one before. Who still
 * follows the guide sees at most the first charge.
 */
export async function openOffers(bar: Bar): Promise<void> {
  const offers = [
    offerGodDemons,
    () => isUnguided() && shownRecord(eCARD_FUNCTION_TYPE.SUPER_GIFT) && bar.showSuperGiftOnce(),
    offerCrossRecharge,
    offerWeekend,
    offerFreeGift,
    offerFirstCharge,
  ];
  // isValid is read again before each offer, so a bar that becomes invalid while one is awaited
  // stops the rest. An offer that rejects ends the loop too.
  for (const offer of offers) if (bar.isValid) await offer();
}

function isUnguided(): boolean {
  return DI.CtrlMgr.CtrlGuide.isFinishAll();
}

async function offerGodDemons(): Promise<void> {
  if (!isUnguided() || !shownRecord(eCARD_FUNCTION_TYPE.shenmowushuang)) return;
  if (await DI.ModelMgr.ModelAct.getGodDemonIsReceived()) return;
  await DI.CtrlMgr.getCtrlActivity(activities => activities.showLayerActivityShenMoWuShuang());
}

async function offerCrossRecharge(): Promise<void> {
  const isRunning = !!DI.ModelMgr.ModelAct.getCmdActivitySimpleVO(CmdActivityTypeEnum.crossRecharge);
  if (!isUnguided() || !isRunning) return;
  await DI.CtrlMgr.getCtrlActivity(activities => activities.crossServerRecharge.load());
}

async function offerWeekend(): Promise<void> {
  const kind = await DI.Ref.RefMgrrechargeRef.getRefAsync('key', RechargeType.Weekend);
  const answer = kind && (await DI.ModelMgr.ModelAct.requestCmdRechargeTypeInfo(kind.refId));
  // Checked after both requests, so the guide and the record are judged as they are when the
  // screen would open.
  if (!isUnguided() || !shownRecord(eCARD_FUNCTION_TYPE.Weekend)) return;
  const bought = answer?.info.buyInfo[0]?.count ?? 0;
  const [pack] = DI.Ref.RefMgrrechargeTypeRef_2101.getRefAll();
  // With a pack count of 3, a player who bought 3 is skipped and one who bought 2 still gets the
  // offer. A missing answer counts as 0 bought, which never skips it.
  if (bought && bought >= (pack?.count ?? 0)) return;
  await DI.CtrlMgr.getCtrlActivity(activities => activities.weekPreferential.load());
}

async function offerFreeGift(): Promise<void> {
  const { ModelPublicData, ModelTaskShow } = DI.ModelMgr;
  if (!isUnguided() || !ModelPublicData.serverBackstageData.serverGameConfig.freeGiftOpen) return;
  const answer = await ModelTaskShow.CmdTaskListReqMsg([TaskShowType.FreeGift]);
  const task = answer?.task[0];
  // Without a task in the answer there is nothing to offer, just as when it is finished.
  if (!task || task.status === TaskState.Finished) return;
  await DI.CtrlMgr.getCtrlActivity(activities => activities.openFreeGift());
}

function offerFirstCharge(): void {
  const { ModelAct, ModelPublicData } = DI.ModelMgr;
  // Not awaited, so openOffers can finish before this check does.
  if (!ModelPublicData.isTiShenServer) void ModelAct.checkOpenFirstCharge();
}
