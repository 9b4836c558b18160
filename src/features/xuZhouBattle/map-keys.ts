/*
 * Connects the buttons around the map with the controllers and the model, and opens the panels of
 * events. Buttons for stored items take the first stage of the current floor and go through
 * `openDropPanel`, the same way as events that lie on the map. Moving to the next floor first
 * looks for open events in the loaded run and asks the player if it finds some.
 */
import { DI } from '#app/controller/di';
import { NormalInfoType } from '#app/enum/help-text';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { XZ_enent } from './event-kinds';

const { jinchuangyao, duyao, yunyoushangren, qiyushangdian } = XZ_enent;

/** The player's amount of an item from the map. */
export const amountOf = (refId: number): number => DI.CacheMgr.getCmdSundriesVO(refId)?.number ?? 0;

/** Sets up the buttons around the map. */
export function setMapButtons(com: Component): void {
  const { CtrlNormal } = DI.CtrlMgr;
  const { ModelXuZhoubattle } = DI.ModelMgr;
  // Looks the controller up at each click instead of once during setup.
  const valley = () => DI.CtrlMgr.CtrlXuZhouBattle!;
  com.tm('btn_help').setClick(() => CtrlNormal.showInfoDialog(NormalInfoType.xuzhouzhizhan));
  com.tm('btn_rank').setClick(() => valley().openRank());
  com.tm('btn_prop').setClick(() => valley().openAddPanel());
  com.tm('btn_juDian').setClick(() => valley().openXuZhouLevelReward());
  com.tm('btn_xuZhou_shop').setClick(() => {
    const shops = ['xuzhouBattleQiyu', 'xuzhouBattleYunYou'];
    void DI.CtrlMgr.getCtrlGameCopy(copies => copies.gameCopyExpeditionShop.load(shops));
  });
  com.tm('btn_bounty').setClick(() => {
    void DI.CtrlMgr.getCtrlBounty(passes => passes.openLayerBountyXuZhou());
  });
  com.tm('btn_medicine').setClick(() => openFromFloor(jinchuangyao));
  com.tm('btn_poison').setClick(() => openFromFloor(duyao));
  com.tm('btn_travel_shop').setClick(() => {
    // Without a token the panel stays closed and the player gets a tip. Medicine and poison have
    // no such check here, so their panels open with an amount of zero too.
    if (amountOf(ModelXuZhoubattle.shopRefId)) openFromFloor(yunyoushangren);
    else DI.showTipFW('主公，现在没有云游商人，无法使用');
  });
  com.tm('btn_one_challenge').setClick(() => ModelXuZhoubattle.CmdXuzhouBattleAutoChallengeReqMsg());
  com.tm('btn_next').setClick(askForNextFloor);
}

/** Opens the panel of an event, whether it is on the map or stored by the player. */
export function openDropPanel(stageRefId: number, event: number): void {
  // The result is `undefined` only if the loaded run doesn't have the stage. A stage without a
  // matching event still gives an object, so panels for stored items open from here as well.
  const info = DI.ModelMgr.ModelXuZhoubattle.getClickEventInfoByType(stageRefId, event);
  if (info) DI.CtrlMgr.CtrlXuZhouBattle!.openPanelByEventId(event, info);
  else FW.Log.error('没有找到info');
}

function openFromFloor(kind: XZ_enent): void {
  // Before the run is loaded there is no floor to take a stage from, so the click does nothing.
  const { rsp } = DI.ModelMgr.ModelXuZhoubattle;
  if (rsp) openDropPanel(rsp.nowStage, kind);
}

/** Asks for confirmation, since events left on the floor are lost. Shops stay available. */
function askForNextFloor(): void {
  const { ModelXuZhoubattle } = DI.ModelMgr;
  const { rsp, enemyNumber } = ModelXuZhoubattle;
  if (!rsp) return;
  // `nowStage` is the first stage of the floor, so adding the five enemies gives the first one of
  // the next: 36,000,001 leads to 36,000,006. The id comes from the run as it was at the click,
  // even if the data is reloaded while the question is open.
  const climb = () => void ModelXuZhoubattle.CmdXuzhouBattleInfoReqMsg(rsp.nowStage + enemyNumber);
  const finds = rsp.stages.flatMap(stage => stage.tlCmdStageEventInfo?.tlCmdEventInfo ?? []);
  // Hidden events are done with, and a shop of the kind `qiyushangdian` doesn't count as a loss.
  // With nothing else left, the player moves on without a question.
  if (!finds.some(({ show, event }) => show && event !== qiyushangdian)) {
    climb();
  } else {
    DI.CtrlMgr.CtrlTip.showPanelTip({
      tip: FW.G_W('本层尚有未处理的奇遇，前往下一层后将无法返回，是否继续？'),
      isDouble: true,
      rightCallback: climb,
    });
  }
}
