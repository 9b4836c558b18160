/*
 * Offers the kinds that match a given ornament in quality and star, one slot at a time, and
 * announces the one chosen. The layer's parameter is the unique id of the piece to convert, and
 * the list is rebuilt from that piece's row on opening and on each tab change. A choice goes out
 * as an event with the refId, after which the layer unloads itself; the conversion is not
 * requested here.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { RefRow } from '#app/ref/ref-rows';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { GearTabs } from '../gear/gear-tabs';
import { slotNames } from './decoration';

/** Lets the player select the target of a conversion. */
export class HeroDecorationListConvert extends GameLayerProxy<Int64> {
  override getUIClass = () => LayerHeroDecorationListConvert;
  override getUrl = () => 'ui://武将/组件_武将_灵饰_转换目标';
}

class LayerHeroDecorationListConvert extends GameLayer<HeroDecorationListConvert> {
  override readonly closesForOthers = true;

  private slots!: GearTabs;

  override init(): void {
    this.slots = new GearTabs(this.com.tm('com_tab.list_tab', List), () => this.showKinds());
    this.slots.show(slotNames);
    this.com.tm('list', List).initVirtualList(this, this.showKind);
    this.showKinds();
  }

  /** Lists ornaments of the same quality and star. */
  private showKinds(): void {
    const piece = DI.ModelMgr.ModelDecoration.getDecorationVo(this.proxy.initParams);
    const { quality = 0, star = 0, refId = 0 } = piece?.decorationRef ?? {};
    const columns = ['type', 'quality', 'star'] as const;
    // Tabs count from 0 and slot types from 1: the third tab, 戒指, has index 2 and looks up type 3.
    const kinds = DI.Ref.RefMgrdecorationRef.getTlRef(columns, this.slots.chosen + 1, quality, star);
    // Leaves out the piece's present kind, which would be no conversion.
    this.com.tm('list', List).update(kinds.filter(kind => kind.refId !== refId));
  }

  private showKind(_index: number, row: Component, { refId, name }: RefRow<'decorationRef'>): void {
    const icon = row.tm('com_icon', ViewGoods);
    icon.updateByRefId(refId);
    icon.showTips = true;
    row.tm('lb_name').text = FW.G_W(name);
    row.tm('btn_choose').setClick(() => {
      DI.DIEvent.dispatchEvent(DIEventType.DECORATION_CHANGE_PUT, refId);
      this.unload();
    });
  }
}
