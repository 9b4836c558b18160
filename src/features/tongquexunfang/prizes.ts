/*
 * Lists every prize of the draw table with its chance and the player's own count. The counts come
 * from the server in `initAsync`, the prizes and their total weight from the table in `init`, and
 * `showPrize` joins the two by `refId`.
 */
import { GamePanel, GamePanelProxy } from '#app/base/game-panel';
import { DI } from '#app/controller/di';
import type { RefRow } from '#app/ref/ref-rows';
import { percent } from '#app/utils/pool-odds';
import { fillCell } from '#app/widgets/goods/show-goods';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

/** All prizes of a draw, with their chances and how often the player has drawn them. */
export class TongQueXunFangTongQueTaiPreview extends GamePanelProxy {
  override getUIClass = () => PanelTongQueXunFangTongQueTaiPreview;
  override getUrl = () => 'ui://铜雀寻芳/组件_铜雀寻芳_奖励预览';
}

class PanelTongQueXunFangTongQueTaiPreview extends GamePanel<TongQueXunFangTongQueTaiPreview> {
  override readonly tables = ['tongQueDrawRef'] as const;

  /** Number of draws by prize id. */
  private drawn = new Map<number, number>();
  private sum = 0;

  override async initAsync(): Promise<void> {
    await super.initAsync();
    const { rewardInfo = [] } = (await DI.ModelMgr.ModelTongQueXunFang.requestDrawn()) ?? {};
    // Without an answer the map is empty, and each prize then shows a count of 0.
    this.drawn = new Map(rewardInfo.map(({ refId, obtainCount }) => [refId, obtainCount]));
  }

  override init(): void {
    const prizes = DI.Ref.RefMgrtongQueDrawRef.getRefAll();
    // The list needs this total first, since `showPrize` divides by it. Weights are relative: for
    // weights 1 and 3 the sum is 4, so the chances are 0.25 and 0.75.
    this.sum = prizes.reduce((total, { weight }) => total + weight, 0);
    this.com.tm('list', List).initVirtualList(this, this.showPrize);
    this.com.tm('list', List).update(prizes);
  }

  private showPrize(_index: number, cell: Component, prize: RefRow<'tongQueDrawRef'>): void {
    fillCell(cell.tm('com_icon'), prize.reward[0]);
    cell.tm('lb_chance').text = percent(prize.weight / this.sum);
    cell.tm('lb_count').text = StringUtil.format(FW.G_W('已得{0}'), this.drawn.get(prize.refId) ?? 0);
  }
}
