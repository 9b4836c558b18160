/*
 * Shows the player's heroes in a virtual list that can be filtered by camp. Changes of heroes or
 * skills go through `updateView` to `changeType`, which filters and sorts the heroes and hands
 * them to the list. Red dot changes only repaint the badges, and player changes only the count.
 * The selected camp is kept between refreshes, and also decides how the details of a tapped hero
 * are opened.
 */
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { NormalInfoType } from '#app/enum/help-text';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import type { CmdMonsterVO } from '#app/generated/messages';
import { ViewHeroItem } from '#app/widgets/goods/view-hero-item';
import { DelayUtil } from '#framework/delay-util';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import type { UIObject } from '#platform/ui/ui-object';
import { canImproveBadge, canImproveTally } from '../growth/honours';
import { heroesOfCamp, mainTeamFirst } from '../hero-lists';
import { RDHeroTabHeroIcon } from './rd-hero-tab-hero-icon';

/** Tab with the player's heroes. */
export class HeroList extends GameTabProxy {
  override getUIClass = () => TabHeroList;
  override getUrl = () => 'ui://武将/组件_武将';
  override GetIsGameLayer = () => true;

  /** Scrolls to the first hero of a kind and returns his card for the guide. */
  getGuideCom(step: { refId: number }): UIObject | null {
    return this.ui?.getGuideCom(step) ?? null;
  }
}

const allCamps = 0;
/** Camps in the order of the buttons above the list. */
const camps = [allCamps, 1, 2, 3, 4, 5, 6];

/** Height in pixels, including the gap below. */
const largeCardHeight = 331;

class TabHeroList extends GameTab<HeroList> {
  private list!: List;
  private camp = allCamps;

  override async preloadRefs(): Promise<void> {
    await DI.ModelMgr.ModelHero.preloadHeroRefs();
  }

  override init(): void {
    const { com } = this;
    const { CtrlHero, CtrlNormal } = DI.CtrlMgr;
    this.list = com.tm('list', List);
    this.list.initVirtualList(this, this.showHero, this.openHero, this.cardOf);
    // Button names count from 1 but camps from 0, so camp 0 (all heroes) belongs to `btn_1` and
    // camp 6 to `btn_7`.
    for (const camp of camps) com.tm2(`com_camp.btn_${camp + 1}`).setClick(() => this.changeType(camp));
    com.tm('按钮_加').setClick(() => CtrlHero.heroAddBox.load());
    this.wireChoice('按钮_帮助', () => CtrlNormal.showInfoDialog(NormalInfoType.WU_JIANG_BEI_BAO));
    this.wireChoice('btn_recommend', () => CtrlNormal.normalHeroStrongerMain.load());
    this.wireChoice('btn_union', () => CtrlHero.openHeroUnion());
    this.wireChoice('btn_tactical', () => this.openArrays());
  }

  private wireChoice(name: string, choose: () => void): void {
    this.com.tm2(name).setClick(() => {
      // Folds the menu 更多 before the choice runs, so that it isn't left unfolded behind whatever
      // opens.
      this.com.setSelectedPage('更多', '收起');
      choose();
    });
  }

  override enter(): void {
    const { CtrlMgr, Net } = DI;
    const refresh = () => DelayUtil.addDelayCallFunc(this.updateView, 'updateView', this);
    this.listen(DI.CacheMgr.changed, 'CmdMonsterVO', refresh);
    this.listen(DI.CacheMgr.updated, 'CmdPlayerVO', this.showCount);
    this.listen(Net, 'CmdSkinUpOrDownRspMsg', refresh);
    this.listen(CtrlMgr.CtrlRedDot, RedDotType.RDHeroTabCampAll, this.showCampBadges);
    this.listen(CtrlMgr.CtrlRedDot, RedDotType.RDHeroTabHeroIcon, this.showHeroBadges);
    // Reset before `updateView`, which passes this field to `changeType`. Entering the tab
    // therefore starts with all heroes, whatever filter was chosen before.
    this.camp = allCamps;
    this.updateView();
    this.showCampBadges();
  }

  private updateView(): void {
    this.changeType(this.camp);
    this.showCount();
    // With `false` the check is made quietly, as it runs on every refresh. `openArrays` checks
    // again without it when the player taps the button.
    const isOpen = DI.ModelMgr.ModelTask.checkOpen(eCARD_FUNCTION_TYPE.tactical, false);
    this.com.tm('btn_tactical').grayed = !isOpen;
  }

  /** Shows the heroes of a camp. */
  private changeType(camp: number): void {
    // Has to be compared before the field is overwritten. A refresh passes the current camp and so
    // keeps the scroll position, while a switch to another camp goes back to the top.
    const isOther = camp !== this.camp;
    this.camp = camp;
    this.com.setSelectedIndex('分类', camp);
    this.list.update(mainTeamFirst(heroesOfCamp(DI.ModelMgr.ModelHero.getAllCmdHero(), camp)));
    this.com.setSelectedPage('有无', this.list.numItems > 0);
    if (isOther) this.list.scrollToView(0);
    // Show the drawing of the camp only if all cards fit on the screen. Otherwise they would cover it.
    this.com.setSelectedPage('营地', !this.list.scrollPane.overlapHeight);
  }

  private showCount(): void {
    // Counts all heroes whatever the filter, because the limit applies to the whole collection.
    // Without player data the limit is shown as 0.
    const { maxMonsterCount = 0 } = DI.CacheMgr.getCmdPlayer() ?? {};
    this.com.tm('lb_num').text = `${DI.CacheMgr.getTlCmdHero().length}/${maxMonsterCount}`;
  }

  private showCampBadges(): void {
    const badges = DI.ModelMgr.ModelRedDot.getRD(RedDotType.RDHeroTabCampAll);
    for (const camp of camps) {
      const isActive = badges?.getRDSubByKey(camp)?.getIsActive();
      this.com.tm2(`com_camp.btn_${camp + 1}`).setSelectedPage('红点', !!isActive);
    }
  }

  // ---- Cards

  /** Returns the larger card design if all heroes fit on the screen with it. */
  private cardOf(): string | undefined {
    // Three cards fit on a line. With a list 700 pixels high, floor(700 / 331) gives 2 lines, so
    // up to 6 heroes get the large design and a seventh switches to the default one, for which
    // this returns undefined. The count ignores the filter, so the design stays the same when the
    // player switches camps.
    const { list } = this;
    const lines = Math.floor(list.height / largeCardHeight);
    return DI.CacheMgr.getTlCmdHero().length > 3 * lines ? undefined : 'ui://武将/组件_武将_武将_大';
  }

  private showHero(_index: number, card: Component, hero: CmdMonsterVO): void {
    const { ModelHero } = DI.ModelMgr;
    card.tm('com', ViewHeroItem).updateByVo(hero);
    // Cards are reused for other heroes while scrolling, so each state is set for both outcomes.
    // Setting a page only when it applies would leave marks of the previous hero.
    card.setSelectedPage('出战', ModelHero.checkIsOnBattle(hero, true));
    card.setSelectedPage('锁定', !!ModelHero.getFetterMonsterId(hero.monsterUniqueId));
    showHeroBadge(card, hero);
  }

  private showHeroBadges(): void {
    const heroes = this.list.getItemDatas<CmdMonsterVO>();
    // A virtual list has children only for the cards near the visible part, so the position of a
    // child has to be converted to an index into the data. When scrolled down, child 0 may well be
    // hero 9.
    for (const [at, card] of this.list.children.entries()) {
      const hero = heroes[this.list.childIndexToItemIndex(at)];
      // A card can be without a hero if its index lies past the end of the data.
      if (hero) showHeroBadge(card, hero);
    }
  }

  private openHero(_index: number, _card: Component, vo: CmdMonsterVO): void {
    const { CtrlHero, CtrlTip, CtrlAudio } = DI.CtrlMgr;
    // A hero who is bound to another one can't be opened. The player is offered a way to the bonds
    // of the holder instead, where the two can be seen together.
    const holder = DI.ModelMgr.ModelHero.getFetterMonsterId(vo.monsterUniqueId);
    if (holder) {
      CtrlTip.showPanelTip({
        tip: '该武将正作为其他武将的羁绊武将，暂时无法操作，是否前去查看',
        isDouble: true,
        rightCallback: () => CtrlHero.openHeroFetter(holder),
      });
      return;
    }
    CtrlAudio.playSound('sound_ui_click');
    CtrlHero.heroInfo.load({ vo, list: true, allType: this.camp === allCamps });
  }

  private openArrays(): void {
    if (!DI.ModelMgr.ModelTask.checkOpen(eCARD_FUNCTION_TYPE.tactical)) return;
    DI.CtrlMgr.getCtrlHeroOther(controller => controller.openTacticalUp());
  }

  override getGuideCom({ refId }: { refId: number }): UIObject | undefined {
    const index = this.list.getItemDatas<CmdMonsterVO>().findIndex(hero => hero.monsterRefId === refId);
    if (index < 0) return undefined;
    // Scrolls first, because the list may have no child for a hero outside the visible part. The
    // child index is computed afterwards, as scrolling changes it. Only the filtered heroes are
    // searched, so one of another camp isn't found.
    this.list.scrollToView(index);
    return this.list.getChildAt(this.list.itemIndexToChildIndex(index));
  }
}

/** Shows the badge of a hero. */
function showHeroBadge(card: UIObject, hero: CmdMonsterVO): void {
  // Growth badges can appear on any hero, but those for honours only on heroes for whom
  // `isHeroBattle` holds. The cheaper flags come first, so the honours are checked only when they
  // can still change the result.
  const { ModelRedDot, ModelHeroBadge } = DI.ModelMgr;
  const growth = ModelRedDot.getRD(RedDotType.RDHeroTabHeroIcon, RDHeroTabHeroIcon);
  const isActive =
    growth?.getIsActiveByVo(hero) ||
    (ModelHeroBadge.isHeroBattle(hero) && (canImproveBadge(hero) || canImproveTally(hero)));
  card.setSelectedPage('红点', !!isActive);
}
