/*
 * Shows the name, owned amount, description and sources of some goods, and leads on to a source.
 * Facts are loaded first, in `initAsync` or `onReload`, and `show` then fills the popup from them
 * without waiting. Rows of the source list hand `follow` to `showJump` as a callback; it closes
 * other screens and this one before it jumps. Events report when the popup enters, exits or is
 * left for a source.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { showJump } from '#app/game/system-task/show-jump';
import { closeIfOpen } from '#app/utils/close-if-open';
import { factsOf, loadFacts } from '#app/widgets/goods/goods-facts';
import { FW } from '#framework/fw';
import { BigNum } from '#libutil/big-num';
import type { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';
import { List } from '#platform/ui/list';
import { goodsSourcesOf } from './goods-sources';
import { showCell } from './item-cell';

interface ItemFromParams {
  id: number;
}

/** Popup that lists the sources of some goods and opens them. */
export class ItemFrom extends GameLayerProxy<ItemFromParams> {
  override getUIClass = () => PanelItemFrom;
  override getUrl = () => 'ui://背包/组件_背包_获取途径';
}

class PanelItemFrom extends GameLayer<ItemFrom> {
  override readonly tables = ['getAwayRef'] as const;

  private refId = 0;

  override async initAsync(params: ItemFromParams): Promise<void> {
    await super.initAsync(params);
    await loadFacts(params.id);
  }

  /**
   * The lists get their row callbacks before `show` updates them, as the rows are filled by these.
   */
  override init({ id }: ItemFromParams): void {
    this.com.tm('list_desc', List).init(this, this.showDescription);
    this.com.tm('list', List).init(this, this.showWay);
    this.show(id);
  }

  override enter({ id }: ItemFromParams): void {
    DI.DIEvent.dispatchEvent(DIEventType.ITEM_FORM_ENTER, id);
  }

  override exit(): void {
    DI.DIEvent.dispatchEvent(DIEventType.ITEM_FORM_EXIT);
  }

  override async onReload(params: ItemFromParams): Promise<void> {
    await loadFacts(params.id);
    // The popup may have closed or been opened for other goods during the load. If it is reloaded
    // with A and then B, and A finishes last, A is no longer `initParams` and is dropped, so B
    // stays on show.
    if (this.isValid && params === this.proxy.initParams) this.show(params.id);
  }

  private show(refId: number): void {
    const { com } = this;
    const facts = factsOf(refId);
    const { owned, ways } = goodsSourcesOf(refId);
    // Kept for the event that `follow` sends later.
    this.refId = refId;
    showCell(com, refId, facts, { cell: 'item.com_item1' });
    com.tm('lb_name').text = FW.G_W(facts.name);
    com.tm('lb_have', Label).setVar('num', BigNum.shortNumNew(owned)).flushVars();
    com.setSelectedPage('获取途径', ways.length > 0);
    com.tm('list', List).update(ways);
    const description = com.tm('list_desc', List);
    description.update([FW.G_W(facts.desc)]);
    // A reload can bring other goods, so the text starts at its top again rather than where the
    // last one was scrolled to.
    description.scrollPane.scrollTop();
  }

  private showDescription(_index: number, row: Component, desc: string): void {
    row.tm('lb_desc').text = desc;
  }

  private showWay(_index: number, row: Component, way: number): void {
    const { name = '' } = DI.Ref.RefMgrgetAwayRef.getRef('id', way) ?? {};
    row.tm('lb_name').text = FW.G_W(name);
    row.tm('img_way').icon = `图标_${name}`;
    showJump(row, way, () => this.follow(way));
  }

  /** Closes other screens before it opens the source: closing them later could close the new screen, too. */
  private follow(way: number): void {
    // Checked before anything closes, so a source that can't be opened leaves the screens as they
    // are.
    if (!DI.ModelMgr.ModelTask.canJump(way)) return;
    const { CtrlBag, CtrlHero, CtrlDuanWu } = DI.CtrlMgr;
    closeIfOpen(CtrlBag.BagMain);
    closeIfOpen(CtrlHero.heroInfoDialog);
    closeIfOpen(CtrlHero.heroInfo);
    // The controller is undefined until the feature's bundle has been loaded.
    if (CtrlDuanWu) closeIfOpen(CtrlDuanWu.DuanWuMain);
    this.unload();
    DI.DIEvent.dispatchEvent(DIEventType.GOT_GET_WAY_CALL, this.refId);
    CtrlBag.hideTiemTips();
    void DI.ModelMgr.ModelTask.openFuncByJumpId(way);
  }
}
