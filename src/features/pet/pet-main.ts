/*
 * Shows one divine beast at a time and lets the player turn between them. The shared state is
 * `_curIndex`: loading the tasks picks it, turnTo moves it, and updateView redraws everything from
 * it. BeastRaising gets the shown beast once all beasts are awake; until then BeastAwakening does.
 * Cache changes and badge events go through `later` and redraw without moving the index. Automatic
 * levelling is stopped before turning to another beast and when the screen closes.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { NormalInfoType } from '#app/enum/help-text';
import { TaskState } from '#app/enum/task';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { lightBadges, watchBadges } from '#app/game/red-dot/show-badge';
import { CmdMagicCubeStatus } from '#app/generated/enums';
import type { RefRow } from '#app/ref/ref-rows';
import { showLargeBeast } from '#app/widgets/show-large-beast';
import { DelayUtil } from '#framework/delay-util';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import { Label } from '#platform/ui/label';
import { List } from '#platform/ui/list';
import { Picture } from '#platform/ui/picture';
import type { UIObject } from '#platform/ui/ui-object';
import { BeastAwakening } from './beast-awakening';
import { BeastRaising } from './beast-raising';
import { iconOf, showEffect, skillText, skillTitle } from './growth-pages';
import { isAwake } from './is-awake';
import { PetMaxInfo } from './pet-max-info';
import { PetSoul } from './pet-soul';
import { taskIdsOf } from './show-beast-task';

type Beast = RefRow<'magicCubeRef'>;

const { activated } = CmdMagicCubeStatus;
const key = '神兽';
const beastScale = 0.9;

/** Main screen of the divine beasts. It opens between the header and footer of the home screen. */
export class PetMain extends GameLayerProxy {
  override getUIClass = () => LayerPetMain;
  override getUrl = () => 'ui://神兽/组件_神兽主界面';
  override getSortOrder = () => LayerOrder.Main;
  override GetIsGameLayer = () => true;
}

class LayerPetMain extends GameLayer<PetMain> {
  override readonly closesForOthers = true;

  override readonly tables = [
    'magicCubeRef',
    'magicCubeSkillExtraEffectRef',
    'magicCubeTaskRef',
    'magicCubeSkillRef',
    'magicCubeLevelRef',
    'magicCubeRefineRef',
    'attributeRef',
    'teamRef',
  ] as const;

  /**
   * Index into `beasts`. Both writers keep it in range as long as there is at least one beast:
   * turnTo clamps it, and autoChange falls back to the last index.
   */
  private _curIndex = 0;
  private awakening!: BeastAwakening;
  private raising!: BeastRaising;

  // ---- Opening

  /** Loads the tasks of all beasts, which decide which one is shown first. */
  override async initAsync(): Promise<void> {
    await super.initAsync();
    const { ModelPet } = DI.ModelMgr;
    // Clearing the map lets autoChange count the loaded beasts from nothing. With entries left
    // from an earlier opening, the size could match before the new answers are in.
    ModelPet.taskVosMap = undefined;
    // Listening starts before the requests go out, so an event raised while they are pending isn't
    // missed.
    this.listen(DI.DIEvent, DIEventType.PET_AUTO_SELECT_INDEX, this.autoChange);
    await Promise.all(this.beasts.map(({ refId }) => ModelPet.CmdMagicCubeTaskListReqMsg2(refId)));
  }

  override init(): void {
    const { com } = this;
    // Both helpers must exist before the updateView below, which hands the beast to one of them.
    this.awakening = new BeastAwakening(this);
    this.raising = new BeastRaising(this);
    com.tm('com_tips.list_tips', List).init(undefined, showEffect);
    com.setOn('touchBegin', () => this.showTips(false));
    // A touch anywhere on the screen hides the tips. Without stopping it here, touching this
    // button would hide open tips first, and the click would then find them hidden and show them
    // again.
    com.tm('btn_skillTip').setOn('touchBegin', event => event.stop());
    this.setUpButtons();
    this.updateView();
  }

  private setUpButtons(): void {
    const { com, proxy } = this;
    const { CtrlMgr } = DI;
    com.tm('按钮_帮助').setClick(() => CtrlMgr.CtrlNormal.showInfoDialog(NormalInfoType.PET));
    com.tm('btn_magic').setClick(() => CtrlMgr.CtrlPet!.petMagicMain.load(this.beast.refId));
    com.tm('btn_soul').setClick(() => proxy.addPanel(PetSoul));
    com.tm('btn_showMax').setClick(() => proxy.addPanel(PetMaxInfo, this.beast.refId));
    com.tm('btn_skillTip').setClick(() => this.showTips(!com.tm('com_tips').visible));
    com.tm('btn_left').setClick(() => this.turnTo(this._curIndex - 1));
    com.tm('btn_right').setClick(() => {
      // Turning right needs the shown beast to be awake, so the player can't get past the first
      // sleeping one. Turning left has no such condition.
      if (isAwake(this.beast)) this.turnTo(this._curIndex + 1);
      else DI.showTipFW('请先激活当前神兽');
    });
  }

  override enter(): void {
    const { CtrlMainUI } = DI.CtrlMgr;
    const { DIEvent, CacheMgr } = DI;
    CtrlMainUI.surround(this);
    CtrlMainUI.setTopUIVisible(true);
    // Automatic levelling would otherwise go on spending items after the screen is gone.
    this.onClose(() => this.raising.levelling.stop());
    this.listen(DIEvent, DIEventType.REFRESH_PET_MAIN, () => this.later(this.updateView, 'updateView'));
    for (const record of ['CmdItemVO', 'CmdPlayerVO'] as const) {
      this.listen(CacheMgr.changed, record, () => this.later(() => this.raising.refresh(), 'refresh'));
    }
    watchBadges(
      this,
      [
        RedDotType.RDPetLevelUp,
        RedDotType.RDPetSkillLevelUp,
        RedDotType.RDPetRefineLevelUp,
        RedDotType.RDPetMagicReward,
        RedDotType.RDPetSoul,
        RedDotType.RDPetMagicLevelUp,
      ],
      () => this.later(this.updateRD, 'updateRD'),
    );
    DIEvent.dispatchEvent(DIEventType.CALL_MAIN_BTN_STR, [key]);
    DIEvent.dispatchEvent(DIEventType.CALL_MAIN_BTN_EFF, key);
  }

  /**
   * Callers may pass an unbound method such as updateView, so the screen itself goes along as the
   * last argument.
   */
  private later(show: () => void, name: string): void {
    DelayUtil.addDelayCallFunc(show, name, this);
  }

  /** The tutorial points at the button that claims a task's reward. */
  override getGuideCom({ refId }: { refId: number }): UIObject | undefined {
    // The list holds task ids as its data, so the position of the id is the position of the row.
    // That position is converted to a child index, because a list need not have a child for each
    // item. Without a matching child the result is undefined.
    const list = this.com.tm('list_task', List);
    const index = list.getItemDatas<number>().indexOf(refId);
    return list.getChildAt(list.itemIndexToChildIndex(index))?.find('btn_get');
  }

  // ---- Selection

  private get beasts(): readonly Beast[] {
    return DI.Ref.RefMgrmagicCubeRef.getRefAll();
  }

  private get beast(): Beast {
    return this.beasts[this._curIndex];
  }

  /**
   * A task whose state hasn't been loaded counts as having no reward.
   */
  private hasReward({ refId, activeTaskList }: Beast): boolean {
    const { ModelPet } = DI.ModelMgr;
    return taskIdsOf({ activeTaskList }).some(
      id => ModelPet.getTaskVoByIdInMap(refId, id)?.status === TaskState.Achieved,
    );
  }

  /** Once all tasks have loaded, selects the first sleeping beast, else the team's own, else the last. */
  private autoChange(): void {
    const { beasts } = this;
    // The event can come before all answers are in. With 5 beasts, nothing is selected while the
    // map holds 4 entries.
    if (DI.ModelMgr.ModelPet.taskVosMap?.size !== beasts.length) return;
    const next = beasts.findIndex(beast => !isAwake(beast));
    const [team] = DI.Ref.RefMgrteamRef.getRefAll();
    // Without battle info the id is undefined and matches no beast, so `ofTeam` becomes -1.
    const { magicCubeRefId } = DI.ModelMgr.ModelHero.getBattleInfo(team.refId) ?? {};
    const ofTeam = beasts.findIndex(({ refId }) => refId === magicCubeRefId);
    // findIndex gives -1 for no match, and the first index that isn't negative wins: [-1, 2, 4]
    // selects 2, and [-1, -1, 4] selects 4.
    this._curIndex = [next, ofTeam, beasts.length - 1].find(index => index >= 0)!;
  }

  private turnTo(index: number): void {
    this.raising.levelling.stop();
    // Clamping makes a step beyond either end stay on the same beast: from index 0, a step left
    // asks for -1 and gets 0.
    this._curIndex = Math.min(Math.max(index, 0), this.beasts.length - 1);
    this.updateView();
  }

  // ---- Display

  private updateView(): void {
    const { com, beast, beasts } = this;
    const growth = DI.CacheMgr.getCmdMagicCubePlayerInfoVO();
    // A player without a growth record is shown at level 1, skill level 1 and refining 0. These
    // values belong to the player, not to a single beast.
    const { level = 1, skillLevel = 1, refineLevel = 0 } = growth ?? {};
    const hasJoined = isAwake(beast) && growth?.active === activated;
    // Raising needs more than this beast: a single sleeping one keeps the page on awakening, even
    // for a beast that has already joined.
    const isRaised = hasJoined && beasts.every(each => isAwake(each));
    com.tm('btn_left').visible = this._curIndex > 0;
    com.tm('btn_right').visible = this._curIndex < beasts.length - 1;
    // The search starts at the shown beast. If that one sleeps, `next` is the beast itself and the
    // right button gets no dot. If beasts 1 and 2 are awake and 3 sleeps with an achieved task,
    // the dot shows on 1 and 2.
    const next = beasts.slice(this._curIndex).find(each => !isAwake(each));
    com.tm('btn_right').setSelectedPage('红点', !!next && next !== beast && this.hasReward(next));
    showLargeBeast(com.tm('petPos.pet', Picture), beast.name, beastScale);
    com.tm('img_name').icon = `神兽_文字_${beast.name}`;
    const name = FW.G_W(beast.name);
    com
      .tm('lb_name', Label)
      .setVar('name', hasJoined ? `${name} Lv.${level}` : name)
      .flushVars();
    com.tm('lb_refine', Label).setVar('lv', refineLevel).flushVars();
    com.tm('lb_skill').text = skillTitle(beast, skillLevel);
    com.tm('lb_skillDesc').text = FW.G_W(skillText(beast, skillLevel));
    for (const picture of ['img_skill', 'img_skill2']) com.tm(picture).icon = iconOf(beast);
    // An effect is active from its own skill level on: at skill level 4, one that needs 4 is lit
    // and one that needs 5 isn't.
    const effects = DI.ModelMgr.ModelPet.getOtherSkillInfos(beast.refId);
    com
      .tm('com_tips.list_tips', List)
      .update(effects.map(effect => ({ ...effect, isActive: skillLevel >= effect.skillLevel })));
    com.setSelectedPage('解锁', isRaised);
    // Passing undefined tells the raising part that it has no beast to show.
    this.raising.show(isRaised ? beast : undefined);
    if (!isRaised) void this.awakening.show(beast);
    this.updateRD();
  }

  private showTips(isShown: boolean): void {
    this.com.tm('com_tips').visible = isShown;
  }

  private updateRD(): void {
    const { ModelRedDot } = DI.ModelMgr;
    const hasIllusions = ModelRedDot.getIsActive([RedDotType.RDPetMagicReward, RedDotType.RDPetMagicLevelUp]);
    this.com.tm('btn_magic').setSelectedPage('红点', hasIllusions);
    lightBadges(this.com, { btn_soul: RedDotType.RDPetSoul });
    this.raising.showBadges();
  }
}
