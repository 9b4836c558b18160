/*
 * Compares a beauty's bonus at her present stars with the bonus one star higher, and requests that
 * star. The base class calls `showNext` on each drawing and turns to `showHighest` when it returns
 * false. It also draws again when beauty records change, so the button handler does not refresh
 * anything itself.
 */
import { DI } from '#app/controller/di';
import type { CmdMaidVO } from '#app/generated/messages';
import { type AttributeSum, sumsOf } from '#app/utils/attributes/attribute-sums';
import { bonusSources } from '#app/utils/attributes/fight-power-utils';
import { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';
import { List } from '#platform/ui/list';
import { attributesOfStars } from '../beauty-bonuses';
import { showEffect } from './attribute-line';
import { Training, TrainingProxy } from './training';

/** Raises a beauty's stars. */
export class WifeTrainCXSubPanel extends TrainingProxy {
  override getUIClass = () => LayerWifeTrainCXSubPanel;
  override getUrl = () => 'ui://凝香阁/组件_宠幸';
}

class LayerWifeTrainCXSubPanel extends Training<WifeTrainCXSubPanel> {
  override init(): void {
    this.com.tm('list', List).init(undefined, (_index, line: Component, sum: AttributeSum) => {
      showEffect(line, sum);
    });
    this.com.tm('btn_autoDo').setClick(this.favour, this);
  }

  protected override showNext({ star }: CmdMaidVO): boolean {
    const { com } = this;
    const next = DI.Ref.RefMgrmaidStarRef.getRef('star', star + 1);
    // No row for the following star means that the top is reached.
    if (!next) return false;
    // Only the first attribute of the next star's effect is compared.
    const [{ type }] = next.effect;
    // Attributes without a bonus yet are shown as 0.
    const valueAt = (stars: number) => {
      const gifts = attributesOfStars({ star: stars }, bonusSources.rows);
      return sumsOf([{ type }, ...gifts])[0];
    };
    showEffect(com.tm('natureNow', Component), valueAt(star));
    showEffect(com.tm('natureAdd', Component), valueAt(star + 1));
    com.tm('lb_nowLv', Label).setVar('lv', star).flushVars();
    com
      .tm('lv_nextLv', Label)
      .setVar('lv', star + 1)
      .flushVars();
    this.showCosts(next.cost);
    return true;
  }

  protected override showHighest(): void {
    // The highest star is the row count minus one, as stars count from 0: 11 rows give star 10.
    const star = DI.Ref.RefMgrmaidStarRef.getRefAll().length - 1;
    this.com.tm('list', List).update(sumsOf(attributesOfStars({ star }, bonusSources.rows)));
    this.com.tm('lb_nowLv', Label).setVar('lv', star).flushVars();
  }

  private favour(): void {
    const { ModelWife } = DI.ModelMgr;
    // The same check drives the badge, so it covers both a next star and enough goods for it.
    if (ModelWife.redPointForCX(this.id)) void this.animateSuccess(ModelWife.cmdMaidStarUpReqMsg(this.id));
    else DI.showTipFW('等级或材料或资源不足！');
  }
}
