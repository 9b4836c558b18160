/*
 * Offers the player's gems for selection, either to combine several or to refine one. The
 * parameters decide which gems are listed, how many can be picked and which event carries the ids
 * back. `pickerFor` turns them into a `MaterialPicker`, and `take` sends the result, so the opener
 * has to listen for the matching event instead of waiting for a return value.
 */
import { GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { Gem } from '#app/game/hero/gems/gem';
import { gemMaterials } from '#app/game/hero/gems/gem-materials';
import { MaterialChoice } from '#app/widgets/choices/material-choice';
import { MaterialPicker } from '#app/widgets/choices/material-picker';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import { StringUtil } from '#framework/string-util';
import type { Component } from '#platform/ui/component';

export interface ChooseGemParams {
  /** Gems that are already selected. */
  chooseUniqueIds: readonly Int64[];
  /** Maximum number of gems. */
  totalNum: number;
  /** Levels that can be refined. Only used with `OrderLevel`. */
  level?: readonly number[];
  OrderLevel?: boolean;
}

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** The player has selected gems to combine, or one gem to refine. */
    [DIEventType.GEM_CHOOSE_COMPOSE_CB]: [gemUniqueIds: readonly Int64[]];
    [DIEventType.GEM_CHOOSE_ORDERLEVEL_CB]: [gemUniqueIds: readonly Int64[]];
  }
}

/** The player selects gems of the same quality. An event returns the selection. */
export class ComposeChooseGem extends GameLayerProxy<ChooseGemParams> {
  override getUIClass = () => LayerComposeChooseGem;
  override getUrl = () => 'ui://装备天命工坊/组件_宝石选择';
}

class LayerComposeChooseGem extends MaterialChoice<ChooseGemParams, Gem> {
  protected override readonly names = { list: 'list', sure: 'btn_choose' };

  protected override pickerFor({ chooseUniqueIds, totalNum, level, OrderLevel }: ChooseGemParams) {
    const levels = OrderLevel ? level : undefined;
    // With a list of levels, `includes` gives true or false, and `??` lets even false stand, so
    // `canCompose` has no say. For levels [3, 4], a gem of level 2 is left out although it could
    // be combined. `canCompose` decides only if there is no list.
    const isOffered = ({ canCompose, gemstoneRef }: Gem) => levels?.includes(gemstoneRef.level) ?? canCompose;
    const candidates = () => DI.ModelMgr.ModelGem.Gems.filter(isOffered);
    this.com.setSelectedPage('有无', candidates().length > 0);
    // Returns the reason why a gem can't be added, or `undefined`. The limit is checked first.
    // Comparing with the first pick is enough, as later picks had to match it too. Only the order
    // counts here, so gems of different kinds can be selected together.
    const clash = ({ gemstoneRef }: Gem, picked: readonly Gem[]) => {
      if (picked.length >= totalNum) return StringUtil.format(FW.G_W('最多选取{0}个宝石'), totalNum);
      const isOther = picked.length && picked[0].gemstoneRef.order !== gemstoneRef.order;
      return isOther ? '只能选取同品质宝石' : undefined;
    };
    return new MaterialPicker(gemMaterials, { candidates, max: totalNum, conflict: clash }, chooseUniqueIds);
  }

  protected override showPiece(row: Component, { gemRefId }: Gem): void {
    row.tm('com_icon', ViewGoods).updateByRefId(gemRefId);
  }

  protected override showCount(picked: number, most: number): void {
    this.com.tm('lb_choose').text = StringUtil.format(FW.G_W('(已选择:{0}/{1})'), picked, most);
  }

  protected override take(ids: readonly Int64[]): void {
    // This must agree with the filter in `pickerFor`: `OrderLevel` without levels lists gems to
    // combine and therefore also answers with the event for combining.
    const { level, OrderLevel } = this.proxy.initParams;
    if (level && OrderLevel) DI.DIEvent.dispatchEvent(DIEventType.GEM_CHOOSE_ORDERLEVEL_CB, ids);
    else DI.DIEvent.dispatchEvent(DIEventType.GEM_CHOOSE_COMPOSE_CB, ids);
  }
}
