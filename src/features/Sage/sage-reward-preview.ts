/*
 * Shows which heroes a pool can give, grouped by stars, with the odds in each heading. `init`
 * turns the pool's type and sort into its id, and `showHeroes` then reads one preview row for each
 * star and fills that star's label and list.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { ViewHeroItem } from '#app/widgets/goods/view-hero-item';
import { FW } from '#framework/fw';
import { List } from '#platform/ui/list';

/** Pool, by the columns `type` and `sort` of `poolInfoRef`. */
interface PoolParams {
  poolInfoType: number;
  sort: number;
}

/**
 * Each number here needs controls named `lb_star` and `list_star` plus the number, and a row in
 * `poolPreviewRef` for every pool shown.
 */
const shownStars = [4, 5];

/** Heroes of a pool, with their odds. */
export class SageRewardPreview extends GameLayerProxy<PoolParams> {
  override getUIClass = () => LayerSageRewardPreview;
  override getUrl = () => 'ui://聚义厅/组件_聚义厅_兑换奖池预览';
}

class LayerSageRewardPreview extends GameLayer<SageRewardPreview> {
  override readonly tables = ['poolInfoRef', 'poolPreviewRef'] as const;
  override readonly closesForOthers = true;

  override init({ poolInfoType, sort }: PoolParams): void {
    const { refId } = DI.Ref.RefMgrpoolInfoRef.getRef(['type', 'sort'], poolInfoType, sort)!;
    for (const star of shownStars) this.showHeroes(refId, star);
  }

  private showHeroes(poolId: number, star: number): void {
    const { rate, monsterRefId } = DI.Ref.RefMgrpoolPreviewRef.getRef(['poolRefId', 'star'], poolId, star)!;
    const { piece, full } = rate;
    // A rate of 0 leaves its part out. With 5 stars, a `piece` of 2 and a `full` of 0, the
    // untranslated heading reads 5星武将(武将掉落概率2%).
    const heroes = piece ? `${FW.G_W('武将掉落概率')}${piece}%` : '';
    const fragments = full ? `${FW.G_W(',碎片掉落概率')}${full}%` : '';
    this.com.tm(`lb_star${star}`).text = `${star}${FW.G_W('星武将(')}${heroes}${fragments})`;
    const list = this.com.tm(`list_star${star}`, List);
    list.of(ViewHeroItem).init(undefined, (_index, head, hero: number) => {
      head.updateByRefId(hero, star);
      head.showTips = true;
    });
    list.update(monsterRefId);
  }
}
