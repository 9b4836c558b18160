/*
 * Lists every kind of tally with the attributes it has at its highest level. Each kind is drawn by
 * `showKind`, which turns its random places and its base attributes into `Line` tuples for two
 * inner lists. Both lists share `showLine`, so a line has to carry its own colour, text and icon.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { JumpId } from '#app/enum/function-id';
import type { RefRow } from '#app/ref/ref-rows';
import type { AttributeEffect } from '#app/ref/row-shapes';
import { GameConsts } from '#app/utils/attributes/game-consts';
import { factsOf } from '#app/widgets/goods/goods-facts';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { showTally } from './show-tally';

/**
 * The colour is the name of a page in the row's controller, so another colour needs a page in the
 * view too.
 */
type Line = readonly [colour: '橙' | '绿', words: string, icon: string];

/** All kinds of tallies at their highest level. Scrolls to the kind that is passed. */
export class CatillaPreview extends GameLayerProxy<number | undefined> {
  override getUIClass = () => LayerCatillaPreview;
  override getUrl = () => 'ui://虎符/组件_虎符_图鉴';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class LayerCatillaPreview extends GameLayer<CatillaPreview> {
  override readonly closesForOthers = true;

  override init(refId?: number): void {
    const { com } = this;
    // Besides this preview, `unloadAllCatilla` closes the other loaded tally screens, such as the
    // popup that this one was opened from.
    com.tm('btn_get').setClick(() => {
      DI.ModelMgr.ModelTask.openFuncByJumpId(JumpId.captureCityShop);
      DI.CtrlMgr.CtrlCatilla!.unloadAllCatilla();
    });
    const pages = com.tm('list_page', List);
    // There is a single tab, so it is drawn as selected without any click handler.
    pages.init(this, (_index, tab: Component, title: string) => {
      tab.tm('title').text = FW.G_W(title);
      tab.setSelectedPage('选中', '是');
    });
    pages.update(['虎符']);
    const kinds = DI.Ref.RefMgrcatillaRef.getRefAll();
    const list = com.tm('list_item', List);
    // A virtual list reuses its rows for other kinds while the player scrolls. `showKind`
    // therefore has to set everything that differs between kinds each time, including lists that
    // end up empty.
    list.initVirtualList(this, this.showKind);
    list.update(kinds);
    list.scrollToView(
      kinds.findIndex(kind => kind.refId === refId),
      false,
      true,
    );
  }

  private showKind(_index: number, row: Component, { refId }: RefRow<'catillaRef'>): void {
    const { ModelCatilla } = DI.ModelMgr;
    // The head of the row is drawn at level 0, although the base attributes below are those of the
    // highest level.
    showTally(row, refId, 0);
    const { intensify = 0, refine = 0 } = ModelCatilla.qualityOf(refId) ?? {};
    row.tm('com_icon', ViewGoods).showTips = true;
    row.setSelectedIndex('类型', 1);
    row.setSelectedIndex('品质', factsOf(refId).quality - 1);
    const special = row.tm('list_special', List);
    special.init(this, this.showLine);
    // Random attributes aren't known for a kind, so each place gets a numbered line: `refine` 3
    // gives 随机属性1 to 随机属性3, and 0 gives no lines.
    special.update(
      Array.from({ length: refine }, (_, at): Line => ['绿', `${FW.G_W('随机属性')}${at + 1}`, '骰子']),
    );
    const normal = row.tm('list_normal', List);
    normal.init(this, this.showLine);
    normal.update(
      ModelCatilla.getBaseProps(refId, intensify).map((effect): Line => {
        return ['橙', lineOf(effect), GameConsts.getAttrIcon(effect.type)];
      }),
    );
  }

  private showLine(_index: number, row: Component, [colour, words, icon]: Line): void {
    row.setSelectedPage('颜色', colour);
    row.tm('title').text = words;
    row.tm('icon').icon = icon;
  }
}

/** Name and value of an attribute: "攻击:1200". */
function lineOf(effect: AttributeEffect): string {
  return `${FW.G_W(GameConsts.getAttrName(effect.type))}:${GameConsts.getAttrValue(effect, 2, true)}`;
}
