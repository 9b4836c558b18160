/*
 * Shows a title at its present and its next level, with the price, and sends the upgrade to the
 * server. The view is drawn from the cache and the tables, on entering and whenever a title or
 * item record changes. A click on the button therefore only sends the request and shows the tip,
 * and the new level appears through these listeners.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { UIExtendUtil } from '#app/base/ui-extend-util';
import { DI } from '#app/controller/di';
import type { AttributeEffect, Goods } from '#app/ref/row-shapes';
import { GameConsts } from '#app/utils/attributes/game-consts';
import { Utils } from '#app/utils/utils';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { colourOfCost } from '#app/widgets/trade/show-cost';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { levelOfTitle, titleLevel } from './title-levels';
import { showTitle } from './title-picture';

/** Upgrades a title by one level. Open with `load(titleRefId)`. */
export class PlayerTitleUp extends GameLayerProxy<number> {
  override getUIClass = () => LayerPlayerTitleUp;
  override getUrl = () => 'ui://角色系统/组件_角色系统_称号升级';
}

class LayerPlayerTitleUp extends GameLayer<PlayerTitleUp> {
  override readonly tables = ['ornamentRef', 'ornamentLevelRef', 'attributeRef'] as const;

  override init(): void {
    this.com.tm('btn_up').setClick(this.onClickUp, this);
    for (const name of ['list_cur', 'list_next']) this.com.tm(name, List).init(this, this.propRender);
  }

  override enter(): void {
    this.updateView();
    this.listen(DI.CacheMgr.changed, 'CmdOrnamentVO', this.updateView);
    // Stones gained or spent while the dialog is open change the number owned, and with it the
    // colour of the cost.
    this.listen(DI.CacheMgr.changed, 'CmdItemVO', this.updateView);
  }

  private propRender(_index: number, line: Component, effect: AttributeEffect): void {
    line.tm('icon').icon = GameConsts.getAttrIcon(effect.type);
    line.tm('title').text =
      `${GameConsts.getAttrName(effect.type)}: ${GameConsts.getAttrValue(effect, 2, true)}`;
  }

  private updateView(): void {
    const { com } = this;
    const refId = this.proxy.initParams;
    const title = DI.Ref.RefMgrornamentRef.getRef('refId', refId);
    // A title without a record is not owned, so it has no level to upgrade from. The dialog then
    // keeps its present contents.
    if (!title || !DI.CacheMgr.getCmdOrnamentVO(refId)) return;
    showTitle(com, title);
    const level = levelOfTitle(refId);
    const current = titleLevel(refId, level);
    // No row for the following level means the title is at its maximum: 满级 is switched on,
    // list_next gets undefined and the price is left alone. At level 2 with a row for level 3, the
    // labels show Lv2 and Lv3.
    const next = current && titleLevel(refId, level + 1);
    com.setSelectedPage('满级', !next);
    com.tm('lb_cur').text = StringUtil.format(FW.G_W('升级前(Lv{0})'), level);
    com.tm('lb_next').text = next ? StringUtil.format(FW.G_W('升级后(Lv{0})'), next.level) : FW.G_W('已满级');
    com.tm('list_cur', List).update(current?.effect);
    com.tm('list_next', List).update(next?.effect);
    if (next) this.showStones(next.consume[0]);
  }

  private showStones(price: Goods): void {
    const { ModelBag } = DI.ModelMgr;
    const cell = this.com.tm('com_icon', ViewGoods);
    cell.updateByRefId(price.refId);
    cell.showTips = true;
    const { name = '', order, quality } = ModelBag.getRefByRefId(price.refId) ?? {};
    // With || a 0 is passed over as well as a missing value: order 0 and quality 3 give the colour
    // of 3, and neither gives that of 1.
    const colour = Utils.getItemColor(order || quality || 1);
    UIExtendUtil.setText(this.com.tm('lb_costName'), FW.G_W(name), colour);
    const owned = ModelBag.getBagItemNum(price.refId);
    UIExtendUtil.setText(this.com.tm('lb_costNum'), `${owned}/${price.number}`, colourOfCost(price));
  }

  private async onClickUp(): Promise<void> {
    const { ModelPlayerHead } = DI.ModelMgr;
    if (await this.askOnce(() => ModelPlayerHead.reqOrnamentUp(this.proxy.initParams))) {
      DI.showTipFW('升级成功');
    }
  }
}
