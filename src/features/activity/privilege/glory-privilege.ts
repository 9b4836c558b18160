/*
 * Lists the privilege cards that suit the player and shows the page of the chosen one. The layer
 * registers a tab for each card up front, then asks for the card data. Each purchase update runs
 * `updateView`, which filters the cards by their conditions, keeps or replaces the selection and
 * hands it to `choose`. Page switches all go through `choose`, so taps, reloads and updates share
 * its order of steps. The list stays empty until the first update.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { PrivilegeType, RechargeType } from '#app/enum/recharge';
import { refreshAfter } from '#app/widgets/refresh-at';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { askForCards, cardRow, cardTables, hasCard } from './card-offer';
import { pages } from './pages';

/** Privilege cards, each with its own page. */
export class ActivityGloryPrivilege extends GameLayerProxy<{ toPage?: PrivilegeType }> {
  override getUIClass = () => LayerActivityGloryPrivilege;
  override getUrl = () => 'ui://荣耀特权/组件_荣耀特权_主界面';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

type Page = (typeof pages)[number];

class LayerActivityGloryPrivilege extends GameLayer<ActivityGloryPrivilege> {
  override readonly tables = cardTables;

  /** Selected card. */
  private chosen: PrivilegeType | undefined;
  private listed: readonly Page[] = [];

  override init({ toPage }: { toPage?: PrivilegeType }): void {
    this.chosen = toPage;
    for (const { card, tab } of pages) this.proxy.addTab(tab, { refId: card });
    this.com.tm('list_pageBtn', List).initVirtualList(this, this.showTablet, this.tapTablet);
  }

  override enter(): void {
    this.listen(DI.DIEvent, DIEventType.RECHARGE_TYPE_INFO_CHANGE, this.updateView);
    askForCards();
  }

  override onReload({ toPage }: { toPage?: PrivilegeType }): void {
    // Ignored while the card isn't listed, which includes the time before the first update, when
    // `listed` is empty. The current page then stays.
    const page = this.listed.find(({ card }) => card === toPage);
    if (page) this.choose(page);
  }

  private updateView(): void {
    this.listed = pages.filter(({ card }) => isListed(card));
    // A selection that is unset or no longer listed falls back to the first card, and `choose`
    // then overwrites `chosen` with it.
    const page = this.listed.find(({ card }) => card === this.chosen) ?? this.listed[0];
    this.com.tm('list_pageBtn', List).update(this.listed);
    if (page) this.choose(page);
    const kind = DI.Ref.RefMgrrechargeRef.getRef('key', RechargeType.Privilege) ?? {};
    refreshAfter(this, DI.ModelMgr.ModelAct.getNextRefreshTime(kind) ?? 0, askForCards);
  }

  // ---- Tabs

  private showTablet(_index: number, key: Component, { card, tablet }: Page): void {
    key.setSelectedPage('类型', tablet);
    key.setSelectedPage('select', card === this.chosen);
  }

  private tapTablet(_index: number, _key: Component, page: Page): void {
    DI.CtrlMgr.CtrlAudio.playSound('sound_ui_click');
    if (page.card !== this.chosen) this.choose(page);
  }

  private choose(page: Page): void {
    // Set before the list is refreshed, because `showTablet` compares each card with `chosen` to
    // mark the selected one.
    this.chosen = page.card;
    this.proxy.switchTab(page.tab);
    const list = this.com.tm('list_pageBtn', List);
    list.refreshVirtualList();
    list.scrollToView(this.listed.indexOf(page), true);
  }
}

/** Whether the player meets a card's conditions. The card for faster levels also requires the sweep card. */
function isListed(refId: PrivilegeType): boolean {
  const card = cardRow(refId);
  if (!card || !DI.ModelMgr.ModelTask.checkConditions(card.condition, false)) return false;
  return refId !== PrivilegeType.Level || hasCard(PrivilegeType.SaoDangTeQuan);
}
