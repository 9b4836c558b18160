import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import type { CmdSummonVO } from '#app/generated/messages';
import { closeIfOpen } from '#app/utils/close-if-open';
import { Summon } from './summon';
import { SummonCrazyThousand } from './summon-crazy-thousand';
import { SummonCrazyThousandTake } from './summon-crazy-thousand-take';
import { SummonSingle } from './summon-single';
import { SummonTen } from './summon-ten';
import { LayerSummonTips, SummonTips } from './summon-tips';

/** Hero recruitment: the pools, and the cards of drawn heroes. */
export class CtrlSummon extends CtrlBehavior {
  declare static readonly instance: CtrlSummon;

  readonly summon = this.createUI(Summon);
  readonly single = this.createUI(SummonSingle);
  readonly ten = this.createUI(SummonTen);
  readonly tips = this.createUI(SummonTips);
  readonly summonCrazyThousand = this.createUI(SummonCrazyThousand);
  readonly summonCrazyThousandTake = this.createUI(SummonCrazyThousandTake);

  override async exit(): Promise<void> {
    await super.exit();
    LayerSummonTips.showKey = false;
  }

  /** Shows one hero and closes the result of ten draws. */
  showOne(poolId: number, drawn: CmdSummonVO): void {
    this.single.load([poolId, drawn, -1]);
    closeIfOpen(this.ten);
  }

  /** Shows ten heroes and closes the result of a single draw. */
  showTen(poolId: number, drawn: readonly CmdSummonVO[]): void {
    this.ten.load([poolId, drawn]);
    closeIfOpen(this.single);
  }
}

DI.CtrlMgr.initCtrl(CtrlSummon);

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlSummon: CtrlSummon;
  }
}
