/*
 * Shows what a hero gets back for forgetting the book in one slot, and sends the request once the
 * player agrees. The refund is worked out on the client from the cached hero and
 * `tacticsLevelRef`, before anything is sent.
 */
import { GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { Goods } from '#app/ref/row-shapes';
import { Utils } from '#app/utils/utils';
import { factsOf } from '#app/widgets/goods/goods-facts';
import type { Int64 } from '#framework/proto/int64';
import { ReturnDialog, returnDialogUrl } from '../materials/return-dialog';

type ForgetParams = readonly [heroId: Int64, site: number];

/** Asks before a hero forgets a book of war. The book and all its costs are refunded. */
export class HeroArtofwarForget extends GameLayerProxy<ForgetParams> {
  override getUIClass = () => LayerHeroArtofwarForget;
  override getUrl = () => returnDialogUrl;
}

class LayerHeroArtofwarForget extends ReturnDialog<ForgetParams> {
  protected override readonly text = '遗忘后武将失去该战法，返还兵书与全部升级材料。';

  protected override goodsOf([heroId, site]: ForgetParams): Goods[] {
    const learnt = DI.CacheMgr.getCmdMonsterVO(heroId)?.tactics.find(book => book.site === site);
    if (!learnt) return [];
    const { tacticsRefId, level } = learnt;
    const { quality } = factsOf(tacticsRefId);
    // Each row holds the cost of leaving its level, so a book at level 3 returns the costs of rows
    // 1 and 2. At level 1 nothing was spent, and just the book itself comes back.
    const levels = DI.Ref.RefMgrtacticsLevelRef.getTlRef('quality', quality).filter(row => row.level < level);
    return [{ refId: tacticsRefId, number: 1 }, ...Utils.mergeGoods(levels.flatMap(({ cost }) => cost))];
  }

  protected override agree([heroId, site]: ForgetParams) {
    return DI.ModelMgr.ModelHero.cmdMonsterTacticsForgetReqMsg(heroId, site);
  }
}
