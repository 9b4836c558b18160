/*
 * Lets the player pick one candidate from the event's first click effect and sends that pick to
 * the server. A tap on a row stores the candidate's id and redraws the list, so the mark follows
 * the stored id. The button then reports the event with this id and closes the dialog.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { ViewHeroItem } from '#app/widgets/goods/view-hero-item';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { type EventPlace, reportEvent } from './event-place';

type Candidate = NonNullable<EventPlace[2]['clickEffect'][0]['randomMonster']>[0];

/** Dialog in which the player chooses a hero, who joins for the rest of the journey. */
export class ExpeditionEvenBY extends GameLayerProxy<EventPlace> {
  override getUIClass = () => LayerExpeditionEvenBY;
  override getUrl = () => 'ui://将军远征/组件_将军远征_兵营';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class LayerExpeditionEvenBY extends GameLayer<ExpeditionEvenBY> {
  override readonly closesForOthers = true;

  /**
   * Zero means that no hero is chosen yet; `use` then shows a tip and sends nothing.
   */
  private chosen = 0;

  override init([, , { clickEffect }]: EventPlace): void {
    const list = this.com.tm('list', List);
    list.initVirtualList(this, this.showCandidate, this.choose);
    list.update(clickEffect[0]?.randomMonster);
    this.com.tm('btn_use').setClick(this.use, this);
  }

  private showCandidate(_index: number, row: Component, { refId, star, level }: Candidate): void {
    row.tm('com_hero', ViewHeroItem).updateByRefId(refId, star, level);
    row.setSelectedPage('选中', refId === this.chosen);
  }

  private choose(_index: number, _row: Component, { refId }: Candidate): void {
    this.chosen = refId;
    // The mark is set while a row is drawn, so a redraw is needed to take it off the old row and
    // put it on the new one.
    this.com.tm('list', List).refreshVirtualList();
  }

  private use(): void {
    if (!this.chosen) {
      DI.showTipFW('请先选择1名武将');
      return;
    }
    void reportEvent(this.proxy.initParams, this.chosen);
    this.unload();
  }
}
