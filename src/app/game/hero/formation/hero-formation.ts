/*
 * Edits a team on a working copy and sends it to the server when the player saves, fights or
 * selects a companion, or after each change if the mode asks for that. `openTeam` loads the
 * `FormationMode` with the rules of a team; `refreshAllByInfos` then reads a new `LineUp` and
 * hands it to `Placing`, `TeamStrength` and the companions' display. These share the object, so a
 * change made by one is what the others show and what is saved. As loading and saving take time,
 * code after an `await` first checks whether the screen and the team are still the same.
 * `initAsync` has to load a first team before `init` draws it.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import {
  CmdFormationFunctionParamKeyType,
  CmdFormationFunctionParamValueType,
  FormationType,
  heroFormationType,
} from '#app/enum/formation';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { NormalInfoType } from '#app/enum/help-text';
import { DelayUtil } from '#framework/delay-util';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { Toggle } from '#platform/ui/toggle';
import type { UIObject } from '#platform/ui/ui-object';
import { ChangePet } from './change-pet';
import { ChangeWife } from './change-wife';
import { createMode } from './create-mode';
import type { FormationMode } from './formation-mode';
import type { FormationOpenParam } from './formation-open-param';
import type { LineUp, ReliefRecord } from './line-up';
import { Placing } from './placing';
import { isReliefOpen, showRefusal } from './placing-rules';
import { preloadSkillEffects } from './preload-skill-effects';
import { readLineUp } from './read-line-up';
import { type TeamType, teamsFor } from './team-choice';
import { showArray, showBeast, showBeauty, showStratagems } from './team-companions';
import { TeamStrength } from './team-strength';
import { sealInterval } from './turning-seal';

/**
 * Adds the arguments of these events to the event center's types, so that dispatching and
 * listening are checked by the compiler.
 */
declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** The player starts the fight with the current team. */
    [DIEventType.HERO_FORMATION_CLOSE]: [skipFight: boolean];
    /** The editor has closed, with or without a fight. */
    [DIEventType.HERO_FORMATION_NORMAL_CLOSE]: [];
    /**
     * A team has been saved. It isn't limited to the main team and doesn't tell which one it was.
     */
    [DIEventType.MAIN_TEAM_SAVE]: [];
    /** The player has selected a relief, or none. */
    [DIEventType.HERO_FORMATION_HELP]: [relief?: ReliefRecord];
    /** The player has selected a beast or a beauty; 0 for none. */
    [DIEventType.CHANGE_FORMATION_BY_PET]: [refId: number];
    [DIEventType.CHANGE_FORMATION_BY_WIFE]: [refId: number];
    /** The player has got a new beast. */
    [DIEventType.PET_AUTO_UP]: [refId: number];
  }
}

const tables = ['teamRef', 'magicCubeRef', 'maidRef', 'skyBookStepRef', 'tacticalRef'] as const;

/**
 * Key in a team's `param` under which the toggle for skipping the battle is stored.
 */
const skipKey = CmdFormationFunctionParamKeyType.EXPEDITION_FORMATION_TOGGLE;

/** Milliseconds before automatic selection can be used again. */
const autoInterval = 2000;

/** Formation editor, which opens before every battle. See {@link FormationOpenParam}. */
export class HeroFormation extends GameLayerProxy<FormationOpenParam | undefined> {
  override getUIClass = () => LayerHeroFormation;
  override getUrl = () => 'ui://武将/组件_武将布阵';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class LayerHeroFormation extends GameLayer<HeroFormation> {
  override readonly closesForOthers = true;

  /** The team on display: a `refId` of `teamRef`. */
  private _curIndex = 0;
  /** Teams for which the editor was opened. Other teams can be viewed, and change only if the player saves them. */
  private ownTeams: readonly number[] = [];
  /**
   * The team that was requested last. It runs ahead of `_curIndex` while a mode is loading.
   */
  private askedTeam = 0;
  /**
   * Rules of the team on display. Changes together with `_curIndex`, so handlers must read it when
   * they run and not keep an earlier one.
   */
  private mode!: FormationMode;
  /**
   * Working copy of the team on display, with the unsaved changes. Each `refreshAllByInfos`
   * replaces the object, so comparing it with an earlier one tells whether the team was reloaded
   * meanwhile.
   */
  private lineUp!: LineUp;
  private placing!: Placing;
  private strength!: TeamStrength;
  private isAutoReady = true;
  /** The last automatic save. */
  private saving: Promise<unknown> | undefined;

  override async initAsync(param: FormationOpenParam | undefined): Promise<void> {
    await super.initAsync(param);
    const { first, asked } = teamsFor(param);
    // Must be set before `openTeam`, which applies the required camp to own teams only.
    this.ownTeams = asked;
    await this.openTeam(first.refId);
  }

  override async preloadRefs(): Promise<void> {
    await DI.Ref.preload(...tables);
  }

  /**
   * The order matters: `refreshAllByInfos` uses the strength, the placing and the list of teams,
   * so they have to be set up before it. The tabs in turn need `mode` and `_curIndex`, which
   * `initAsync` has set.
   */
  override init(param: FormationOpenParam | undefined): void {
    const { com } = this;
    this.strength = new TeamStrength(com);
    this.placing = new Placing(com, this.onChanged.bind(this));
    this.setUpPages(param);
    this.setUpButtons();
    this.setUpTeams(teamsFor(param).listed);
    this.refreshAllByInfos();
    showStratagems(com);
  }

  override enter(): void {
    const { DIEvent } = DI;
    // The relief comes from the dialog `HeroGirl`, which has closed itself by then.
    this.listen(DIEvent, DIEventType.HERO_FORMATION_HELP, relief => this.placing.changeHelp(relief));
    this.listen(DIEvent, DIEventType.CHANGE_FORMATION_BY_PET, this.changePet);
    this.listen(DIEvent, DIEventType.PET_AUTO_UP, this.changePet2);
    this.listen(DIEvent, DIEventType.CHANGE_FORMATION_BY_WIFE, this.changeWife);
    this.listen(DI.CacheMgr.updated, 'CmdFormationVO', () => showArray(this.com, this._curIndex));
    this.listen(DI.CacheMgr.changed, 'CmdSkyBookVO', () => showStratagems(this.com));
    this.listen(DI.CacheMgr.changed, 'CmdSkyBookPloyVO', () => showStratagems(this.com));
    this.listen(DI.CacheMgr.updated, 'CmdMonsterVO', () => {
      // Groups updates, as many heroes change at once.
      DelayUtil.addDelayCallFunc(() => this.strength.refreshPower(), 'refreshPower', this);
    });
    this.toolSet.addTimer(sealInterval, this.showTimes, this);
    this.whenDayBegins(this.beginDay);
  }

  /**
   * Runs after a fight as well, so listeners get this event after `HERO_FORMATION_CLOSE`. The
   * effects are those of the heroes on display, whether or not the team was saved.
   */
  override release(): void {
    preloadSkillEffects(this.lineUp.fighters);
    DI.DIEvent.dispatchEvent(DIEventType.HERO_FORMATION_NORMAL_CLOSE);
  }

  private setUpPages(param: FormationOpenParam | undefined): void {
    const { com } = this;
    const isBeautyOpen = DI.ModelMgr.ModelTask.checkOpen(eCARD_FUNCTION_TYPE.ningxiangge, false);
    com.setSelectedIndex('标签栏', param?.banner ?? 0);
    // The title is the name of the selected page, so the page has to be selected first. Without
    // `banner` it is page 0.
    com.tm('title').text = FW.G_W(com.tmc('标签栏').selectedPage);
    // Depends on the team for which the editor was opened, and doesn't change when the player
    // views another one.
    com.setSelectedPage('智能布阵', param?.refId === FormationType.yilingzhizhan);
    com.setSelectedPage('援军', isReliefOpen());
    com.setSelectedPage('美人', isBeautyOpen);
  }

  private setUpButtons(): void {
    const { com, proxy } = this;
    const { CtrlMgr } = DI;
    const explain = (type: NormalInfoType) => CtrlMgr.CtrlNormal.showInfoDialog(type);
    // Calls the handler without arguments, so that nothing a click passes on is taken for
    // `allowsNobody`.
    com.tm('btn_save').setClick(() => this.btnSaveClickHandler());
    com.tm('btn_fight').setClick(this.onclickFight, this);
    com.tm('btn_auto').setClick(this.callAutoUp, this);
    com.tm('btnSmart').setClick(this.onSmartCall, this);
    // `mode` is read at the time of the click, so the button explains the team that is then on
    // display.
    com.tm('btn_help').setClick(() => explain(this.mode.help));
    com.tm('btn_use').setClick(() => this.mode.use());
    com.tm('btn_help2').setClick(() => explain(NormalInfoType.YUAN_JUN_SHUO_MING));
    com.tm('btn_arm').setClick(() => {
      proxy.addPanel(ChangePet, [
        this.lineUp.teamLawRefId,
        this.lineUp.magicCubeRefId,
        this.mode.pairOf(team => team.magicCubeRefId),
        this.mode.takenBeasts,
      ]);
    });
    com.tm('btn_wife').setClick(() => {
      const pair = this.mode.pairOf(({ maid }) => maid?.maidRefId ?? 0);
      proxy.addPanel(ChangeWife, [this.lineUp.teamLawRefId, this.lineUp.maidRefId, pair]);
    });
    com.tm('btn_front').setClick(() => {
      CtrlMgr.getCtrlHeroOther(controller => controller.openTacticalChange(this._curIndex));
    });
    com.tm('按钮_更换').setClick(() => {
      CtrlMgr.getCtrlSkyBook(controller => controller._skyBookPloyAssemble.load());
    });
  }

  private showTimes(): void {
    this.strength.turnSeal();
    this.mode.showState(this.com);
  }

  /** Returns the hero's card that the guide points to. */
  override getGuideCom({ refId }: { refId: number }): UIObject | undefined {
    return this.placing.find(refId);
  }

  // ---- Teams

  private setUpTeams(teams: readonly TeamType[]): void {
    const list = this.com.tm('list_type', List);
    list.initVirtualList(this, this.showTeamType, this.onClickItemType);
    list.update(teams);
    // The first team may be far down the list, so its tab is brought into view.
    list.scrollToView(teams.findIndex(({ refId }) => refId === this._curIndex));
  }

  private showTeamType(_index: number, tab: Component, type: TeamType): void {
    // `mode` may give the teams of this editor a title of its own. The other teams keep their
    // plain name, as the mode on display says nothing about them.
    tab.tm('lb_name').text = FW.G_W(this.isOwnTeam(type.refId) ? this.mode.titleOf(type) : type.name);
    tab.setSelectedPage('选中', type.refId === this._curIndex);
  }

  /** Opens another team. Unsaved changes are lost. */
  private async onClickItemType(_index: number, _tab: UIObject, { refId }: TeamType): Promise<void> {
    // Tapping the selected tab changes nothing and so keeps unsaved changes.
    if (refId === this._curIndex) return;
    // An automatic save or a recall may still be under way. Both have to end before the next team
    // is read.
    await Promise.all([this.saving, this.placing.recalling]);
    await this.showTeam(refId);
  }

  /** Reloads the team, as lent heroes leave at the end of the day. */
  private beginDay(): void {
    // Where `maxLent` is 0 no lent hero can leave, so the team isn't reloaded and unsaved changes
    // remain.
    if (this.mode.maxLent) void this.showTeam(this._curIndex);
  }

  private async showTeam(refId: number): Promise<void> {
    const isOpened = await this.openTeam(refId);
    // The player may have closed the editor or tapped another tab while the team was loading.
    // Drawing it then would use a closed screen or the wrong team.
    if (this.isValid && isOpened) this.refreshAllByInfos();
  }

  private isOwnTeam(refId: number): boolean {
    return this.ownTeams.includes(refId);
  }

  /** Loads a team. Returns false if the player has opened another one in the meantime. */
  private async openTeam(refId: number): Promise<boolean> {
    this.askedTeam = refId;
    const mode = createMode(refId, this.isOwnTeam(refId) ? this.proxy.initParams?.camp : undefined);
    await mode.load();
    // If the player taps team 5 and then team 8, `askedTeam` is 8. Should team 5 finish loading
    // last, 5 differs from 8 and its mode is dropped, so team 8 stays on display.
    if (this.askedTeam !== refId) return false;
    this._curIndex = refId;
    this.mode = mode;
    return true;
  }

  private refreshAllByInfos(): void {
    const { com, mode, _curIndex } = this;
    const { lockType, lockTypeNoFight } = this.proxy.initParams ?? {};
    const isOwnTeam = this.isOwnTeam(_curIndex);
    // The button needs an own team and no `lockTypeNoFight`. Then either `lockType` or the mode
    // has to allow the fight. With both parameters set the button is hidden.
    const canFight = isOwnTeam && !lockTypeNoFight && (lockType || mode.canFight);
    const { lineUp, isCopy } = readLineUp(_curIndex, mode);
    this.lineUp = lineUp;
    // The tabs depend on the new team for both their selection and their titles, so they are drawn
    // again.
    com.tm('list_type', List).refreshVirtualList();
    com.setSelectedPage('布阵类型', mode.page);
    com.setSelectedPage('战斗', canFight);
    mode.showState(com);
    this.placing.show(mode, lineUp);
    this.strength.show(lineUp);
    this.showToggle();
    this.showCompanions();
    // The line-up was copied from elsewhere, so it is stored for this team at once, even if empty
    // and without a tip. This must come after `showToggle`, because saving reads the toggle. A
    // team that is just viewed isn't saved.
    if (isCopy && isOwnTeam) this.btnSaveClickHandler(true, false);
  }

  // ---- Saving and fighting

  private onChanged(): void {
    this.strength.show(this.lineUp);
    // Keeps the promise so that `onClickItemType` can wait for it before it leaves the team.
    if (this.mode.savesAtOnce) this.saving = this.saveChange();
  }

  /**
   * Unlike `btnSaveClickHandler`, it accepts an empty team, leaves the stored toggle alone and
   * doesn't draw the heroes again.
   */
  private async saveChange(): Promise<void> {
    const { lineUp } = this;
    if (await DI.ModelMgr.ModelHero.saveTeam(lineUp.toRecord(), lineUp.power)) DI.showTipFW('保存成功');
  }

  /** Saves the team. Returns whether the server has accepted it. */
  async btnSaveClickHandler(allowsNobody = false, tells = true): Promise<boolean> {
    // Both are taken before the request, as the fields may belong to another team when the answer
    // arrives.
    const { lineUp, mode } = this;
    if (!allowsNobody && !mode.canBeEmpty && !lineUp.fighters.length) {
      DI.showTipFW('阵容不能为空');
      return false;
    }
    // Outside a locked editor the stored value stays as it is.
    if (this.proxy.initParams?.lockType) {
      const { CHECK, NOT_CHECK } = CmdFormationFunctionParamValueType;
      lineUp.setSwitch(skipKey, this.toggle.selected ? CHECK : NOT_CHECK);
    }
    const answer = await DI.ModelMgr.ModelHero.saveTeam(lineUp.toRecord(), lineUp.power);
    if (!answer) return false;
    if (tells) DI.showTipFW('保存成功');
    // Draws the heroes again if the same line-up is still on display. Otherwise the answer for the
    // old team would overwrite the new one on the screen.
    if (this.isValid && lineUp === this.lineUp) this.placing.show(mode, lineUp);
    return true;
  }

  /** Saves the team and starts the fight. The listeners of the event request the battle from the server. */
  private async onclickFight(): Promise<void> {
    // The mode is asked for a refusal after the save has succeeded. If it refuses, the editor
    // stays open and the team remains saved. `askOnce` keeps a second tap during the request from
    // starting another fight.
    const isReady = await this.askOnce(
      async () => (await this.btnSaveClickHandler()) && !showRefusal(this.mode.refuseFight()),
    );
    if (!isReady) return;
    // Must come before `unload`: the toggle belongs to the screen, and listeners expect the fight
    // before the event that reports the closing.
    DI.DIEvent.dispatchEvent(DIEventType.HERO_FORMATION_CLOSE, this.toggle.selected);
    this.unload();
  }

  private get toggle(): Toggle {
    return this.com.tm('tg', Toggle);
  }

  /** Shows the toggle for skipping the battle, if this team has one. Its state is saved with the team. */
  private showToggle(): void {
    const isOffered = !!this.proxy.initParams?.lockType && this._curIndex === heroFormationType.expedition;
    const { param = [] } = DI.ModelMgr.ModelHero.getBattleInfo(this._curIndex) ?? {};
    const saved = param.find(({ key }) => key === skipKey)?.value;
    this.com.setSelectedPage('跳过', isOffered ? '可跳过' : '不可跳过');
    // Resets the toggle for a team that doesn't offer it, so that a state left by the expedition's
    // team is neither saved with another team nor passed on to its fight.
    this.toggle.selected = isOffered && saved === CmdFormationFunctionParamValueType.CHECK;
  }

  // ---- Automatic selection

  private callAutoUp(): void {
    // After a tap at 0 ms, one at 1500 ms is ignored and one after 2000 ms works again. Ignored
    // taps don't prolong the wait.
    if (!this.isAutoReady) return;
    this.isAutoReady = false;
    this.toolSet.addDelay(autoInterval, this.readyAuto, this);
    this.placing.callAutoUp();
  }

  private readyAuto(): void {
    this.isAutoReady = true;
  }

  private onSmartCall(): void {
    DI.showTipFW('已根据通关条件智能布阵');
    // Shares the waiting time with `btn_auto`.
    this.callAutoUp();
  }

  // ---- Companions. Selecting one saves the whole team.

  private changePet(refId: number): void {
    this.changeCompanion('magicCubeRefId', refId);
  }

  /** Adds a new beast if the team has none. */
  private changePet2(refId: number): void {
    if (!this.lineUp.magicCubeRefId) this.changePet(refId);
  }

  private changeWife(refId: number): void {
    this.changeCompanion('maidRefId', refId);
  }

  /**
   * Puts the companion into the line-up first, because the record to save is built from it. If the
   * team is empty or the server refuses, the earlier one returns: when beast 1100001 is to be
   * replaced by 0 and the save fails, the team keeps 1100001.
   */
  private async changeCompanion(companion: 'magicCubeRefId' | 'maidRefId', refId: number): Promise<void> {
    // Holds on to this line-up, so that a refusal is undone in the team it belongs to, even if
    // another one is on display by then.
    const { lineUp } = this;
    const before = lineUp[companion];
    lineUp[companion] = refId;
    if (!(await this.btnSaveClickHandler())) lineUp[companion] = before;
    if (this.isValid) this.showCompanions();
  }

  private showCompanions(): void {
    const { com, lineUp, _curIndex } = this;
    showBeast(com, lineUp);
    showBeauty(com, lineUp);
    // Takes the id of the team instead of the line-up, which is why `enter` shows it again when a
    // `CmdFormationVO` is updated.
    showArray(com, _curIndex);
  }
}
