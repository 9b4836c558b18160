import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { ViewGoods } from '#app/widgets/view-goods';
import type { Int64 } from '#framework/proto/int64';
import type { Component } from '#platform/ui/component';
import type { Label } from '#platform/ui/label';
import { List } from '#platform/ui/list';
import type { Rune } from './rune';
import type { RuneChooseComposeType } from './rune-operations';

export interface RuneChooseComposeParams {
  type: RuneChooseComposeType;
  /** Those that are chosen already. */
  chooseUniqueIds: readonly Int64[];
  /** Which runes can be chosen. */
  oderFun(rune: Rune): boolean;
  /** How many at most. */
  totalNum: number;
}

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** The player has chosen runes for something. */
    [DIEventType.RUNE_CHOOSE_COMPOSE_CB]: [type: RuneChooseComposeType, runeUniqueIds: readonly Int64[]];
  }
}

/** The player chooses some of his runes. The answer comes as `RUNE_CHOOSE_COMPOSE_CB`. */
export class RuneChooseCompose extends GameLayerProxy<RuneChooseComposeParams> {
  static override __cname = 'RuneChooseCompose';

  override getUIClass = () => LayerRuneChooseCompose;
  override getUrl = () => 'ui://装备天命工坊/组件_选择天命';
}

class LayerRuneChooseCompose extends GameLayer<RuneChooseCompose> {
  static override __cname = 'LayerRuneChooseCompose';

  override readonly closesForOthers = true;

  private chosen: Int64[] = [];

  override init({ type, chooseUniqueIds, oderFun }: RuneChooseComposeParams): void {
    const { com } = this;
    const runes = DI.ModelMgr.ModelRune.Runes.filter(oderFun);
    this.chosen = chooseUniqueIds.filter(id => runes.some(({ runeUniqueId }) => runeUniqueId === id));
    com.setSelectedPage('有无', runes.length > 0);
    const list = com.tm('list', List);
    list.initVirtualList(this, this.showRune, this.choose);
    list.update(runes);
    com.tm('btn_sure').setClick(() => {
      DI.DIEvent.dispatchEvent(DIEventType.RUNE_CHOOSE_COMPOSE_CB, type, this.chosen);
      this.unload();
    });
    this.showCount();
  }

  private showRune(_index: number, row: Component, { runeRefId, runeUniqueId }: Rune): void {
    row.tm<ViewGoods>('com_icon').updateByRefId(runeRefId);
    row.setSelectedPage('选中', this.chosen.includes(runeUniqueId));
  }

  /** Where only one can be chosen it takes the place of the one before. */
  private choose(_index: number, _row: Component, { runeUniqueId }: Rune): void {
    const { totalNum } = this.proxy.initParams;
    const others = this.chosen.filter(id => id !== runeUniqueId);
    if (others.length < this.chosen.length) this.chosen = others;
    else if (totalNum === 1) this.chosen = [runeUniqueId];
    else if (others.length < totalNum) this.chosen = [...others, runeUniqueId];
    else {
      DI.showTipFW('选择数量已达上限');
      return;
    }
    this.com.tm('list', List).refreshVirtualList();
    this.showCount();
  }

  private showCount(): void {
    const { totalNum } = this.proxy.initParams;
    this.com.tm<Label>('lb_select').setVar('select', this.chosen.length).setVar('need', totalNum).flushVars();
  }
}
