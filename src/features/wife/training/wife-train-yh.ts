/*
 * Spends goods on walks that raise a beauty's experience and level, either one per tap or in a row
 * until stopped. Both ways use `walk` to send the request, and the repetition reports its state
 * through `showButtons`, so the start and stop buttons replace each other. The attribute lines
 * include the growth from experience within the present level.
 */
import { DI } from '#app/controller/di';
import type { CmdMaidVO } from '#app/generated/messages';
import { Repetition } from '#app/utils/repetition';
import { FW } from '#framework/fw';
import { Component } from '#platform/ui/component';
import { ProgressBar } from '#platform/ui/progress-bar';
import { showEffects, showGrowth } from './attribute-line';
import { Training, TrainingProxy } from './training';

/** Raises a beauty's level by walks, once or repeatedly. */
export class WifeTrainYHSubPanel extends TrainingProxy {
  override getUIClass = () => LayerWifeTrainYHSubPanel;
  override getUrl = () => 'ui://凝香阁/组件_幽会';
}

/** Milliseconds between automatic walks. */
const walkInterval = 350;

class LayerWifeTrainYHSubPanel extends Training<WifeTrainYHSubPanel> {
  private readonly walks = new Repetition({
    isPossible: () => this.canWalk(),
    // The goods are checked only after the walk is answered, and a failed walk gives false at
    // once. The check skips `canWalk`, so running out of goods here brings up no tip.
    request: async () => (await this.walk()) && DI.ModelMgr.ModelWife.redPointForYH(this.id),
    pauseTime: walkInterval,
    onChange: isRunning => this.showButtons(isRunning),
  });

  override init(): void {
    this.com.tm('btn_autoDo').setClick(() => this.walks.start());
    this.com.tm('btn_stopDo').setClick(() => this.walks.stop());
    this.com.tm('btn_do').setClick(() => {
      if (this.canWalk()) void this.walk();
    });
    this.showButtons(false);
  }

  override enter(): void {
    super.enter();
    // A running repetition would otherwise outlive the dialog and go on spending goods.
    this.onClose(() => this.walks.stop());
  }

  private canWalk(): boolean {
    const isReady = DI.ModelMgr.ModelWife.redPointForYH(this.id);
    if (!isReady) DI.showTipFW('材料或资源不足');
    return isReady;
  }

  private walk(): Promise<boolean> {
    return this.animateSuccess(DI.ModelMgr.ModelWife.cmdMaidLevelExpUpReqMsg(this.id));
  }

  private showButtons(isRunning: boolean): void {
    this.com.tm('btn_stopDo').visible = isRunning;
    this.com.tm('btn_do').visible = !isRunning;
    this.com.tm('btn_autoDo').visible = !isRunning;
  }

  protected override showNext({ level, exp }: CmdMaidVO): boolean {
    const levels = DI.Ref.RefMgrmaidLevelRef;
    const next = levels.getRef('level', level + 1);
    if (!next) return false;
    // The present level's row supplies the attributes, while the next level's row supplies the
    // experience needed and the cost.
    const { levelEffect = [], oneExpEffect = [] } = levels.getRef('level', level) ?? {};
    this.showProgress(level, exp, next.expNeed);
    for (const [at, effect] of levelEffect.entries()) {
      // Effects and their growth per experience are matched by index. The sum is rounded down: 100
      // with a growth of 15.5 shows 115.
      showGrowth(this.com.tm(`nature${at}`, Component), effect, oneExpEffect[at], exp);
    }
    this.showCosts(next.cost);
    return true;
  }

  protected override showHighest(): void {
    const highest = DI.Ref.RefMgrmaidLevelRef.getRefAll().at(-1);
    // One of one fills the bar, whatever experience the beauty has.
    this.showProgress(highest?.level ?? 0, 1, 1);
    this.com.tm('pro').text = FW.G_W('已满级');
    showEffects(this.com, highest?.levelEffect ?? []);
  }

  private showProgress(level: number, value: number, max: number): void {
    const bar = this.com.tm('pro', ProgressBar);
    bar.max = max;
    bar.value = value;
    this.com.tm('lb_lv').text = `${level}${FW.G_W('级')}`;
  }
}
