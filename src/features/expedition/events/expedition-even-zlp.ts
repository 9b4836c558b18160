/*
 * Turns the gifts that the model holds for an event into cards, one for each buff found in the
 * table. Each card has its own button, which reports the event with the id of that buff and closes
 * the dialog. So no choice is stored, and there is no separate step to confirm it.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { RefRow } from '#app/ref/ref-rows';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { decodeGifts } from '../journey-events';
import { type EventPlace, reportEvent } from './event-place';

/** Dialog of a statue that offers buffs for the rest of the journey. The player chooses one. */
export class ExpeditionEvenZLP extends GameLayerProxy<EventPlace> {
  override getUIClass = () => LayerExpeditionEvenZLP;
  override getUrl = () => 'ui://将军远征/组件_将军远征_赐福';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class LayerExpeditionEvenZLP extends GameLayer<ExpeditionEvenZLP> {
  override readonly closesForOthers = true;
  override readonly tables = ['epicBuffRef'] as const;

  override init([, , event]: EventPlace): void {
    // If nothing can be decoded, `ids` is empty and so is the list.
    const { ids = [] } = decodeGifts(DI.ModelMgr.ModelExpediton.checkBuffListInfos(event)) ?? {};
    const list = this.com.tm('list_buff', List);
    list.init(this, this.showGift);
    // Ids without a table row are dropped, so `showGift` can rely on a full row: three ids with
    // one unknown give two cards.
    list.update(ids.map(id => DI.Ref.RefMgrepicBuffRef.getRef('refId', id)).filter(gift => !!gift));
  }

  private showGift(
    _index: number,
    card: Component,
    { refId, name, desc, icon, quality }: RefRow<'epicBuffRef'>,
  ): void {
    // Qualities count from 1, pages from 0: quality 3 selects page 2.
    card.setSelectedIndex('品质', quality - 1);
    card.tm('icon').icon = icon;
    card.tm('lb_name').text = FW.G_W(name);
    card.tm('lb_desc').text = FW.G_W(desc);
    card.tm('btn_choose').setClick(() => {
      void reportEvent(this.proxy.initParams, refId);
      this.unload();
    });
  }
}
