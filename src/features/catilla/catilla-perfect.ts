/*
 * Previews what a kind of tally can reach. The highest level and the number of random attributes
 * come from the quality settings of the kind, and both fall back to 0 when there are none. Base
 * attributes are computed for that level, while the possible random ones are read from a shared
 * setting and drawn one range per row.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { CmdCatillaVO } from '#app/generated/messages';
import { GameConsts } from '#app/utils/attributes/game-consts';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { showBaseAttributes, showTally } from './show-tally';

export interface CatillaPerfectParams {
  vo?: CmdCatillaVO;
  refId: number;
}

/** Shows a kind of tally at its highest level, with the ranges of its random attributes. */
export class CatillaPerfect extends GameLayerProxy<CatillaPerfectParams> {
  override getUIClass = () => LayerCatillaPerfect;
  override getUrl = () => 'ui://虎符/组件_虎符_满级预览';
}

class LayerCatillaPerfect extends GameLayer<CatillaPerfect> {
  override readonly closesForOthers = true;

  override init({ refId }: CatillaPerfectParams): void {
    const { com } = this;
    const { ModelCatilla } = DI.ModelMgr;
    const { intensify = 0, refine = 0 } = ModelCatilla.qualityOf(refId) ?? {};
    // A quality without random attributes gets an empty list, as does a missing setting.
    // `Object.entries` turns the attribute types into strings, which is why `showRange` converts
    // them back with `Number`.
    const ranges = refine
      ? Object.entries(DI.Ref.findSetting('catillaConfigRef', 'randPropsRange') ?? {})
      : [];
    showTally(com, refId, intensify);
    showBaseAttributes(com.tm('list_base_pro', List), ModelCatilla.getBaseProps(refId, intensify));
    com.setSelectedPage('随机属性', refine > 0);
    const list = com.tm('list_rand_pro', List);
    list.init(this, this.showRange);
    list.update(ranges);
  }

  private showRange(
    _index: number,
    row: Component,
    [type, range]: [type: string, range: readonly number[]],
  ): void {
    // The range holds the lowest value first, then the highest. Each is formatted on its own, as a
    // value of this attribute.
    const [lowest, highest] = range.map(incValue =>
      GameConsts.getAttrValue({ type: Number(type), incValue }, 2, true),
    );
    row.tm('icon').icon = GameConsts.getAttrIcon(Number(type));
    row.tm('lb_pro').text = `${FW.G_W(GameConsts.getAttrName(Number(type)))}+${lowest} ~ ${highest}`;
  }
}
