/*
 * Opened with the id of an ornament, this popup lists what refining can give to ornaments of the
 * same type and star. The proxy carries the id and names the layer class and its component; the
 * layer does its lookups in `init`. The rows found there go to the list, which calls `showRange`
 * to write an attribute's name with its lowest and highest value.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { RefRow } from '#app/ref/ref-rows';
import { GameConsts } from '#app/utils/attributes/game-consts';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

/** Lists the attributes that refining can add to an ornament, with their ranges. */
export class HeroDecorationInfo2 extends GameLayerProxy<number> {
  override getUIClass = () => LayerHeroDecorationInfo2;
  override getUrl = () => 'ui://武将/组件_武将_灵饰_灵饰详情浮窗2';
}

class LayerHeroDecorationInfo2 extends GameLayer<HeroDecorationInfo2> {
  override readonly closesForOthers = true;
  override readonly tables = ['decorationRefineRef', 'decorationRef'] as const;

  override init(refId: number): void {
    const kind = DI.Ref.RefMgrdecorationRef.getRef('refId', refId);
    // An unknown id gives no type or star to search by, so the layer unloads before the list is
    // set up.
    if (!kind) {
      this.unload();
      return;
    }
    const list = this.com.tm('list', List);
    list.init(this, this.showRange);
    list.update(DI.Ref.RefMgrdecorationRefineRef.getTlRef(['type', 'star'], kind.type, kind.star));
  }

  private showRange(
    _index: number,
    row: Component,
    { baseAttribute: [least], limitValue: [most] }: RefRow<'decorationRefineRef'>,
  ): void {
    // Both ends go through the same formatting, but the name comes from the lower end alone. The
    // first entries of the two arrays must therefore describe the same attribute.
    const [from, to] = [least, most].map(effect => GameConsts.getAttrValue(effect, 2, true));
    row.tm('lb_desc').text = `${FW.G_W(GameConsts.getAttrName(least.type))}: ${from}-${to}`;
  }
}
