import { DI } from '#app/controller/di';
import { CmdMagicCubeStatus } from '#app/generated/enums';
import type { RefRow } from '#app/ref/ref-rows';
import { sumsOf } from '#app/utils/attributes/attribute-sums';
import { FW } from '#framework/fw';
import type { AnyView } from '#framework/ui/ui-base';
import { UIMgr } from '#framework/ui/ui-mgr';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { ProgressBar } from '#platform/ui/progress-bar';
import { isAwake } from './is-awake';
import { showAttribute } from './show-attributes';
import { showBeastTask, showDone, showTasksDone, taskIdsOf } from './show-beast-task';

type Beast = RefRow<'magicCubeRef'>;

/**
 * A beast's page before it can be raised: its tasks while it sleeps, then its attributes and the button to the team.
 */
export class BeastAwakening {
  private beast!: Beast;

  constructor(private readonly view: AnyView) {
    const { com } = view;
    com.tm('list_ability', List).init(undefined, showAttribute);
    com
      .tm('list_task', List)
      .init(undefined, (_index, row: Component, taskRefId: number) =>
        this.renderListTaskItem(row, taskRefId),
      );
    com.tm('btn_goAct').setClick(() => this.join());
  }

  async show(beast: Beast): Promise<void> {
    const { com } = this.view;
    this.beast = beast;
    com.setSelectedPage('状态', isAwake(beast));
    if (isAwake(beast)) {
      const [first] = DI.Ref.RefMgrmagicCubeLevelRef.getRefAll();
      com.tm('list_ability', List).update(sumsOf(first.basicEffect));
      // The first beast in a team activates all. After that, the others only have to be placed.
      const haveJoined = DI.CacheMgr.getCmdMagicCubePlayerInfoVO()?.active === CmdMagicCubeStatus.activated;
      com.tm('btn_goAct').text = FW.G_W(haveJoined ? '去上阵' : '去激活');
      com.tm('btn_goAct').setSelectedPage('红点', !haveJoined);
      showDone(com.tm('bar', ProgressBar));
      return;
    }
    this.showTasks();
    await DI.ModelMgr.ModelPet.CmdMagicCubeTaskListReqMsg(beast.refId);
    if (this.view.isValid && beast === this.beast) this.showTasks();
  }

  private showTasks(): void {
    const { com } = this.view;
    const tasks = DI.ModelMgr.ModelPet.taskVosMap?.get(this.beast.refId);
    com.tm('list_task', List).update(taskIdsOf(this.beast));
    showTasksDone(com.tm('bar', ProgressBar), tasks);
  }

  private renderListTaskItem(row: Component, taskRefId: number): void {
    const { ModelPet, ModelTask } = DI.ModelMgr;
    const task = ModelPet.getTaskVoByIdInMap(this.beast.refId, taskRefId);
    showBeastTask(row, taskRefId, task, {
      claim: () => void this.claim(taskRefId),
      go: functionId => {
        this.view.unload();
        void ModelTask.openFuncById(functionId);
      },
    });
  }

  /** Claims a task's reward. The last one wakes the beast, shown after the reward popup has closed. */
  private async claim(taskRefId: number): Promise<void> {
    const { beast, view } = this;
    const { CtrlTip, CtrlAudio } = DI.CtrlMgr;
    await DI.ModelMgr.ModelPet.CmdMagicCubeTaskRewardReqMsg(beast.refId, taskRefId);
    if (!isAwake(beast)) return;
    await FW.Task.waitUntil(() => !CtrlTip.rewardGet.isLoad);
    if (!view.isValid || beast !== this.beast) return;
    view.com.tmt('wake').play();
    CtrlAudio.playSound('sound_fight_roar');
  }

  /** Opens the team, where the beast takes the slot if it is free. */
  private async join(): Promise<void> {
    const { refId } = this.beast;
    this.view.unload();
    DI.CtrlMgr.CtrlHero.heroFormation.load();
    await FW.Task.waitUntil(() => !UIMgr.instance.isWorking());
    await DI.ModelMgr.ModelPet.CmdMagicCubeActiveReqMsg(0, refId);
  }
}
