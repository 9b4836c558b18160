/*
 * Lists the classes of goods in the racecourse pool with the share of each. The rows of `poolRef`
 * give the classes and their shares, and `poolItemRef` turns a class into goods, whose names and
 * quality fill the row. A note below names the class that has a guarantee.
 */
import { GamePanel, GamePanelProxy } from '#app/base/game-panel';
import { DI } from '#app/controller/di';
import { racecoursePoolId } from '#app/enum/summon';
import type { RefRow } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import { drawShares, percent } from '#app/utils/pool-odds';
import { factsOf } from '#app/widgets/goods/goods-facts';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

/** Panel with the odds of the racecourse. */
export class BattleHorseOddsTip extends GamePanelProxy {
  override getUIClass = () => PanelBattleHorseOddsTip;
  override getUrl = () => 'ui://战马系统/组件_战马_马场概率';
}

class PanelBattleHorseOddsTip extends GamePanel<BattleHorseOddsTip> {
  override readonly tables = ['poolRef', 'poolItemRef'] as const;

  override init(): void {
    const classes = DI.Ref.RefMgrpoolRef.getTlRef('poolRefId', racecoursePoolId);
    const shares = drawShares(classes);
    const list = this.com.tm('list', List);
    list.init(undefined, (_index, row: Component, { classRefId }: RefRow<'poolRef'>) => {
      const goods = goodsOf(classRefId);
      row.tm('lb_name').text = namesOf(goods);
      row.tm('lb_odds').text = percent(shares.get(classRefId) ?? 0);
      // Page indexes start at 0, so quality 4 selects index 3. Quality 6 and anything above it
      // select index 5.
      row.setSelectedIndex('品质', Math.min(factsOf(goods[0].refId).quality, highestQuality) - 1);
    });
    list.update(classes);
    // Only the first class with a guarantee is described. Without one, the note keeps its text.
    const sure = classes.find(({ guarantee }) => guarantee);
    if (!sure) return;
    const words = StringUtil.format(
      FW.G_W('概率含保底，每{0}次驯养必得{1}'),
      sure.guarantee,
      namesOf(goodsOf(sure.classRefId)),
    );
    this.com.tm('lb_note').text = words;
  }
}

/** Highest quality that has a colour in this list. */
const highestQuality = 6;

const goodsOf = (classRefId: number): readonly Goods[] =>
  DI.Ref.RefMgrpoolItemRef.getRef('classRefId', classRefId)?.itemRefId ?? [];

/**
 * One piece of A and five of B read as "A/B×5".
 */
const namesOf = (goods: readonly Goods[]): string =>
  goods.map(({ refId, number }) => FW.G_W(factsOf(refId).name) + (number > 1 ? `×${number}` : '')).join('/');
