/*
 * Shows a catalogue of the ornament kinds that the table marks for display, whether or not the
 * player owns them. The rows and their distinct stars are read once on opening; each tab change
 * then filters those rows by the chosen star and slot. The star tabs are built from the data,
 * while the slot tabs are fixed.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { RefRow } from '#app/ref/ref-rows';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { GearTabs } from '../gear/gear-tabs';
import { slotNames } from './decoration';

/** Lists all existing ornaments by star and slot. */
export class HeroDecorationShow extends GameLayerProxy {
  override getUIClass = () => LayerHeroDecorationShow;
  override getUrl = () => 'ui://武将/组件_灵饰_灵饰图谱';
  override GetIsGameLayer = () => true;
}

class LayerHeroDecorationShow extends GameLayer<HeroDecorationShow> {
  override readonly closesForOthers = true;
  override readonly tables = ['decorationRef'] as const;

  private kinds: readonly RefRow<'decorationRef'>[] = [];
  private allStars: readonly number[] = [];
  private stars!: GearTabs;
  private slots!: GearTabs;

  override init(): void {
    const { com } = this;
    this.kinds = DI.Ref.RefMgrdecorationRef.getRefAll().filter(({ isShow }) => isShow);
    // Stars keep the order in which they first occur, and a tab's position is an index into this
    // array. Rows with stars 3, 3 and 5 give [3, 5], so the second tab stands for star 5.
    this.allStars = [...new Set(this.kinds.map(({ star }) => star))];
    this.stars = new GearTabs(com.tm('listTab1', List), () => this.showKinds());
    this.slots = new GearTabs(com.tm('listTab2', List), () => this.showKinds());
    this.stars.show(this.allStars.map(star => StringUtil.format(FW.G_W('{0}星灵饰'), star)));
    this.slots.show(slotNames);
    com.tm('list', List).initVirtualList(this, this.showKind);
    this.showKinds();
  }

  private showKinds(): void {
    const chosenStar = this.allStars[this.stars.chosen];
    const slot = this.slots.chosen + 1;
    const shown = this.kinds.filter(({ star, type }) => star === chosenStar && type === slot);
    this.com.tm('list', List).update(shown);
  }

  /** Shows an ornament. The star is the first part of the name: "3星攻击玉佩". */
  private showKind(_index: number, row: Component, kind: RefRow<'decorationRef'>): void {
    // Only the first two parts are used, so the name must contain 星 once, right after the number:
    // "3星攻击玉佩" gives "3" and "攻击玉佩".
    const [star, name] = FW.G_W(kind.name).split('星');
    row.tm('lb_star').text = StringUtil.format(FW.G_W('{0}星'), star);
    row.tm('lb_name').text = name;
    row.tm('lb_suit').text = FW.G_W(kind.suitTip);
    // Suit names count from 1 and the pages from 0, so id 1 selects page 0.
    row.setSelectedIndex('类型', kind.suitNameRefId - 1);
    const icon = row.tm('com_icon', ViewGoods);
    icon.updateByRefId(kind.refId);
    icon.showTips = true;
  }
}
