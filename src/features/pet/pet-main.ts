import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { NormalInfoType } from '#app/enum/help-text';
import { TaskState } from '#app/enum/task';
import type { Readiness } from '#app/game/hero/growth/readiness';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { watchBadges } from '#app/game/red-dot/show-badge';
import { CmdMagicCubeStatus } from '#app/generated/enums';
import type { RefRow } from '#app/ref/ref-rows';
import { Repetition } from '#app/utils/repetition';
import { DelayUtil } from '#framework/delay-util';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { LayerOrder } from '#framework/ui/layer-order';
import { UIMgr } from '#framework/ui/ui-mgr';
import type { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';
import { List } from '#platform/ui/list';
import { Picture } from '#platform/ui/picture';
import { ProgressBar } from '#platform/ui/progress-bar';
import type { UIObject } from '#platform/ui/ui-object';
import { sumsOf } from './attribute-sums';
import { type GrowthPage, GrowthPages, iconOf, skillText, skillTitle } from './growth-pages';
import { showLargeBeast } from './large-beast';
import { PetMaxInfo } from './pet-max-info';
import { PetSoul } from './pet-soul';
import { showAttribute } from './show-attributes';
import { tellLack } from './show-beast-cost';
import { showBeastTask, showDone, showTasksDone, taskIdsOf } from './show-beast-task';

type Beast = RefRow<'magicCubeRef'>;

const { activated } = CmdMagicCubeStatus;
const key = '神兽';
/** Milliseconds between two steps of automatic levelling. */
const levellingRest = 350;
const beastScale = 0.9;

/** Who the beasts are, what wakes them and how they grow. It lies between the bars of the home view. */
export class PetMain extends GameLayerProxy {
  static override __cname = 'PetMain';

  override getUIClass = () => LayerPetMain;
  override getUrl = () => 'ui://神兽/组件_神兽主界面';
  override getSortOrder = () => LayerOrder.Main;
  override GetIsGameLayer = () => true;
}

export class LayerPetMain extends GameLayer<PetMain> {
  static override __cname = 'LayerPetMain';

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

  private _curIndex = 0;
  private pages!: GrowthPages;

  private readonly levelling = new Repetition({
    isPossible: () => this.isReady(DI.ModelMgr.ModelPet.getLevelUp()),
    act: () => DI.ModelMgr.ModelPet.CmdMagicCubeLevelUpReqMsg(true),
    rest: levellingRest,
    changed: isRunning => {
      this.com.tm('btn_upLvStop').visible = isRunning;
      this.com.tm('btn_upLvOnce').visible = !isRunning;
    },
  });

  // ---- Opening

  /** What all beasts wait for decides which one is shown first. */
  override async initAsync(): Promise<void> {
    await super.initAsync();
    const { ModelPet } = DI.ModelMgr;
    ModelPet.taskVosMap = undefined;
    this.listen(DI.DIEvent, DIEventType.PET_AUTO_SELECT_INDEX, this.autoChange);
    await Promise.all(this.beasts.map(({ refId }) => ModelPet.CmdMagicCubeTaskListReqMsg2(refId)));
  }

  override init(): void {
    const { com } = this;
    this.pages = new GrowthPages(com);
    com.tm('list_ability', List).init(undefined, showAttribute);
    com
      .tm('list_task', List)
      .init(undefined, (_index, row: Component, taskRefId: number) =>
        this.renderListTaskItem(row, taskRefId),
      );
    com.tm<Component>('btn_bar').tmc('功能').onChanged(this.turnPage, this);
    com.setOn('touchBegin', () => this.showTips(false));
    com.tm('btn_skillTip').setOn('touchBegin', event => event.stop());
    this.setUpKeys();
    this.updateView();
  }

  private setUpKeys(): void {
    const { com, proxy } = this;
    const { CtrlMgr, ModelMgr } = DI;
    const { ModelPet } = ModelMgr;
    const keys: Record<string, () => void> = {
      按钮_帮助: () => CtrlMgr.CtrlNormal.showInfoDialog(NormalInfoType.PET),
      btn_magic: () => void CtrlMgr.getCtrlPet(pets => pets.petMagicMain.load(this.beast.refId)),
      btn_soul: () => proxy.addPanel(PetSoul),
      btn_showMax: () => proxy.addPanel(PetMaxInfo, this.beast.refId),
      btn_skillTip: () => this.showTips(!com.tm('com_tips').visible),
      btn_left: () => this.turnTo(this._curIndex - 1),
      btn_right: () => {
        if (this.isAwake(this.beast)) this.turnTo(this._curIndex + 1);
        else DI.showTipFW('请先激活当前神兽');
      },
      btn_upLv: () => {
        this.levelling.stop();
        if (this.isReady(ModelPet.getLevelUp())) void ModelPet.CmdMagicCubeLevelUpReqMsg(false);
      },
      btn_upLvOnce: () => this.levelling.start(),
      btn_upLvStop: () => this.levelling.stop(),
      btn_upSkill: () => {
        if (this.isReady(ModelPet.getSkillLevelUp())) void ModelPet.CmdMagicCubeSkillLevelUpReqMsg();
      },
      btn_refine: () => {
        if (this.isReady(ModelPet.getRefineLevelUp())) void ModelPet.CmdMagicCubeRefineReqMsg();
      },
      btn_goAct: () => void this.join(),
    };
    for (const [name, act] of Object.entries(keys)) com.tm(name).setClick(act);
  }

  override enter(): void {
    const { CtrlMainUI } = DI.CtrlMgr;
    const { DIEvent, CacheMgr } = DI;
    CtrlMainUI.surround(this);
    CtrlMainUI.setTopUIVisible(true);
    this.whenLeft(() => this.levelling.stop());
    this.listen(DIEvent, DIEventType.REFRESH_PET_MAIN, () => this.later(this.updateView, 'updateView'));
    for (const record of ['CmdItemVO', 'CmdPlayerVO'] as const) {
      this.listen(CacheMgr.changed, record, () => this.later(this.showPage, 'showPage'));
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

  private later(show: () => void, name: string): void {
    DelayUtil.addDelayCallFunc(show, name, this);
  }

  /** The guide points at the key that takes the reward of a task. */
  override getGuideCom({ refId }: { refId: number }): UIObject | undefined {
    const list = this.com.tm('list_task', List);
    const index = list.getItemDatas<number>().indexOf(refId);
    return list.getChildAt(list.itemIndexToChildIndex(index))?.find('btn_get');
  }

  // ---- Which beast

  private get beasts(): readonly Beast[] {
    return DI.Ref.RefMgrmagicCubeRef.getRefAll();
  }

  private get beast(): Beast {
    return this.beasts[this._curIndex];
  }

  private isAwake({ refId }: Beast): boolean {
    return DI.CacheMgr.getCmdMagicCubeInfoVO(refId)?.status === activated;
  }

  private hasReward({ refId, activeTaskList }: Beast): boolean {
    const { ModelPet } = DI.ModelMgr;
    return taskIdsOf({ activeTaskList }).some(
      id => ModelPet.getTaskVoByIdInMap(refId, id)?.status === TaskState.Achieved,
    );
  }

  /** Once the tasks of all are known: the beast with a reward, else the next to be woken, else the team's own. */
  private autoChange(): void {
    const { beasts } = this;
    if (DI.ModelMgr.ModelPet.taskVosMap?.size !== beasts.length) return;
    const next = beasts.findIndex(beast => !this.isAwake(beast));
    const [team] = DI.Ref.RefMgrteamRef.getRefAll();
    const { magicCubeRefId } = DI.ModelMgr.ModelHero.getBattleInfo(team.refId) ?? {};
    const ofTeam = beasts.findIndex(({ refId }) => refId === magicCubeRefId);
    this._curIndex = [next, ofTeam, beasts.length - 1].find(index => index >= 0)!;
  }

  private turnTo(index: number): void {
    this.levelling.stop();
    this._curIndex = Math.min(Math.max(index, 0), this.beasts.length - 1);
    this.updateView();
  }

  // ---- What is seen of it

  private updateView(): void {
    const { com, beast, beasts } = this;
    const growth = DI.CacheMgr.getCmdMagicCubePlayerInfoVO();
    const { level = 1, skillLevel = 1, refineLevel = 0 } = growth ?? {};
    const hasJoined = this.isAwake(beast) && growth?.active === activated;
    const isRaised = hasJoined && beasts.every(each => this.isAwake(each));
    com.tm('btn_left').visible = this._curIndex > 0;
    com.tm('btn_right').visible = this._curIndex < beasts.length - 1;
    const next = beasts.slice(this._curIndex).find(each => !this.isAwake(each));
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
    this.pages.showEffects(beast, skillLevel);
    com.setSelectedIndex('解锁', isRaised ? 1 : 0);
    if (isRaised) this.showPage();
    else void this.showAwakening(beast);
    this.updateRD();
  }

  private showTips(isShown: boolean): void {
    this.com.tm('com_tips').visible = isShown;
  }

  // ---- Waking it

  private async showAwakening(beast: Beast): Promise<void> {
    const { com } = this;
    const isAwake = this.isAwake(beast);
    com.setSelectedIndex('状态', isAwake ? 1 : 0);
    if (isAwake) {
      const [first] = DI.Ref.RefMgrmagicCubeLevelRef.getRefAll();
      com.tm('list_ability', List).update(sumsOf(first.basicEffect));
      showDone(com.tm('bar', ProgressBar));
      return;
    }
    const { ModelPet } = DI.ModelMgr;
    this.showTasks(beast);
    await ModelPet.CmdMagicCubeTaskListReqMsg(beast.refId);
    if (this.isValid && beast === this.beast) this.showTasks(beast);
  }

  private showTasks(beast: Beast): void {
    const tasks = DI.ModelMgr.ModelPet.taskVosMap?.get(beast.refId);
    this.com.tm('list_task', List).update(taskIdsOf(beast));
    showTasksDone(this.com.tm('bar', ProgressBar), tasks);
  }

  private renderListTaskItem(row: Component, taskRefId: number): void {
    const { ModelPet, ModelTask } = DI.ModelMgr;
    const { refId } = this.beast;
    showBeastTask(row, taskRefId, ModelPet.getTaskVoByIdInMap(refId, taskRefId), {
      claim: () => void this.claim(taskRefId),
      go: functionId => {
        this.unload();
        void ModelTask.openFuncById(functionId);
      },
    });
  }

  /** With the last reward the beast wakes: the player sees it when he has looked at what he got. */
  private async claim(taskRefId: number): Promise<void> {
    const { beast } = this;
    const { CtrlTip, CtrlAudio } = DI.CtrlMgr;
    await DI.ModelMgr.ModelPet.CmdMagicCubeTaskRewardReqMsg(beast.refId, taskRefId);
    if (!this.isAwake(beast)) return;
    await FW.Task.waitUntil(() => !CtrlTip.rewardGet.isLoad);
    if (!this.isValid || beast !== this.beast) return;
    this.com.tmt('wake').play();
    CtrlAudio.playSound('sound_fight_roar');
  }

  /** Leads to the team, where the beast takes its place if that is free. */
  private async join(): Promise<void> {
    const { refId } = this.beast;
    this.unload();
    DI.CtrlMgr.CtrlHero.heroFormation.load();
    await FW.Task.waitUntil(() => !UIMgr.instance.isWorking());
    await DI.ModelMgr.ModelPet.CmdMagicCubeActiveReqMsg(0, refId);
  }

  // ---- Raising it

  private get page(): GrowthPage {
    return this.com.tmc('培养标签').selectedIndex;
  }

  private turnPage(): void {
    this.com.setSelectedIndex('培养标签', this.com.tm<Component>('btn_bar').tmc('功能').selectedIndex);
    this.showPage();
    this.updateRD();
  }

  private showPage(): void {
    const growth = DI.CacheMgr.getCmdMagicCubePlayerInfoVO();
    if (growth && this.com.tmc('解锁').selectedIndex) this.pages.show(this.page, this.beast, growth);
  }

  /** Whether a step can be taken. If not, the player hears what is lacking. */
  private isReady({ num, tip }: Readiness): boolean {
    if (!num) tellLack(tip, this.pages.needId);
    return num > 0;
  }

  // ---- Badges

  private updateRD(): void {
    const { com } = this;
    const { ModelRedDot } = DI.ModelMgr;
    const light = (name: string, ...badges: RedDotType[]) =>
      com.tm(name).setSelectedPage('红点', ModelRedDot.getIsActive(badges));
    light('btn_bar.按钮_升级', RedDotType.RDPetLevelUp);
    light('btn_upLv', RedDotType.RDPetLevelUp);
    light('btn_bar.按钮_技能', RedDotType.RDPetSkillLevelUp);
    light('btn_upSkill', RedDotType.RDPetSkillLevelUp);
    light('btn_bar.按钮_精炼', RedDotType.RDPetRefineLevelUp);
    light('btn_refine', RedDotType.RDPetRefineLevelUp);
    light('btn_magic', RedDotType.RDPetMagicReward, RedDotType.RDPetMagicLevelUp);
    light('btn_soul', RedDotType.RDPetSoul);
    this.showLimits();
  }

  /** Keys say which level they wait for. */
  private showLimits(): void {
    const { level = 1, skillLevel = 1 } = DI.CacheMgr.getCmdMagicCubePlayerInfoVO() ?? {};
    const { playerLevel = 0 } = DI.Ref.RefMgrmagicCubeLevelRef.getRef('level', level) ?? {};
    const { needLevel = 0 } = DI.Ref.RefMgrmagicCubeSkillRef.getRef('level', skillLevel) ?? {};
    const isOldEnough = (DI.CacheMgr.getCmdPlayer()?.level ?? 0) >= playerLevel;
    const unlocked = StringUtil.format(FW.G_W('{0}级解锁'), playerLevel);
    this.allow('btn_upLv', isOldEnough, isOldEnough ? '升级' : unlocked);
    this.allow('btn_upLvOnce', isOldEnough, isOldEnough ? '一键升级' : unlocked);
    const canLearn = level >= needLevel;
    this.allow('btn_upSkill', canLearn, canLearn ? '升级' : `${FW.G_W('神兽')}${needLevel}${FW.G_W('级')}`);
  }

  private allow(name: string, isAllowed: boolean, title: string): void {
    const button = this.com.tm(name);
    button.enabled = isAllowed;
    button.text = FW.G_W(title);
  }
}
