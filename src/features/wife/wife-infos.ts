/*
 * Adds up what the player's beauties contribute and shows the totals in two lists, one for levels
 * and one for stars. On entering, the bonuses of all records are flattened into one array per
 * list, and `sumsOf` turns that into the rows which `showSum` draws. The totals are computed on
 * entering and not updated while the tab stays open.
 */
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { type AttributeSum, sumsOf } from '#app/utils/attributes/attribute-sums';
import { bonusSources } from '#app/utils/attributes/fight-power-utils';
import { GameConsts } from '#app/utils/attributes/game-consts';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { attributesOfLevel, attributesOfStars } from './beauty-bonuses';

/** Tab with the attributes of all beauties together. */
export class WifeInfos extends GameTabProxy {
  override getUIClass = () => TabWifeInfos;
  override getUrl = () => 'ui://凝香阁/组件_凝香阁_总览tab';
}

class TabWifeInfos extends GameTab<WifeInfos> {
  override init(): void {
    // Both lists share one renderer. It's a plain function that doesn't use `this`, hence
    // `undefined` as its owner.
    for (const list of ['list0', 'list1']) this.com.tm(list, List).init(undefined, showSum);
  }

  override enter(): void {
    const beauties = DI.CacheMgr.getTlCmdMaidVO();
    // Both calculations take the same `rows`, so the two lists rest on the same reference data.
    const { rows } = bonusSources;
    const company = beauties.flatMap(beauty => attributesOfLevel(beauty, rows));
    const favour = beauties.flatMap(beauty => attributesOfStars(beauty, rows));
    this.com.tm('list0', List).update(sumsOf(company));
    this.com.tm('list1', List).update(sumsOf(favour));
  }
}

function showSum(_index: number, row: Component, sum: AttributeSum): void {
  row.tm('img_icon').icon = GameConsts.getAttrIcon(sum.type);
  row.tm('lb_name').text = `${FW.G_W(GameConsts.getAttrName(sum.type))}:`;
  row.tm('lb_num').text = GameConsts.getAttrValue(sum, 1);
}
