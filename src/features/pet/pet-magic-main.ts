/*
 * Runs the illusions' screen around one selection, `index`. Turning pages, clicking the list, the
 * refresh event and changed records lead to `updateView`, which redraws from the tables and the
 * cache. It then fills one of three displays: an owned illusion with its growth, the mana needed,
 * or the tasks to be done. The buttons send requests for the illusion shown at the moment of the
 * click and do not redraw by themselves.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { CmdMagicCubeStatus } from '#app/generated/enums';
import type { CmdMagicCubeIllusionVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import { closeIfOpen } from '#app/utils/close-if-open';
import { TimeUtil } from '#app/utils/time-util';
import { showLargeBeast } from '#app/widgets/show-large-beast';
import { showTimeLeft } from '#app/widgets/show-time-left';
import { DelayUtil } from '#framework/delay-util';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';
import { List } from '#platform/ui/list';
import { Picture } from '#platform/ui/picture';
import { ProgressBar } from '#platform/ui/progress-bar';
import { iconOf } from './growth-pages';
import { showIllusionGrowth } from './illusion-growth';
import { PetSmeltPool } from './pet-smelt-pool';
import { enough, showMissing } from './show-beast-cost';
import { showBeastTask, showTasksDone, taskIdsOf } from './show-beast-task';

/**
 * A row of the illusions' table; what the player has of it is in a separate record in the cache.
 */
type Illusion = RefRow<'magicCubeIllusionRef'>;

/** Pages of `state`: the illusion needs tasks or mana, or the player has it. */
enum State {
  /**
   * The values are the page names of `state`, passed as text, so they must match the component; 1
   * is not used here.
   */
  byTasks = 0,
  byMana = 2,
  owned = 3,
}

const { activated } = CmdMagicCubeStatus;
/** `activeType` of illusions that are activated by tasks. */
const tasksType = 1;
/**
 * Factor for the size and position of the drawing.
 */
const beastScale = 0.88;

/** Illusions, which change a beast's looks. Opened with the id of the beast that will wear one. */
export class PetMagicMain extends GameLayerProxy<number> {
  override getUIClass = () => LayerPetMagicMain;
  override getUrl = () => 'ui://神兽/组件_神兽_幻化主界面';
  override getSortOrder = () => LayerOrder.EjectLevelP;
  override GetIsGameLayer = () => true;
}

class LayerPetMagicMain extends GameLayer<PetMagicMain> {
  override readonly closesForOthers = true;

  override readonly tables = [
    'magicCubeIllusionRef',
    'magicCubeIllusionLevelRef',
    'magicCubeRef',
    'magicCubeTaskRef',
    'attributeRef',
  ] as const;

  private index = 0;
  /** Id of the first goods that the next level lacks, or `enough`. */
  private needId = enough;

  /** Loads the tasks of all illusions, so that the list can mark unclaimed rewards. */
  override async initAsync(refId: number): Promise<void> {
    await super.initAsync(refId);
    // An illusion without a record is loaded too, since undefined differs from `activated`.
    // Activated ones are left out because `checkRedPoint` does not look at their tasks.
    const waiting = this.illusions.filter(
      illusion =>
        illusion.activeType === tasksType &&
        DI.CacheMgr.getCmdMagicCubeIllusionVO(illusion.refId)?.status !== activated,
    );
    const { ModelPet } = DI.ModelMgr;
    // The requests run side by side. Each answer has its own entry in `magicTaskVoMap`, so their
    // order does not matter there, but `magicTaskVos` ends up with whichever answer comes last.
    // That is why this screen reads the map.
    await Promise.all(waiting.map(illusion => ModelPet.CmdMagicCubeIllusionTaskReqMsg(illusion.refId)));
  }

  override init(): void {
    const { com } = this;
    com.tm('com.list', List).init(this, this.renderListItem, this.onClickItem);
    com.tm('com').setSelectedPage('状态', '展示');
    com
      .tm('list_task', List)
      .init(undefined, (_index, row: Component, taskRefId: number) =>
        this.renderListTaskItem(row, taskRefId),
      );
    const { ModelPet } = DI.ModelMgr;
    com.tm('btn_left').setClick(() => this.turnTo(this.index - 1));
    com.tm('btn_right').setClick(() => this.turnTo(this.index + 1));
    com.tm('btn_merge').setClick(() => this.proxy.addPanel(PetSmeltPool, this.shown.refId));
    com.tm('btn_act').setClick(() => ModelPet.CmdMagicCubeActiveReqMsg(this.shown.refId));
    com.tm('btn_upLv').setClick(() => this.levelUp());
    // Puts the illusion on the beast that the screen was opened with, whose id is in `initParams`.
    com
      .tm('btn_change')
      .setClick(() => ModelPet.CmdMagicCubeIllusionReplaceReqMsg(this.proxy.initParams, this.shown.refId));
    com.tm('btn_cancel').setClick(() => this.takeOff());
    com.tm('btn_cancel2').setClick(() => this.takeOff());
    // Comes last, because the lists need their renderers before they get data.
    this.updateView();
  }

  override enter(): void {
    // Every source shares this one delayed redraw instead of redrawing inside its event.
    const later = () => DelayUtil.addDelayCallFunc(this.updateView, 'updateView', this);
    this.listen(DI.DIEvent, DIEventType.REFRESH_PET_MAGIC_MAIN, later);
    // The player's record holds the mana that `showMana` and the red points depend on.
    for (const record of ['CmdMagicCubeIllusionVO', 'CmdPlayerVO', 'CmdItemVO'] as const) {
      this.listen(DI.CacheMgr.changed, record, later);
    }
  }

  // ---- Selection

  private get illusions(): readonly Illusion[] {
    return DI.Ref.RefMgrmagicCubeIllusionRef.getRefAll();
  }

  /**
   * Read anew on each access, so code that waits must keep the row it started with.
   */
  private get shown(): Illusion {
    return this.illusions[this.index];
  }

  /** Wraps around at both ends. */
  private turnTo(index: number): void {
    const { length } = this.illusions;
    // Adding the length keeps the remainder from going negative. With 5 illusions, -1 becomes 4
    // and 5 becomes 0.
    this.index = (index + length) % length;
    this.updateView();
  }

  private onClickItem(index: number): void {
    DI.CtrlMgr.CtrlAudio.playSound('sound_ui_click');
    this.turnTo(index);
  }

  private renderListItem(index: number, row: Component, illusion: Illusion): void {
    const isShown = index === this.index;
    row.setSelectedPage('选中', isShown);
    row.tm('icon').icon = iconOf(illusion);
    // The selected row gets no red point, because its display marks what can be done.
    row.setSelectedPage('红点', !isShown && checkRedPoint(illusion));
  }

  // ---- Display

  private updateView(): void {
    const { com, shown } = this;
    const record = DI.CacheMgr.getCmdMagicCubeIllusionVO(shown.refId);
    const isOwned = record?.status === activated;
    // Ownership comes first: `activeType` matters only until the illusion is activated.
    const state = isOwned ? State.owned : shown.activeType === tasksType ? State.byTasks : State.byMana;
    com.tm('lb_name').text = FW.G_W(shown.name);
    com
      .tm('lb_openTips', Label)
      .setVar('tips', FW.G_W(shown.tips ?? ''))
      .flushVars();
    com.setSelectedPage('state', `${state}`);
    showLargeBeast(com.tm('petPos.pet', Picture), shown.name, beastScale);
    // Also needed when only the selection changed, since the rows compare themselves with `index`
    // while they are rendered.
    com.tm('com.list', List).update(this.illusions);
    this.showTime(record);
    if (isOwned) this.showOwned(record);
    else if (state === State.byMana) this.showMana();
    else void this.showTasks();
  }

  private showTime(record: CmdMagicCubeIllusionVO | undefined): void {
    const label = this.com.tm('lb_time');
    const endTime = record?.endTime ?? 0;
    showTimeLeft(this, label, endTime, {
      // With no time left, an end time means that the illusion has expired. Without an end time
      // the label tells how long the illusion would last.
      write: left => (left ? TimeUtil.timeSec2HMSStr22(left) : endTime ? FW.G_W('已到期') : this.stay),
    });
  }

  /** How long the illusion lasts after activation: a number of days, or permanently. */
  private get stay(): string {
    const { days } = this.shown;
    return days ? `${days}${FW.G_W('天')}` : FW.G_W('永久');
  }

  private showMana(): void {
    const { com, shown } = this;
    const mana = DI.CacheMgr.getCmdPlayer()?.magicCubeMana ?? 0;
    const bar = com.tm('bar2', ProgressBar);
    bar.max = shown.exp;
    // Only the bar is capped. With 120 mana and a price of 100 the bar is full at 100, while the
    // text reads 120/100.
    bar.value = Math.min(mana, shown.exp);
    bar.tm('text').text = `${mana}/${shown.exp}`;
    com.tm('btn_act').setSelectedPage('红点', mana >= shown.exp);
  }

  /** Shows the cached tasks, then the current ones. */
  private async showTasks(): Promise<void> {
    const { com, shown } = this;
    const { ModelPet } = DI.ModelMgr;
    // Bound to the row shown at the start, so both calls fill in the same illusion.
    const show = () => {
      com.tm('list_task', List).update(taskIdsOf(shown));
      showTasksDone(com.tm('bar', ProgressBar), ModelPet.magicTaskVoMap?.get(shown.refId));
    };
    show();
    await ModelPet.CmdMagicCubeIllusionTaskReqMsg(shown.refId);
    // The player may have closed the screen or turned to another illusion during the request. A
    // late answer must then not overwrite the list and bar of the new one; its tasks are in the
    // map anyway.
    if (this.isValid && shown === this.shown) show();
  }

  private renderListTaskItem(row: Component, taskRefId: number): void {
    const { ModelPet, ModelTask } = DI.ModelMgr;
    // Kept for the handlers below, so a claim goes to the illusion that the row was rendered for.
    const { refId } = this.shown;
    // Undefined until the tasks have loaded; the row is then shown from its id alone.
    const task = ModelPet.magicTaskVoMap?.get(refId)?.find(each => each.taskRefId === taskRefId);
    showBeastTask(row, taskRefId, task, {
      claim: () => void ModelPet.CmdMagicCubeIllusionTaskRewardReqMsg(refId, taskRefId),
      go: functionId => {
        // Both of the beasts' screens are closed before the task's function opens.
        this.unload();
        closeIfOpen(DI.CtrlMgr.CtrlPet!.petMain);
        void ModelTask.openFuncById(functionId);
      },
    });
  }

  // ---- Owned illusions

  private showOwned({ refId, level }: CmdMagicCubeIllusionVO): void {
    const { com } = this;
    // Any beast may wear the illusion, not just the one that the screen was opened with.
    const wearer = wearerOf(refId);
    com.setSelectedPage('幻化中', !!wearer);
    com
      .tm('lb_magic', Label)
      .setVar('name', FW.G_W(wearer?.name ?? '无'))
      .flushVars();
    const { num } = DI.ModelMgr.ModelPet.getMagicLevelUpById(refId);
    com.tm('btn_upLv').setSelectedPage('红点', !!num);
    // A record with level 0 is shown as level 1. The result is kept for `levelUp`.
    this.needId = showIllusionGrowth(com, refId, level || 1);
  }

  private levelUp(): void {
    // Relies on the last `showOwned`; `needId` is not worked out again at the click.
    if (this.needId !== enough) showMissing(FW.G_W('升级所需资源不足'), this.needId);
    else void DI.ModelMgr.ModelPet.CmdMagicCubeIllusionLevelUpReqMsg(this.shown.refId);
  }

  private takeOff(): void {
    const wearer = wearerOf(this.shown.refId);
    // Illusion 0 takes off the current one. The request names the actual wearer, and nothing is
    // sent if there is none.
    if (wearer) void DI.ModelMgr.ModelPet.CmdMagicCubeIllusionReplaceReqMsg(wearer.refId, 0);
  }
}

/** Returns the beast that wears an illusion. */
function wearerOf(illusion: number): RefRow<'magicCubeRef'> | undefined {
  // Returns the first match in the order of the table.
  return DI.Ref.RefMgrmagicCubeRef.getRefAll().find(
    ({ refId }) => DI.CacheMgr.getCmdMagicCubeInfoVO(refId)?.magicCubeIllusionRefId === illusion,
  );
}

/** Returns whether an illusion has an unclaimed reward, can be activated, or is worn and can be raised. */
function checkRedPoint({ refId, activeType, exp }: Illusion): boolean {
  const { ModelPet } = DI.ModelMgr;
  const record = DI.CacheMgr.getCmdMagicCubeIllusionVO(refId);
  // Without a record nothing is marked, not even if the mana would suffice.
  if (!record) return false;
  // Ends the check for owned illusions, so leftover tasks in the map cannot mark them.
  if (record.status === activated) return !!wearerOf(refId) && ModelPet.getMagicLevelUpById(refId).num > 0;
  // `exp` is the price in mana. Illusions activated by tasks are not payable however much mana
  // there is, and a missing player counts as 0.
  const isPayable = activeType !== tasksType && (DI.CacheMgr.getCmdPlayer()?.magicCubeMana ?? 0) >= exp;
  return isPayable || ModelPet.checkIsGetForMTask(refId);
}
