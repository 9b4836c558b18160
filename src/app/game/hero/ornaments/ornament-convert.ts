/*
 * Lets the player choose a target kind for one ornament, shows the price and requests the
 * conversion. The second icon opens the list of targets for the same unique id, and the chosen
 * refId comes back through an event that sets the target. Source and target together determine the
 * cost, which is redrawn whenever the target, the items or the player's record change. After a
 * successful swap the layer starts again with the piece's new row and no target.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { RefRow } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import { showOrHide } from '#app/widgets/goods/show-goods';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import { canPay, showNeed } from '../gear/gear-cost';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** The player has selected the target of a conversion. */
    [DIEventType.DECORATION_CHANGE_PUT]: [refId: number];
  }
}

/** Converts an ornament to another kind of the same quality and star. */
export class HeroDecorationConvert extends GameLayerProxy<Int64> {
  override getUIClass = () => LayerHeroDecorationConvert;
  override getUrl = () => 'ui://武将/组件_武将_灵饰_灵饰转换';
}

class LayerHeroDecorationConvert extends GameLayer<HeroDecorationConvert> {
  override readonly closesForOthers = true;
  override readonly tables = ['decorationRef', 'decorationSwapRef'] as const;

  private source!: RefRow<'decorationRef'>;
  private target: RefRow<'decorationRef'> | undefined;

  override init(id: Int64): void {
    const { com } = this;
    com.tm('btn_icon2').setClick(() => DI.CtrlMgr.CtrlHero.HeroDecorationListConvert.load(id));
    com.tm('btn_cancel').setClick(() => this.setTarget(undefined));
    com.tm('btn_sure').setClick(this.convert, this);
    this.begin();
  }

  override enter(): void {
    this.listen(DI.DIEvent, DIEventType.DECORATION_CHANGE_PUT, refId =>
      this.setTarget(DI.Ref.RefMgrdecorationRef.getRef('refId', refId)),
    );
    this.listen(DI.DIEvent, DIEventType.DECORATION_SWAP_OK, this.begin);
    // The goods that pay for the conversion can change while the layer is open.
    this.listen(DI.CacheMgr.changed, 'CmdItemVO', this.showCost);
    this.listen(DI.CacheMgr.updated, 'CmdPlayerVO', this.showCost);
  }

  /** Shows the current ornament without a target. */
  private begin(): void {
    // Looked up anew by unique id, so that after a swap the source is the row of the piece's new
    // kind.
    const piece = DI.ModelMgr.ModelDecoration.getDecorationVo(this.proxy.initParams);
    // Covers a piece that no longer exists as well as a kind that can't be converted; both close
    // the layer before a source is set.
    if (!piece?.decorationRef.swap) {
      DI.showTipFW('该灵饰不能转换');
      this.unload();
      return;
    }
    this.source = piece.decorationRef;
    this.showPiece(1, this.source);
    this.setTarget(undefined);
  }

  private setTarget(target: RefRow<'decorationRef'> | undefined): void {
    this.target = target;
    this.com.setSelectedPage('目标', !!target);
    this.showPiece(2, target);
    this.showCost();
  }

  /**
   * Fills place 1 with the source or place 2 with the target. Without a kind the icon gets no
   * refId and the label becomes empty.
   */
  private showPiece(at: 1 | 2, kind: RefRow<'decorationRef'> | undefined): void {
    showOrHide(this.com.tm(`com_icon${at}`, ViewGoods), kind?.refId);
    this.com.tm(`lb_desc${at}`).text = FW.G_W(kind?.name ?? '');
  }

  /** Costs of the conversion. They are higher if the target has a higher rank. */
  private get cost(): readonly Goods[] {
    const { source, target } = this;
    if (!target) return [];
    // The type is 1 only for a higher sameLevel: going from 2 to 3 gives 1, while 3 to 3 and 3 to
    // 2 give 0.
    const type = Number(target.sameLevel > source.sameLevel);
    return DI.Ref.RefMgrdecorationSwapRef.getRef(['star', 'type'], source.star, type)?.cost ?? [];
  }

  private showCost(): void {
    const { com, cost } = this;
    // The page depends on whether there is a second kind of goods. The loop numbers its lines from
    // 0, so two costs fill lb_cost0 and lb_cost1.
    com.setSelectedPage('cost', cost.length > 1);
    for (const [at, goods] of cost.entries()) {
      const line = com.tm(`lb_cost${at}`);
      showNeed(line.tm('res'), line.tm('lb_cost'), goods);
    }
  }

  private async convert(): Promise<void> {
    const { target } = this;
    if (!target) {
      DI.showTipFW('请先选择转换目标');
      return;
    }
    if (!canPay(this.cost)) return;
    // Nothing is redrawn here: the listener for DECORATION_SWAP_OK resets the layer.
    await DI.ModelMgr.ModelDecoration.CmdDecorationSwapReqMsg(this.proxy.initParams, target.refId);
  }
}
