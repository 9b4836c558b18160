/*
 * Hosts the adviser's screen, where a tab switches between gift packs and tasks. `init` builds
 * both pages once, and `enter` subscribes to the events after which their content is out of date.
 * All of these lead to `updateView`, which refreshes only the page that is showing, so the hidden
 * one catches up when the tab changes.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { showBadge } from '#app/game/red-dot/show-badge';
import { LayerOrder } from '#framework/ui/layer-order';
import { Component } from '#platform/ui/component';
import { AssistPacks } from './assist-packs';
import { AssistTasks } from './assist-tasks';

/** The lord's adviser: gift packs, and tasks that raise his level. */
export class LordHelpGift extends GameLayerProxy {
  override getUIClass = () => LayerLordHelpGift;
  override getUrl = () => 'ui://城主府/组件_城主府_助力礼包';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

/**
 * Index of the tasks in the tab controller 页签. Any other index shows the packs.
 */
const tasksPage = 1;

class LayerLordHelpGift extends GameLayer<LordHelpGift> {
  override readonly closesForOthers = true;

  override readonly tables = [
    'rechargeTypeRef_3101',
    'rechargeTypeRef_3201',
    'taskRef_56',
    'compomentAssistLevelRef',
  ] as const;

  private tasks!: AssistTasks;
  private packs!: AssistPacks;

  override init(): void {
    this.tasks = new AssistTasks(this, this.com.tm('com_task', Component));
    this.packs = new AssistPacks(this, this.com.tm('com_gift', Component));
    this.com.tmc('页签').onChanged(this.updateView, this);
  }

  override enter(): void {
    const { com } = this;
    this.listen(DI.DIEvent, DIEventType.TASK_SHOW_TAKE_REWARD, this.updateView);
    this.listen(DI.DIEvent, DIEventType.RECHARGE_FUND_TAKE_REWARD, this.updateView);
    // A tap on a price doesn't wait for the purchase, so the new count reaches the list only
    // through a later refresh such as this one.
    this.listen(DI.Net, 'CmdPayBC', this.updateView);
    // Daily packs can be claimed again on a new day, also if the screen has stayed open since the
    // day before.
    this.whenDayBegins(this.updateView, 2000);
    showBadge(this, com.tm('btn_page_recharge'), RedDotType.RDLordHelpRecharge);
    showBadge(this, com.tm('btn_page_task'), RedDotType.RDLordHelpTask, RedDotType.RDLordHelpUp);
    this.updateView();
  }

  private updateView(): void {
    const isOnTasks = this.com.tmc('页签').selectedIndex === tasksPage;
    // Neither update is awaited. Each page checks for itself, once its answer is there, whether
    // the view is still valid.
    void (isOnTasks ? this.tasks : this.packs).update();
  }
}
