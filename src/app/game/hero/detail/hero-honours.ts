/*
 * Shows a hero's badge, tiger tally and title, and opens their windows on taps. show stores the
 * hero and draws the three parts one after the other. The taps use that stored hero, so show has
 * to come first. Badge and tally can each be hidden, locked, empty or filled, while the title is
 * either there or not.
 */
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import type { CmdMonsterVO } from '#app/generated/messages';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { ResourceMgr } from '#engine/resource-mgr';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import type { Component } from '#platform/ui/component';
import { unlocks } from '../gear/unlocks';
import { canImproveBadge } from '../growth/honours';

/** A hero's badge, tiger tally and title. */
export class HeroHonours {
  private hero!: CmdMonsterVO;

  constructor(private readonly com: Component) {
    com.tm2('徽章.btn_badge').setClick(this.openBadge, this);
    com.tm2('icon_catilla.btn_badge').setClick(this.openTally, this);
    com.tm('btn_title').setClick(() => DI.CtrlMgr.CtrlHero.HeroTitle.load(this.hero));
  }

  show(hero: CmdMonsterVO): void {
    this.hero = hero;
    this.showBadge();
    this.showTally();
    this.showTitle();
  }

  // ---- Badge

  private showBadge(): void {
    const { com, hero } = this;
    // funcOpen decides whether the badge's place is there, unLockStart whether it is unlocked, and
    // isShow whether a badge is drawn in it.
    const { funcOpen, isShow, unLockStart } = DI.ModelMgr.ModelHero.heroBagdeOpenCheck(hero);
    const place = com.tm('徽章');
    place.visible = funcOpen;
    if (!funcOpen) return;
    const { badge } = hero;
    place.setSelectedPage('未解锁', !unLockStart);
    // With a requirement of 10 stars, this reads 10星解锁.
    place.tm('text_unlock').text = StringUtil.format(FW.G_W('{0}星解锁'), unlocks.badge().star);
    const cell = place.tm('com_badge', ViewGoods);
    cell.visible = isShow;
    if (isShow && badge) {
      const { badgeRefId, rank, level } = badge;
      const grade = DI.Ref.RefMgrbadgeIconRef.getRef(['refId', 'rank'], badgeRefId, rank)?.precious;
      cell.updateByRefId(badgeRefId, 0, grade, level);
    }
    place.setSelectedPage('红点', canImproveBadge(hero));
  }

  private openBadge(): void {
    const { hero } = this;
    // Works out the state anew, as the hero's record may have changed since the badge was drawn.
    const { isShow, unLockStart, tips } = DI.ModelMgr.ModelHero.heroBagdeOpenCheck(hero);
    if (!unLockStart) {
      DI.showTipFW(tips);
    } else {
      // The callback keeps the tapped hero, even if another one is shown before the controller is
      // ready.
      DI.CtrlMgr.getCtrlHeroBadge(badges => {
        if (isShow && hero.badge) badges.heroBadgeMain.load({ badge: hero.badge, cmdHero: hero });
        else badges.heroBadgeList.load(hero);
      });
    }
  }

  // ---- Tiger tally

  private get tally() {
    // Looks the tally up at each access, with 0 as the id for a hero without one. The methods
    // below read it once and keep the result.
    return DI.CacheMgr.getCmdCatillaVO(this.hero.catilla?.catillaId ?? 0);
  }

  private showTally(): void {
    const { com, hero, tally } = this;
    const { ModelCatilla, ModelTask } = DI.ModelMgr;
    const place = com.tm('icon_catilla');
    const fromStar = DI.Ref.setting('catillaConfigRef', 'heroStarLimit');
    // Too few stars hide the place; a closed function merely selects the page 未解锁.
    place.visible = hero.star >= fromStar;
    if (!place.visible) return;
    place.setSelectedPage('未解锁', !ModelTask.checkOpen(eCARD_FUNCTION_TYPE.catilla, false));
    const cell = place.tm('com_badge', ViewGoods);
    cell.visible = !!tally;
    if (tally) cell.updateByRefId(tally.refId, 1, 0, tally.intensify);
    const hasBadge = tally
      ? ModelCatilla.checkRedCatilla(tally.id, hero.star)
      : ModelCatilla.checkCanUpCatilla(hero.monsterUniqueId, hero.star);
    place.setSelectedPage('红点', !!hasBadge);
  }

  private openTally(): void {
    const { tally, hero } = this;
    const { monsterUniqueId } = hero;
    // A hero who already has a tally gets past this even if the function is closed.
    if (!tally && !DI.ModelMgr.ModelTask.checkOpen(eCARD_FUNCTION_TYPE.catilla)) return;
    DI.CtrlMgr.getCtrlCatilla(tallies => {
      if (tally) tallies.showCatillaInfo({ uid: tally.id, showBtn: true, monsterUniqueId });
      else tallies.showCatillaList(monsterUniqueId);
    });
  }

  // ---- Title

  private showTitle(): void {
    const { com, hero } = this;
    const { effectUrl = '', icon = '' } = DI.Ref.RefMgrornamentRef.getRef('refId', hero.titleRefId) ?? {};
    com.tm('board_title').visible = !!(effectUrl || icon);
    com.tm('img_title').icon = effectUrl;
    // The effect goes before the icon, so the two never appear together.
    com.tm('img_icon').icon = effectUrl ? '' : ResourceMgr.handlePath(icon);
  }
}
