/*
 * Dialog in which the player fills the stars of the wheel with rewards. Every change, from the
 * list, a star or the clear button, goes through choose, which replaces the array and redraws
 * stars, counter and list. The selection is not sent before confirm, which requires a full set,
 * then announces the stored ids with LUCKSTAR_SELECT and closes the dialog.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { goodsTables } from '#app/ref/goods-ranges';
import { ViewGoodsItem } from '#app/widgets/goods/view-goods-item';
import type { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';
import { List } from '#platform/ui/list';
import { type StarAward, starCount } from './rows';
import { showStar, starsOf } from './show-star';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** The player has selected the rewards of the stars. */
    [DIEventType.LUCKSTAR_SELECT]: [refIds: readonly number[]];
  }
}

interface LastChoice {
  lastSelect: readonly number[];
}

/** The player selects the rewards of the twelve stars. */
export class LuckSelectReward extends GameLayerProxy<LastChoice> {
  override getUIClass = () => LayerLuckSelectReward;
  override getUrl = () => 'ui://福星转盘/组件_福星_选择奖励';
}

class LayerLuckSelectReward extends GameLayer<LuckSelectReward> {
  override readonly closesForOthers = true;
  override readonly tables = goodsTables();

  private chosen: number[] = [];

  override async initAsync(last: LastChoice): Promise<void> {
    await super.initAsync(last);
    // The award rows are read synchronously in init, which would get an empty list without these
    // tables.
    await DI.ModelMgr.ModelLuckStar.requestActivityInfo();
  }

  override init({ lastSelect }: LastChoice): void {
    const { com } = this;
    this.chosen = [...lastSelect];
    com.tm('btn_clear').setClick(() => this.choose([]));
    com.tm('btn_sure').setClick(() => this.confirm());
    for (const [at, star] of starsOf(com).entries()) {
      // On an empty star the index lies past the end, and toSpliced then removes nothing.
      star.setClick(() => this.choose(this.chosen.toSpliced(at, 1)));
    }
    const list = com.tm('list', List);
    list.initVirtualList(this, this.showAward, (_index, _cell, { refId }: StarAward) => this.toggle(refId));
    list.update(DI.ModelMgr.ModelLuckStar.getActivityRefByRefName('luckyStarAwardRef'));
    this.choose(this.chosen);
  }

  private toggle(refId: number): void {
    const at = this.chosen.indexOf(refId);
    // Later rewards move up a star: removing the second of three puts the third on star two.
    if (at >= 0) this.choose(this.chosen.toSpliced(at, 1));
    else if (this.chosen.length < starCount) this.choose([...this.chosen, refId]);
    else DI.showTipFW('已选满十二份奖励');
  }

  private choose(refIds: number[]): void {
    // Set before the redraw, because showAward reads it to mark the selected cells. Stars past the
    // end of the array get undefined.
    this.chosen = refIds;
    for (const [at, star] of starsOf(this.com).entries()) showStar(star, refIds[at]);
    this.com.tm('text_num', Label).setVar('num', refIds.length).flushVars();
    this.com.tm('list', List).refreshVirtualList();
  }

  private showAward(_index: number, cell: Component, { refId, reward }: StarAward): void {
    const icon = cell.tm('com_icon', ViewGoodsItem);
    icon.updateByRefId(reward[0].refId, reward[0].number);
    icon.showTips = false;
    cell.setSelectedPage('选中', this.chosen.includes(refId));
  }

  private async confirm(): Promise<void> {
    if (this.chosen.length < starCount) {
      DI.showTipFW('请选满十二份奖励');
      return;
    }
    const stored = await DI.ModelMgr.ModelLuckStar.choose(this.chosen);
    // Without an answer the dialog stays open with the selection intact, so the player can confirm
    // again.
    if (!stored) return;
    DI.DIEvent.dispatchEvent(DIEventType.LUCKSTAR_SELECT, stored);
    this.unload();
  }
}
