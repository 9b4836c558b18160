/*
 * Shows the saint of one camp at a time and sends the requests to unlock it, pray and sublimate.
 * `curType` links the parts: the camp pages set it, and the view, the dialogs and the requests
 * read it. Answers aren't drawn directly; changed records set `updateFlag`, and `update` then
 * redraws once, however many changes came in. Badge changes bypass the flag and repaint only the
 * badges.
 */
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { NormalInfoType } from '#app/enum/help-text';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { watchBadges } from '#app/game/red-dot/show-badge';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import type { CtrlSaintLevel } from './index';
import { showSaint } from './show-saint';

const camps = [1, 2, 3, 4, 5];

/** Temple tab in the heroes' hub: each camp's saint strengthens its heroes. */
export class HeroSaintLevel extends GameTabProxy {
  override getUIClass = () => TabHeroSaintLevel;
  override getUrl = () => 'ui://祭神/组件_祭神_升华';
  override GetIsGameLayer = () => true;
}

class TabHeroSaintLevel extends GameTab<HeroSaintLevel> {
  override readonly tables = ['saintRef', 'saintLevelRef', 'saintCasteRef', 'saintConfigRef'] as const;

  /** Camp of the shown saint. */
  private curType = 1;
  /** Set when the view must be refreshed in the next frame, since many records change at once. */
  private updateFlag = false;

  /**
   * Click handlers read `curType` when tapped, so they follow the chosen camp without being wired
   * again. The view is drawn at once at the end, without waiting for a record to change.
   */
  override init(): void {
    const { com } = this;
    const { ModelSaintLevel } = DI.ModelMgr;
    this.campPages.onChanged(this.chooseCamp, this);
    com.tmc('tab').onChanged(this.updateSoon, this);
    com.tm('btn_unlock').setClick(() => this.ask(ModelSaintLevel.CmdSaintOpenReqMsg(this.curType)));
    com.tm('btn_pray').setClick(() => this.ask(ModelSaintLevel.CmdSaintLevelUpReqMsg(this.curType)));
    com.tm('btn_up').setClick(this.sublimate, this);
    com.tm('btn_help').setClick(() => DI.CtrlMgr.CtrlNormal.showInfoDialog(NormalInfoType.jishenqifu));
    this.wireDialog('btn_up_preview', (saints, camp) => saints.showSaintUpPreview(camp));
    this.wireDialog('btn_reset_pray', (saints, camp) => saints.showLayerResetPray(camp));
    this.wireDialog('btn_reset_sublimation', (saints, camp) => saints.showLayerResetSublimation(camp));
    this.wireDialog('btn_god_power_exchange', (saints, camp) => saints.showLayerGodPowerExchange(camp));
    this.updateView();
  }

  /**
   * Items and the player's record are watched besides the saint, as the costs shown depend on what
   * the player owns.
   */
  override enter(): void {
    for (const record of ['CmdSaintInfoVO', 'CmdItemVO', 'CmdPlayerVO'] as const) {
      this.listen(DI.CacheMgr.changed, record, this.updateSoon);
    }
    watchBadges(this, [RedDotType.RDHeroTabSaintAll], this.updateRDSaint);
  }

  override update(): void {
    if (!this.updateFlag) return;
    // Cleared before drawing, so that a change reported while the view is drawn still leads to
    // another redraw.
    this.updateFlag = false;
    this.updateView();
  }

  private get campPages() {
    return this.com.tm2('com_camp').tmc('分类');
  }

  /**
   * The controller is looked up on the tap, not while the tab is being set up.
   */
  private wireDialog(key: string, open: (saints: CtrlSaintLevel, camp: number) => void): void {
    this.com.tm2(key).setClick(() => open(DI.CtrlMgr.CtrlSaintLevel!, this.curType));
  }

  private chooseCamp(): void {
    const { selectedIndex, selectedPage } = this.campPages;
    // Pages count from 0 and camps from 1, so page index 2 is camp 3.
    this.curType = selectedIndex + 1;
    this.com.setSelectedPage('分类', selectedPage);
    this.updateSoon();
  }

  private updateSoon(): void {
    this.updateFlag = true;
  }

  private updateView(): void {
    showSaint(this.com, this.curType, this.campPages.selectedPage);
    this.updateRDSaint();
  }

  /**
   * The camp buttons show a badge for every camp, but the prayer and sublimation badges concern
   * the chosen camp only. That is why this also runs with each redraw of the view.
   */
  private updateRDSaint(): void {
    const { com, curType } = this;
    const { ModelRedDot, ModelSaintLevel } = DI.ModelMgr;
    const badges = ModelRedDot.getRD(RedDotType.RDHeroTabSaintAll);
    for (const camp of camps) {
      const isActive = badges?.getRDSubByKey(camp)?.getIsActive();
      // The button names are one ahead of the camps: camp 1 has `btn_2`, camp 5 has `btn_6`.
      com.tm2(`com_camp.btn_${camp + 1}`).setSelectedPage('红点', !!isActive);
    }
    const canPray = ModelSaintLevel.getSaintPrayCanUp(curType).num > 0;
    const canRise = ModelSaintLevel.getSaintCastleCanUp(curType).num > 0;
    for (const name of ['btn_pray', 'btn_pray_tab']) com.tm2(name).setSelectedPage('红点', canPray);
    for (const name of ['btn_up', 'btn_up_tab']) com.tm2(name).setSelectedPage('红点', canRise);
  }

  /**
   * Checks the prayer level before asking the server: with a `levelLimit` of 10, level 9 gets the
   * tip and level 10 sends the request. Without a record, level and step count as 0; without a row
   * there is no limit to check and the request is sent.
   */
  private sublimate(): void {
    const { level = 0, caste = 0 } = DI.CacheMgr.getCmdSaintInfoVO(this.curType) ?? {};
    const row = DI.Ref.RefMgrsaintCasteRef.getRef(['caste', 'refId'], caste, this.curType);
    if (row && level < row.levelLimit) {
      DI.showTip(StringUtil.format(FW.G_W('祈福等级需要达到{0}级'), row.levelLimit));
    } else {
      void this.ask(DI.ModelMgr.ModelSaintLevel.CmdSaintCasteUpReqMsg(this.curType));
    }
  }

  /** Plays an animation if the request succeeds. */
  private async ask(request: Promise<object | undefined>): Promise<void> {
    // The tab may have been closed while the answer was on its way, so `isValid` is checked after
    // the wait.
    if ((await request) && this.isValid) this.com.tmt('grace').play();
  }
}
