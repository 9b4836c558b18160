import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { PrivilegeType, RechargeType } from '#app/enum/recharge';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { askForCards, boughtCards, cardRow, cardTables } from './card-offer';
import { pages } from './pages';

/** The hall of privileges: cards that are bought once, each with a page of its own. */
export class ActivityGloryPrivilege extends GameLayerProxy<{ toPage?: PrivilegeType }> {
  static override __cname = 'ActivityGloryPrivilege';

  override getUIClass = () => LayerActivityGloryPrivilege;
  override getUrl = () => 'ui://荣耀特权/组件_荣耀特权_主界面';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

type Page = (typeof pages)[number];

class LayerActivityGloryPrivilege extends GameLayer<ActivityGloryPrivilege> {
  static override __cname = 'LayerActivityGloryPrivilege';

  override readonly tables = cardTables;

  /** The card that is looked at. */
  private chosen: PrivilegeType | undefined;
  private listed: readonly Page[] = [];
  /** In seconds. */
  private nextRefresh = Number.POSITIVE_INFINITY;

  override init({ toPage }: { toPage?: PrivilegeType }): void {
    this.chosen = toPage;
    for (const [refId, , tab] of pages) this.proxy.addTab(tab, { refId });
    this.com.tm('list_pageBtn', List).initVirtualList(this, this.showTablet, this.tapTablet);
  }

  override enter(): void {
    this.listen(DI.DIEvent, DIEventType.RECHARGE_TYPE_INFO_CHANGE, this.updateView);
    this.toolSet.addTimer(1000, this.checkRefresh, this);
    askForCards();
  }

  override onReload({ toPage }: { toPage?: PrivilegeType }): void {
    const page = this.listed.find(([refId]) => refId === toPage);
    if (page) this.choose(page);
  }

  private updateView(): void {
    this.listed = pages.filter(([refId]) => isListed(refId));
    const page = this.listed.find(([refId]) => refId === this.chosen) ?? this.listed[0];
    this.com.tm('list_pageBtn', List).update(this.listed);
    if (page) this.choose(page);
    const kind = DI.Ref.RefMgrrechargeRef.getRef('key', RechargeType.Privilege) ?? {};
    this.nextRefresh = DI.ModelMgr.ModelAct.getNextRefreshTime(kind) ?? Number.POSITIVE_INFINITY;
  }

  /** Offers that begin anew are asked for until the server knows of it. */
  private checkRefresh(): void {
    if (DI.ModelMgr.ModelTime.serverTime > this.nextRefresh) askForCards();
  }

  // ---- The tablets

  private showTablet(_index: number, tablet: Component, [refId, page]: Page): void {
    tablet.setSelectedPage('类型', page);
    tablet.setSelectedPage('select', refId === this.chosen);
  }

  private tapTablet(_index: number, _tablet: Component, page: Page): void {
    DI.CtrlMgr.CtrlAudio.playSound('sound_ui_click');
    if (page[0] !== this.chosen) this.choose(page);
  }

  private choose(page: Page): void {
    [this.chosen] = page;
    this.proxy.switchTab(page[2]);
    const list = this.com.tm('list_pageBtn', List);
    list.refreshVirtualList();
    list.scrollToView(this.listed.indexOf(page), true);
  }
}

/** Whoever has no use for a card yet doesn't see it. Levels rise faster only for who can sweep. */
function isListed(refId: PrivilegeType): boolean {
  const card = cardRow(refId);
  if (!card || !DI.ModelMgr.ModelTask.checkConditions(card.condition, false)) return false;
  const isBought = (id: PrivilegeType) => boughtCards()?.some(card => card.refId === id && card.count > 0);
  return refId !== PrivilegeType.Level || !!isBought(PrivilegeType.SaoDangTeQuan);
}
