import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

/** Attribute or skill that a rune can have. */
export interface Gift {
  refId: number;
  icon: string;
  name: string;
  desc: string;
  /** A rune can have only one of each family. */
  family: number | string;
}

interface GiftChoiceParams {
  gifts: readonly Gift[];
  /** Number of gifts that the player has to select. */
  maxGifts: number;
  /** Ids of the selected gifts. This tab changes the set. */
  chosen: Set<number>;
  onChange(): void;
}

/** Tab on which the player selects the attributes or the skills of a rune. */
abstract class PanelRuneGifts extends GameTab<GameTabProxy<GiftChoiceParams>> {
  override init({ gifts }: GiftChoiceParams): void {
    const list = this.com.tm('list', List);
    list.initVirtualList(this, this.showGift, this.choose);
    list.update(gifts);
  }

  private showGift(_index: number, row: Component, { refId, icon, name, desc }: Gift): void {
    row.tm('icon').icon = icon;
    row.tm('lb_name').text = FW.G_W(name);
    row.tm('lb_desc').text = FW.G_W(desc);
    row.setSelectedPage('选中', this.proxy.initParams.chosen.has(refId));
  }

  private choose(_index: number, _row: Component, { refId, family }: Gift): void {
    const { gifts, maxGifts, chosen, onChange } = this.proxy.initParams;
    if (!chosen.delete(refId)) {
      // Replaces another value of the same family.
      for (const other of gifts) if (other.family === family) chosen.delete(other.refId);
      if (chosen.size >= maxGifts) {
        DI.showTipFW('选择数量已达上限');
        return;
      }
      chosen.add(refId);
    }
    this.com.tm('list', List).refreshVirtualList();
    onChange();
  }
}

class PanelRunePropsSelect extends PanelRuneGifts {}

class PanelRuneSkillSelect extends PanelRuneGifts {}

export class RunePropsSelect extends GameTabProxy<GiftChoiceParams> {
  override getUIClass = () => PanelRunePropsSelect;
  override getUrl = () => 'ui://装备天命工坊/组件_天命_自选_属性';
}

export class RuneSkillSelect extends GameTabProxy<GiftChoiceParams> {
  override getUIClass = () => PanelRuneSkillSelect;
  override getUrl = () => 'ui://装备天命工坊/组件_天命_自选_技能';
}
