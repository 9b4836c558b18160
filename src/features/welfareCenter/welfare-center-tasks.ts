/*
 * Shows one type of limited-time tasks with a description, a countdown and a button for the
 * ranking. The four exported proxies share one tab class, which learns its type and name from the
 * WelfareTab it was opened with. Entering draws the tasks and starts the countdown; an arriving
 * task list restarts the countdown, and a payment requests the list again.
 */
import { GameTab } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { TaskShowType } from '#app/enum/task';
import { TimeUtil } from '#app/utils/time-util';
import { showTimeLeft } from '#app/widgets/show-time-left';
import { showTasks } from '#app/widgets/tasks/show-tasks';
import { FW } from '#framework/fw';
import type { ToolSet } from '#framework/tool-set';
import { List } from '#platform/ui/list';
import { WelfareTabProxy } from './welfare-tab';

/** Page with the current type of tasks. The types rotate, and each has a ranking. */
class WelfareCenterTaskBase extends WelfareTabProxy {
  override getUIClass = () => TabWelfareCenterTaskBase;
  override getUrl = () => 'ui://福利中心/组件_福利中心_天缘奇遇';
}

/**
 * This and the next three subclasses add nothing of their own; they give each row in welfareTabs a
 * class of its own.
 */
export class WelfareCenterAdventure extends WelfareCenterTaskBase {}

export class WelfareCenterDianJin extends WelfareCenterTaskBase {}

export class WelfareCenterExpedition extends WelfareCenterTaskBase {}

export class WelfareCenterBattleStage extends WelfareCenterTaskBase {}

class TabWelfareCenterTaskBase extends GameTab<WelfareCenterTaskBase> {
  override readonly tables = ['proudGiftTaskRef'] as const;

  /** Not bound to the page being open, so that the countdown also runs while another one is shown. */
  private hubTools!: { toolSet: ToolSet };

  private get type(): TaskShowType {
    // The field is optional in WelfareTab, so a tab opened with one of these proxies must set it.
    return this.proxy.initParams.data.taskRefId!;
  }

  override init(): void {
    const { com, type, toolSet } = this;
    this.hubTools = { toolSet };
    // The tab's name also selects the page here, so renaming a tab requires a page of the same
    // name in the component.
    com.setSelectedPage('类别', this.proxy.initParams.data.tabName);
    com.tm('lb_desc').text = FW.G_W(DI.Ref.RefMgrproudGiftTaskRef.getRef('type', type)?.desc ?? '');
    com.tm('btn_rank').setClick(() => DI.CtrlMgr.CtrlWelfareCenter!.showRank(type));
  }

  override enter(): void {
    this.listen(DI.DIEvent, DIEventType.TASK_SHOW_LIST, this.setAutoRefresh);
    this.listen(DI.Net, 'CmdPayBC', this.refresh);
    // With 3 of 6 done this gives "3/6次".
    const progress = (done: string, target: string) => `${done}/${target}${FW.G_W('次')}`;
    showTasks(this, this.com.tm('list', List), this.type, { progress });
    this.setAutoRefresh();
  }

  private refresh(): void {
    void DI.ModelMgr.ModelTaskShow.CmdTaskListReqMsg([this.type]);
  }

  /** Reloads the welfare centre when these tasks end. */
  private setAutoRefresh(): void {
    const { ModelTaskShow, ModelWelfareCenter } = DI.ModelMgr;
    showTimeLeft(this.hubTools, this.com.tm('lb_left_time'), ModelTaskShow.getEndTimeByType(this.type), {
      write: TimeUtil.timeSec2HMSStr2,
      onEnd: () => void ModelWelfareCenter.CmdWelfareInfoReqMsg(),
    });
  }
}
