import { GameLayer, type GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { Goods } from '#app/ref/row-shapes';
import { FW } from '#framework/fw';
import { canPay, showNeed } from '../gear/gear-cost';

/** Current step of something that a hero can upgrade. */
interface GrowthStep {
  name: string;
  quality: number;
  /** Level as text: "3级". */
  level: string;
  now: string;
  /** Next step; `undefined` at the maximum. */
  next?: { text: string; costs: readonly Goods[] };
}

/** Dialog for something that a hero can upgrade step by step. Shows its effect, the next step and the costs. */
export abstract class GrowthDialog<Params> extends GameLayer<GameLayerProxy<Params>> {
  override readonly closesForOthers = true;

  private step: GrowthStep | undefined;

  protected abstract raise(params: Params): Promise<unknown>;

  /** Called when the second button is tapped. */
  protected abstract onSecondButton(params: Params): void;

  override init(params: Params): void {
    this.com.tm('btn_up').setClick(this.pay, this);
    this.com.tm('btn_beside').setClick(() => this.onSecondButton(params));
  }

  override enter(_params: Params): void {
    this.listen(DI.CacheMgr.changed, 'CmdItemVO', this.showCosts);
    this.listen(DI.CacheMgr.updated, 'CmdPlayerVO', this.showCosts);
  }

  protected showStep(step: GrowthStep): void {
    const { com } = this;
    this.step = step;
    com.setSelectedIndex('品质', step.quality - 1);
    com.setSelectedPage('满级', !step.next);
    com.tm('lb_name').text = FW.G_W(step.name);
    com.tm('lb_lv').text = step.level;
    com.tm('lb_desc').text = FW.G_W(step.now);
    com.tm('lb_next').text = FW.G_W(step.next?.text ?? '');
    this.showCosts();
  }

  private showCosts(): void {
    const { com } = this;
    for (const [at, cost] of (this.step?.next?.costs ?? []).entries()) {
      showNeed(com.tm(`icon_cost${at + 1}`), com.tm(`lb_cost${at + 1}`), cost);
    }
  }

  private async pay(): Promise<void> {
    const { step } = this;
    const costs = step?.next?.costs;
    if (!costs || !canPay(costs)) return;
    const isDone = await this.askOnce(() => this.raise(this.proxy.initParams as Params));
    // The next step is shown a moment later. Until then, its costs are unknown.
    if (isDone && step === this.step) this.step = undefined;
  }
}
