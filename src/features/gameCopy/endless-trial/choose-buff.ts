/*
 * Shows the dialog that offers buffs before a wave. The caller passes the ids on offer and the
 * stage of the next wave; init turns the stage into a wave number and looks the ids up in the
 * config table. A choice goes straight to the model as a request, and the dialog keeps no state of
 * its own.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { TrialBuff } from '#app/ref/rows/game-copy-endless-trial';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

interface Offer {
  /** Ids of the buffs to choose from. */
  refId: readonly number[];
  /** Stage of the next wave. */
  stageRefId: number;
}

/** Dialog in which the player chooses a buff for the next waves. */
export class GameCopyEndlessTrialChooseBuff extends GameLayerProxy<Offer> {
  override getUIClass = () => LayerGameCopyEndlessTrialChooseBuff;
  override getUrl = () => 'ui://战役/组件_战役_神将试炼_选择增益';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class LayerGameCopyEndlessTrialChooseBuff extends GameLayer<GameCopyEndlessTrialChooseBuff> {
  override readonly tables = ['endlessTrialConfigRef'] as const;

  override init({ refId, stageRefId }: Offer): void {
    const { com } = this;
    const wave = DI.ModelMgr.ModelGameCopyEndlessTrial.waveOf(stageRefId);
    com.tm('lb_stage').text = StringUtil.format(FW.G_W('第{0}波开战前，择一而行'), wave);
    const all = DI.Ref.setting('endlessTrialConfigRef', 'buffs');
    const list = com.tm('list_buff', List);
    list.init(this, this.showBuff);
    // The cards follow the order of the config table, not that of refId, and an id without a row
    // gets no card.
    list.update(all.filter(buff => refId.includes(buff.refId)));
  }

  private showBuff(_index: number, card: Component, { refId, name, desc, icon, quality }: TrialBuff): void {
    // Quality counts from 1 and the controller's pages from 0, so quality 1 selects page 0.
    card.setSelectedIndex('品质', quality - 1);
    card.tm('icon').icon = icon;
    card.tm('lb_name').text = FW.G_W(name);
    card.tm('lb_desc').text = FW.G_W(desc);
    card
      .tm('btn_choose')
      .setClick(() => DI.ModelMgr.ModelGameCopyEndlessTrial.cmdEndlessTrialSelectBuffReqMsg(refId));
  }
}
