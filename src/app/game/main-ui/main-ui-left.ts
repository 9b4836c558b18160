/*
 * Shows a list of tips and, apart from it, a button for a daily reward. Events and the badge both
 * change the tips through packTipsBtnData, which replaces the array in tlTips and then refreshes
 * the box and its list. The reward button takes its own path: the display record, then the host's
 * answer, then the server's task list, and it stays hidden unless all three succeed. The last step
 * and the delayed buff tip wait for something, so they check that the layer is still valid before
 * touching it.
 */
import { GameLayerUI, GameLayerUIProxy } from '#app/base/game-layer-ui';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { TaskShowType, TaskState } from '#app/enum/task';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { watchBadges } from '#app/game/red-dot/show-badge';
import { SkeletonSpAni } from '#app/unit-ani/skeleton-sp-ani';
import { FW } from '#framework/fw';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

export enum MainUILeftTipType {
  buff = 0,
  wife = 1,
}

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** Adds or removes a tip in the left column of the home view. */
    [DIEventType.MAIN_UI_WIFE]: [add: boolean, type: MainUILeftTipType];
  }
}

/** Tip that a buff can be chosen in the endless trial. */
const buffKey = 'endlessTrial_buff';

const titles: Readonly<Record<MainUILeftTipType, string>> = {
  [MainUILeftTipType.buff]: '神将试炼',
  [MainUILeftTipType.wife]: '美人培养',
};

/** Left column of the home view, with tips about things to do. */
export class MainUILeft extends GameLayerUIProxy {
  override getUIClass = () => LayerMainUILeft;
  override getUrl = () => 'ui://主界面/组件_左UI_功能';
}

class LayerMainUILeft extends GameLayerUI<MainUILeft> {
  /** Tips in order of appearance. */
  private tlTips: readonly MainUILeftTipType[] = [];
  private list!: List;
  /**
   * Created with the first tip and then kept, even while the box is hidden.
   */
  private figure: SkeletonSpAni | undefined;

  override init(): void {
    this.list = this.com.tm('com_tip.list', List);
    this.list.initVirtualList(this, this.itemTipsRenderItem);
    this.com.tm('btn_limit_reward').setClick(this.openDouYinReward, this);
  }

  override enter(): void {
    this.listen(DI.DIEvent, DIEventType.MAIN_UI_WIFE, this.packTipsBtnData);
    this.listen(DI.DIEvent, DIEventType.MAINUI_LEFT_TIP, this.mainUIbtnCb);
    this.listen(DI.DIEvent, DIEventType.DOUYIN_LOIN_STATUS, this.checkDouyinStatus);
    this.whenDayBegins(this.checkDouyinStatus, 2000);
    watchBadges(this, [RedDotType.RDWife], this.checkShowWife);
    this.checkDouyinStatus();
  }

  override release(): void {
    // The layer creates the figure itself and so destroys it too. There is none if no tip was ever
    // shown.
    this.figure?.destroy();
  }

  // ---- Tips

  private itemTipsRenderItem(_index: number, row: Component, type: MainUILeftTipType): void {
    row.tm('btn_buff.title').text = FW.G_W(titles[type]);
    row.tm('btn_buff').setClick(() => this.openBtnTipsCall(type));
  }

  /**
   * The buff tip stays after a tap, as this only requests the list of buffs. The other tip is
   * removed at once.
   */
  private openBtnTipsCall(type: MainUILeftTipType): void {
    if (type === MainUILeftTipType.buff) {
      void DI.ModelMgr.ModelGameCopyEndlessTrial.cmdEndlessTrialBuffListReqMsg();
      return;
    }
    void DI.CtrlMgr.getCtrlWife(wives => wives.openMainPanel(null));
    // Without this flag, the next change of the badge would bring the tip back through
    // checkShowWife. It is kept in the model, so it outlasts this layer.
    DI.ModelMgr.ModelWife.alreadyWifeLeftUI = true;
    this.packTipsBtnData(false, type);
  }

  /** Adds or removes a tip. Each is listed once. */
  packTipsBtnData(add: boolean, type: MainUILeftTipType): void {
    // The list changes only if the wanted state differs from the present one. With [wife], adding
    // buff gives [wife, buff], adding wife again changes nothing, and removing wife gives an empty
    // list.
    if (add !== this.tlTips.includes(type)) {
      this.tlTips = add ? [...this.tlTips, type] : this.tlTips.filter(tip => tip !== type);
    }
    this.checkActive();
  }

  private checkActive(): void {
    const box = this.com.tm('com_tip', Component);
    box.visible = this.tlTips.length > 0;
    if (box.visible) this.showResDb(box);
    // The empty list is passed on as well, so that no old rows remain for the next time the box
    // appears.
    this.list.update(this.tlTips);
  }

  /** Adds the animated figure beside the tips. */
  private showResDb(box: Component): void {
    // checkActive comes here on every change while there are tips, so a second figure would
    // otherwise be stacked on the first.
    if (this.figure) return;
    this.figure = new SkeletonSpAni('xiaojunzhu');
    box.tm('pos', Component).addChild(this.figure.container);
  }

  /** Adds the tip after the current battle, as the buff can only be chosen then. */
  private async mainUIbtnCb(key: string, shown: boolean): Promise<void> {
    if (key !== buffKey) return;
    const { ModelGameCopyEndlessTrial } = DI.ModelMgr;
    if (shown) {
      // The wait also ends when the layer closes, as it could otherwise go on for a column that is
      // gone. The check below then skips the update. Removing a tip needs no wait.
      await FW.Task.waitUntil(() => !this.isValid || !ModelGameCopyEndlessTrial.NowFightStageIds.length);
    }
    if (this.isValid) this.packTipsBtnData(shown, MainUILeftTipType.buff);
  }

  private checkShowWife(): void {
    const isWaiting = DI.ModelMgr.ModelRedDot.getIsActive([RedDotType.RDWife]);
    // The badge alone isn't enough: once the player has opened the panel from the tip, it stays
    // away although the badge may still be lit.
    this.packTipsBtnData(isWaiting && !DI.ModelMgr.ModelWife.alreadyWifeLeftUI, MainUILeftTipType.wife);
  }

  // ---- Reward for opening the game from the host's sidebar

  private openDouYinReward(): void {
    void DI.CtrlMgr.getCtrlDouYinAddShortCut(shortcut => shortcut.openDouyinScene());
  }

  /** Shows the button while the server offers the reward and the host has a sidebar. */
  private checkDouyinStatus(): void {
    const record = DI.CacheMgr.getCmdDisplayVO(eCARD_FUNCTION_TYPE.douYinDayReward);
    this.log('douYinDayReward', record);
    // Hidden first, because every way out below leaves it like this; only updateSceneRed shows it
    // again.
    this.com.tm('btn_limit_reward').visible = false;
    if (!record?.display) return;
    DI.SDKMgr.checkScene(isAvailable => {
      if (isAvailable) void this.updateSceneRed();
    });
  }

  private async updateSceneRed(): Promise<void> {
    const { ModelTaskShow } = DI.ModelMgr;
    const answer = await ModelTaskShow.CmdTaskListReqMsg([TaskShowType.DouyinLogin]);
    // The layer may have closed during the request. Without an answer, the button remains hidden.
    if (!answer || !this.isValid) return;
    const [task] = ModelTaskShow.getTasksByType(TaskShowType.DouyinLogin) ?? [];
    const button = this.com.tm('btn_limit_reward');
    button.visible = true;
    // The effect runs until the task is finished. If the list holds no such task, status is
    // undefined and the effect runs too.
    button.setSelectedPage('特效', task?.status !== TaskState.Finished);
  }
}
