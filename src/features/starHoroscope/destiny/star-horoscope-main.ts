/*
 * Shows the stars of the current rank, the cost of the next one and the sum of all attributes, and
 * lights the next star. The layer stores no state: `destiny` reads the cached record, and `next`
 * and the sums are derived from it on each call. `lightNext` only plays an effect after its
 * request. The redraw comes from the changed record, and changed items redraw as well because the
 * cost and the red dot depend on the bag.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { NormalInfoType } from '#app/enum/help-text';
import { canPay, showNeed } from '#app/game/hero/gear/gear-cost';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { showBadge } from '#app/game/red-dot/show-badge';
import type { RefRow } from '#app/ref/ref-rows';
import { type AttributeSum, sumsOf } from '#app/utils/attributes/attribute-sums';
import { GameConsts } from '#app/utils/attributes/game-consts';
import { spellOut } from '#app/utils/spell-out';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';
import { List } from '#platform/ui/list';
import { Tween } from '#platform/ui/tween';
import { litStars } from '../lit-stars';
import { StarRankEffect } from './star-rank-effect';

/** The player's destiny. He lights its stars one by one. */
export class StarHoroscopeMain extends GameLayerProxy {
  override getUIClass = () => LayerStarHoroscopeMain;
  override getUrl = () => 'ui://星辰命格/组件_星辰命格_主界面';
}

const { minggexingchen, xingchentiaozhan } = eCARD_FUNCTION_TYPE;

class LayerStarHoroscopeMain extends GameLayer<StarHoroscopeMain> {
  override readonly closesForOthers = true;

  override init(): void {
    const { com } = this;
    const { CtrlMgr, ModelMgr } = DI;
    com.tm('btn_up').setClick(this.lightNext, this);
    com.tm('btn_effect').setClick(() => this.proxy.addPanel(StarRankEffect));
    com.tm('btn_help').setClick(() => CtrlMgr.CtrlNormal.showInfoDialog(NormalInfoType.xingchentiaozhan));
    com.tm('btn_battle').setClick(() => {
      // The battles are unlocked separately from the lighting of stars, which `lightNext` checks
      // for itself.
      if (!ModelMgr.ModelTask.checkOpen(xingchentiaozhan)) return;
      CtrlMgr.CtrlStarHoroscope!.openLayerStarBattle();
    });
    com.tm('list_attribute', List).initVirtualList(this, this.showSum);
    showBadge(this, com.tm('btn_battle'), RedDotType.RDStarsApply);
  }

  override enter(): void {
    const { changed } = DI.CacheMgr;
    this.listen(changed, 'CmdStarsVO', this.show);
    this.listen(changed, 'CmdItemVO', this.show);
    this.show();
  }

  private get destiny(): { rank: number; level: number } {
    // Without a record the player stands at rank 1 with no star lit, so the next star is level 1
    // of rank 1.
    return DI.CacheMgr.getCmdStarsVO() ?? { rank: 1, level: 0 };
  }

  private get stars(): readonly RefRow<'starsSystemRef'>[] {
    return DI.Ref.RefMgrstarsSystemRef.getRefAll();
  }

  /** Next star to light. `undefined` after the last of a rank. */
  private get next(): RefRow<'starsSystemRef'> | undefined {
    const { rank, level } = this.destiny;
    // At rank 2 and level 3 this finds the star of rank 2 with level 4.
    return this.stars.find(star => star.rank === rank && star.level === level + 1);
  }

  private show(): void {
    const { com, next } = this;
    const { rank, level } = this.destiny;
    com.tm('lb_rank').text = spellOut(rank) + FW.G_W('重');
    com.tm('lb_level', Label).setVar('now', level).flushVars();
    // Components are named by level alone, so the stars of just one rank can be shown at a time.
    for (const star of this.stars.filter(star => star.rank === rank)) {
      // At level 3, stars 1 to 3 are lit, 4 can be lit and the rest cannot yet. Comparing with
      // `next` by identity relies on `getRefAll` giving the same row objects on each call.
      const state = star.level <= level ? '已点亮' : star === next ? '可点亮' : '未点亮';
      com.tm(`com_star${star.level}`).setSelectedPage('状态', state);
    }
    // Only the first item of the cost is shown, while the red dot and `canPay` take the whole
    // list.
    const [cost] = next?.cost ?? [];
    com.tm('icon_cost').visible = !!cost;
    // Cleared first, because `showNeed` runs only when there is a cost. After the last star of a
    // rank the old text would stay.
    com.tm('lb_cost').text = '';
    if (cost) showNeed(com.tm('icon_cost'), com.tm('lb_cost'), cost);
    com.tm('btn_up').enabled = !!next;
    com.tm('btn_up').setSelectedPage('红点', !!next && DI.ModelMgr.ModelBag.checkGoodsEnough(next.cost));
    this.showSums();
  }

  /** Shows the sum of all lit stars. Attributes of later stars are listed with 0. */
  private showSums(): void {
    const lit = sumsOf(litStars(this.stars, this.destiny).flatMap(({ effect }) => effect));
    // Gives only the types and their order, so the list keeps its rows while stars are being lit.
    // The values come from `lit`.
    const all = sumsOf(this.stars.flatMap(({ effect }) => effect));
    const sums = all.map(
      ({ type }) => lit.find(sum => sum.type === type) ?? { type, incValue: 0, addValue: 0 },
    );
    this.com.tm('list_attribute', List).update(sums);
  }

  private showSum(_index: number, row: Component, { type, incValue, addValue }: AttributeSum): void {
    // What the next star adds to this attribute. The label stays empty if it adds nothing or if
    // there is no next star.
    const gain = this.next?.effect.find(effect => effect.type === type);
    row.tm('icon').icon = GameConsts.getAttrIcon(type);
    row.tm('lb_name').text = FW.G_W(GameConsts.getAttrName(type));
    // `addValue` counts hundredths of a percent: 120 and 250 give "+120 +2.5%". An `addValue` of 0
    // is filtered out, while an `incValue` of 0 still shows as "+0".
    row.tm('lb_num').text = [`+${incValue}`, addValue && `+${addValue / 100}%`].filter(Boolean).join(' ');
    row.tm('lb_add').text = gain ? `+${GameConsts.getAttrValue(gain, 0, true)}` : '';
  }

  private async lightNext(): Promise<void> {
    // Kept from before the request, since the getter may already give the following star once the
    // record has changed.
    const { next } = this;
    if (!next || !DI.ModelMgr.ModelTask.checkOpen(minggexingchen) || !canPay(next.cost)) return;
    const isLit = await DI.ModelMgr.ModelStars.cmdStarsSystemLevelUpReqMsg();
    if (!isLit || !this.isValid) return;
    const star = this.com.tm(`com_star${next.level}`);
    // Ends at 1, so the star is left at its normal size.
    Tween.to(1.6, 1, 0.4, { target: star, ease: 'backOut', onStep: size => star.setScale(size, size) });
  }
}
