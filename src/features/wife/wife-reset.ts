/*
 * Shows the fee and the refund for resetting a beauty, and sends the reset once it may go ahead.
 * `init` displays both, while `ask` checks the fee again on a tap and looks for a team she leads.
 * Only that case goes through a confirmation; otherwise `ask` calls `reset` directly.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { showNeed } from '#app/game/hero/gear/gear-cost';
import type { Goods } from '#app/ref/row-shapes';
import { settingsOf } from '#app/ref/settings';
import { showGoods } from '#app/widgets/goods/show-goods';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import { List } from '#platform/ui/list';
import { refundOf } from './refund';
import { mainSite } from './team/team-rules';

/**
 * Only the accessor is made here. The values are looked up by the calls inside the layer, which
 * lists `maidConfigRef` among its tables.
 */
const setting = settingsOf('maidConfigRef');

/** Resets a beauty. Opened with her id. */
export class WifeReset extends GameLayerProxy<number> {
  override getUIClass = () => LayerWifeResetPanel;
  override getUrl = () => 'ui://凝香阁/组件_美人重置';
  override getSortOrder = () => LayerOrder.EjectLevel;
  override GetIsGameLayer = () => true;
}

class LayerWifeResetPanel extends GameLayer<WifeReset> {
  override readonly tables = [
    'maidConfigRef',
    'maidTeamRef',
    'maidLevelRef',
    'maidGradeRef',
    'maidStarRef',
    'maidSkillRef',
  ] as const;

  override init(refId: number): void {
    const { com } = this;
    showNeed(com.tm('res'), com.tm('lb_cost'), this.fee);
    com.tm('btn_reset').setClick(this.ask, this);
    const beauty = DI.CacheMgr.getCmdMaidVO(refId);
    if (!beauty) return;
    // The refund is computed from her current record and the cost tables. The skill rows are
    // limited to her own, whereas the other three tables are passed whole.
    const refund = refundOf(beauty, {
      levels: DI.Ref.RefMgrmaidLevelRef.getRefAll(),
      grades: DI.Ref.RefMgrmaidGradeRef.getRefAll(),
      stars: DI.Ref.RefMgrmaidStarRef.getRefAll(),
      skills: DI.Ref.RefMgrmaidSkillRef.getTlRef('refId', refId),
      ratio: setting('resetRatio'),
    });
    showGoods(com.tm('list', List), refund);
  }

  private get fee(): Goods {
    // Just the first entry of `resetConsume` is charged, so the display and the check in `ask`
    // agree on one kind of goods.
    return setting('resetConsume')[0];
  }

  /** If she leads a team, asks first: a reset dissolves it. */
  private ask(): void {
    const { ModelBag } = DI.ModelMgr;
    // Checked before the team question, so that nobody has to confirm a reset they can't pay for.
    if (!ModelBag.checkGoodsEnough([this.fee])) {
      const name = DI.Ref.getItemNameById(this.fee.refId);
      DI.showTip(`【${FW.G_W(name)}${FW.G_W('】不足')}`);
      return;
    }
    // Looks for her in the main place only. An assistant is reset without a question.
    const led = DI.CacheMgr.getTlCmdMaidTeamVO().find(({ items }) =>
      items.some(({ refId, site }) => refId === this.proxy.initParams && site === mainSite),
    );
    if (!led) {
      this.reset();
      return;
    }
    const { name = '' } = DI.Ref.RefMgrmaidTeamRef.getRef('refId', led.refId) ?? {};
    const parting = FW.G_W('·同心策组合,重置后将导致改组合解散，确定重置吗？');
    DI.CtrlMgr.CtrlTip.showPanelTip({
      title: FW.G_W('重置提示'),
      tip: `${FW.G_W('该美人参与了')}${FW.G_W(name)}${parting}`,
      isDouble: true,
      // An arrow function keeps `this` bound to the layer when the dialog calls back.
      rightCallback: () => this.reset(),
    });
  }

  private reset(): void {
    // The request isn't awaited: the panel closes at once, and the result arrives through the
    // changed records.
    void DI.ModelMgr.ModelWife.cmdMaidResetReqMsg(this.proxy.initParams);
    this.unload();
  }
}
