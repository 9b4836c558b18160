/*
 * Shows a land and lets the running journey decide what its main buttons do. If the journey is in
 * this land, it continues; if it is in another, the player must agree to leave that one; if there
 * is none, a new one starts. The requests run through `closeAfter`, which closes the screen only
 * on success. Events sent beforehand tell an open map to show itself or to close.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { RefRow } from '#app/ref/ref-rows';
import { ResourceMgr } from '#engine/resource-mgr';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import { showChestShare } from './chest-share';

/** Details of a land, with buttons to start, continue or give up the journey. */
export class ExpeditionInfo extends GameLayerProxy<RefRow<'epicStageRef'>> {
  override getUIClass = () => LayerExpeditionInfo;
  override getUrl = () => 'ui://将军远征/组件_将军远征_关卡挑战';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class LayerExpeditionInfo extends GameLayer<ExpeditionInfo> {
  override readonly closesForOthers = true;

  override init({ refId, name, desc, picUrl }: RefRow<'epicStageRef'>): void {
    const { com } = this;
    com.tm('img_logo').icon = ResourceMgr.handlePath(picUrl);
    com.tm('lb_name').text = FW.G_W(name);
    com.tm('lb_tips').text = FW.G_W(desc);
    showChestShare(com, refId);
    com.setSelectedPage('type', this.isOnTheWay);
    // Both buttons share `go`, which finds out by itself whether to start or to continue.
    for (const key of ['btn_go', 'btn_goon']) com.tm(key).setClick(this.go, this);
    com.tm('btn_reward').setClick(() => DI.CtrlMgr.CtrlExpedition!.openRewards(refId));
    com.tm('btn_out').setClick(this.askToGiveUp, this);
    com.tm('btn_close').setClick(this.goBack, this);
  }

  /**
   * Read from the model at each use, so it follows changes made while the screen is open. 0 means
   * that no journey is running.
   */
  private get currentStageId(): number {
    return DI.ModelMgr.ModelExpediton.playInfo?.curStageRefId ?? 0;
  }

  private get isOnTheWay(): boolean {
    return this.currentStageId === this.proxy.initParams.refId;
  }

  // ---- Start or continue

  private go(): void {
    const { currentStageId, isOnTheWay } = this;
    const stage = this.proxy.initParams;
    const { ModelExpediton } = DI.ModelMgr;
    if (isOnTheWay) {
      // Shows the map again if it was hidden for a battle.
      DI.DIEvent.dispatchEvent(DIEventType.EXPEDITION_BATTLE_END);
      void this.closeAfter(async () => !!(await ModelExpediton.CmdEpicPlayerMonsterReqMsg(true, stage)));
    } else if (currentStageId) {
      this.askToChange();
    } else {
      void this.closeAfter(() => ModelExpediton.CmdEpicSelectReqMsg(stage));
    }
  }

  private askToChange(): void {
    const stage = this.proxy.initParams;
    const question = FW.G_W('不能同时挑战2个关卡，是否确认更换为挑战') + FW.G_W(stage.name);
    ask(question, () => {
      // Closes a map that is still open, since it belongs to the journey that ends now.
      DI.DIEvent.dispatchEvent(DIEventType.EXPEDITION_OUT_SELF);
      const { ModelExpediton } = DI.ModelMgr;
      // The exit names the land that is current when the request runs, while `stage` is the one to
      // enter next.
      void this.closeAfter(() => ModelExpediton.CmdEpicExitReqMsgAndGo(this.currentStageId, stage));
    });
  }

  /** Closes the screen if the server accepts the request. Returns whether it has. */
  private async closeAfter(request: () => Promise<boolean>): Promise<boolean> {
    // An empty answer counts as a refusal, so the screen stays open and the player can try again.
    const isDone = !!(await this.askOnce(request));
    if (isDone) this.unload();
    return isDone;
  }

  // ---- Give up or close

  private askToGiveUp(): void {
    ask(FW.G_W('放弃后，除已开启的宝箱外，本次远征的进度将全部清空，是否确认放弃？'), async () => {
      DI.DIEvent.dispatchEvent(DIEventType.EXPEDITION_OUT_SELF);
      const { ModelExpediton } = DI.ModelMgr;
      // The list opens only after the exit has succeeded; otherwise the player stays on this
      // screen.
      if (await this.closeAfter(() => ModelExpediton.CmdEpicExitReqMsg(this.currentStageId))) {
        DI.CtrlMgr.CtrlExpedition!.openEnterList();
      }
    });
  }

  /** Shows the list of lands again, unless the map is still open. */
  private goBack(): void {
    this.unload();
    const { CtrlExpedition } = DI.CtrlMgr;
    if (!CtrlExpedition!.expeditionMain.isLoad) CtrlExpedition!.openEnterList();
  }
}

/**
 * Only the right button gets a callback, so declining runs no code of this screen.
 */
function ask(tip: string, rightCallback: () => void): void {
  DI.CtrlMgr.CtrlTip.showPanelTip({ tip, isDouble: true, rightCallback });
}
