/*
 * Shows what another star costs and changes for an ornament, and requests it. The constructor sets
 * up the lists and the button once; `begin` can then be called for one piece after another, and
 * must run before the button is pressed, as `raise` reads the piece from it. Success is reported
 * through `onDone`.
 */
import { DI } from '#app/controller/di';
import { showNeed } from '#app/game/hero/gear/gear-cost';
import type { Decoration } from '#app/game/hero/ornaments/decoration';
import type { Goods } from '#app/ref/row-shapes';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { growthOf, showGrowth } from './show-ornament';
import { starRow, withNextStar } from './steps';

/** Gives another star to an ornament that has reached its last level. */
export class StarUpPage {
  private piece!: Decoration;

  /** @param onDone - called when the ornament has got its star */
  constructor(
    private readonly com: Component,
    private readonly onDone: () => void,
  ) {
    com.tm('list_grade_prop', List).init(undefined, showGrowth);
    com.tm('list_strength_cost', List).init(undefined, (_index, row: Component, cost: Goods) => {
      showNeed(row.tm('icon'), row.tm('title'), cost);
    });
    com.tm('btn_grade').setClick(this.raise, this);
  }

  begin(piece: Decoration): void {
    const { com } = this;
    this.piece = piece;
    // The price is found by quality and next star, the resulting ornament also by type and
    // `sameRefId`. Either row can be missing; then the lists and icons keep their former contents.
    const [price, next] = [starRow(piece), withNextStar(piece)];
    if (!price || !next) {
      FW.Log.log('不能升星, 检查一下配置?', piece.refId);
      return;
    }
    com.tm('list_strength_cost', List).update(price.cost);
    com.tm('icon_cur', ViewGoods).updateByRefId(piece.refId);
    com.tm('icon_next', ViewGoods).updateByRefId(next.refId);
    com.tm('lb_cur_item').text = FW.G_W(piece.decorationRef.name);
    com.tm('lb_next_item').text = FW.G_W(next.name);
    const { ModelDecoration } = DI.ModelMgr;
    const { uniqueId, refId } = piece;
    // The first rows compare the present base values with those of the next star at level 0, not
    // at the present level. The random ones follow.
    com
      .tm('list_grade_prop', List)
      .update([
        ...growthOf(
          ModelDecoration.getBaseProps(uniqueId),
          ModelDecoration.getBaseProps(uniqueId, refId, 0, next.star),
        ),
        ...growthOf(ModelDecoration.getRandomProps(uniqueId), ModelDecoration.getRandomProps(uniqueId, true)),
      ]);
  }

  /**
   * The server's answer decides: unless it is truthy, the page stays as it is.
   */
  private async raise(): Promise<void> {
    const isDone = await DI.ModelMgr.ModelDecoration.CmdDecorationStarUpReqMsg(this.piece.uniqueId);
    if (isDone && !this.com.destroyed) this.onDone();
  }
}
