/*
 * Runs the page where beasts gain levels, skills and refinement. A tap first asks `ModelPet`
 * whether the step is possible, and `isReady` either lets the request go out or shows what is
 * missing. `levelling` repeats the level request with the same check before it. `show` stores the
 * beast, and `refresh` redraws the selected tab and the button limits from the cached player
 * record, so nothing is drawn until both are there. The red dots are updated separately by
 * `showBadges`.
 */
import { DI } from '#app/controller/di';
import type { Readiness } from '#app/game/hero/growth/readiness';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { lightBadges } from '#app/game/red-dot/show-badge';
import type { RefRow } from '#app/ref/ref-rows';
import { Repetition } from '#app/utils/repetition';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import type { AnyView } from '#framework/ui/ui-base';
import { Component } from '#platform/ui/component';
import { GrowthPages } from './growth-pages';
import { showMissing } from './show-beast-cost';

/** Milliseconds between two steps of automatic levelling. */
const levellingInterval = 350;

/**
 * Dots of the tab buttons, keyed by the buttons' names within `btn_bar`.
 */
const badges = {
  按钮_升级: RedDotType.RDPetLevelUp,
  按钮_技能: RedDotType.RDPetSkillLevelUp,
  按钮_精炼: RedDotType.RDPetRefineLevelUp,
};

/** Raises the beasts: levels, skills and refining have a page each. */
export class BeastRaising {
  private readonly com: Component;
  private readonly pages: GrowthPages;
  private beast: RefRow<'magicCubeRef'> | undefined;

  readonly levelling = new Repetition({
    // The check goes through `isReady`, so an automatic run that finds too few items also tells
    // the player what is missing.
    isPossible: () => this.isReady(DI.ModelMgr.ModelPet.getLevelUp()),
    request: () => this.levelUp(true),
    pauseTime: levellingInterval,
    // The start and stop buttons take turns in being visible, so the player can't start a run that
    // is already going.
    onChange: isRunning => {
      this.com.tm('btn_upLvStop').visible = isRunning;
      this.com.tm('btn_upLvOnce').visible = !isRunning;
    },
  });

  constructor(private readonly view: AnyView) {
    const { com } = view;
    this.com = com;
    this.pages = new GrowthPages(com);
    const { ModelPet } = DI.ModelMgr;
    com.tm('btn_upLvOnce').setClick(() => this.levelling.start());
    com.tm('btn_upLvStop').setClick(() => this.levelling.stop());
    com.tm('btn_upLv').setClick(() => {
      // A single step ends the automatic run first, so that the two don't compete for the same
      // items.
      this.levelling.stop();
      // The result is ignored, since a request with `auto` set to `false` returns `false` even
      // when it succeeds.
      if (this.isReady(ModelPet.getLevelUp())) void this.levelUp(false);
    });
    com.tm('btn_upSkill').setClick(() => {
      if (this.isReady(ModelPet.getSkillLevelUp())) void ModelPet.CmdMagicCubeSkillLevelUpReqMsg();
    });
    com.tm('btn_refine').setClick(() => {
      if (this.isReady(ModelPet.getRefineLevelUp())) void ModelPet.CmdMagicCubeRefineReqMsg();
    });
    const tabs = com.tm('btn_bar').tmc('功能');
    tabs.onChanged(() => {
      // The bar has its own controller for the tabs. Its index must be copied to the page's
      // controller before `refresh`, which reads the tab from there.
      com.setSelectedIndex('培养标签', tabs.selectedIndex);
      this.refresh();
    }, this);
  }

  /** Both buttons share one request at a time, since each checks the price of the next step. */
  private async levelUp(auto: boolean): Promise<boolean> {
    // If `askOnce` yields no result, `!!` turns that into `false`, which means that levelling
    // shouldn't go on.
    return !!(await this.view.askOnce(() => DI.ModelMgr.ModelPet.CmdMagicCubeLevelUpReqMsg(auto)));
  }

  /** @param beast - `undefined` while beasts are still asleep */
  show(beast: RefRow<'magicCubeRef'> | undefined): void {
    this.beast = beast;
    this.refresh();
  }

  refresh(): void {
    const growth = DI.CacheMgr.getCmdMagicCubePlayerInfoVO();
    // A tab can also change before a beast has been shown or while beasts are asleep, and then
    // there is nothing to draw.
    if (!growth || !this.beast) return;
    this.pages.show(this.com.tmc('培养标签').selectedIndex, this.beast, growth);
    this.showLimits();
  }

  /** Returns whether the next step is possible. If not, shows what is missing. */
  private isReady({ num, tip }: Readiness): boolean {
    if (!num) showMissing(tip, this.pages.needId);
    return num > 0;
  }

  showBadges(): void {
    lightBadges(this.com.tm('btn_bar', Component), badges);
    lightBadges(this.com, {
      btn_upLv: RedDotType.RDPetLevelUp,
      btn_upSkill: RedDotType.RDPetSkillLevelUp,
      btn_refine: RedDotType.RDPetRefineLevelUp,
    });
  }

  /** Disabled buttons show the level that they need. */
  private showLimits(): void {
    // Missing records and rows fall back to beast level 1 and requirements of 0, so absent data
    // doesn't lock a button.
    const { level = 1, skillLevel = 1 } = DI.CacheMgr.getCmdMagicCubePlayerInfoVO() ?? {};
    const { playerLevel = 0 } = DI.Ref.RefMgrmagicCubeLevelRef.getRef('level', level) ?? {};
    const { needLevel = 0 } = DI.Ref.RefMgrmagicCubeSkillRef.getRef('level', skillLevel) ?? {};
    const isOldEnough = (DI.CacheMgr.getCmdPlayer()?.level ?? 0) >= playerLevel;
    const unlocked = StringUtil.format(FW.G_W('{0}级解锁'), playerLevel);
    this.enableButton('btn_upLv', isOldEnough, isOldEnough ? '升级' : unlocked);
    this.enableButton('btn_upLvOnce', isOldEnough, isOldEnough ? '一键升级' : unlocked);
    // With a `needLevel` of 20, beasts at level 19 get a disabled button that names level 20. At
    // level 20 it is enabled and reads 升级.
    const canLearn = level >= needLevel;
    this.enableButton(
      'btn_upSkill',
      canLearn,
      canLearn ? '升级' : `${FW.G_W('神兽')}${needLevel}${FW.G_W('级')}`,
    );
  }

  private enableButton(name: string, isAllowed: boolean, title: string): void {
    const button = this.com.tm(name);
    button.enabled = isAllowed;
    button.text = FW.G_W(title);
  }
}
