import { CtrlBehavior } from '#app/base/ctrl-behavior';
import type { AnyProxy } from '#framework/ui/ui-base-proxy';
import { RuneChooseCompose } from './rune-choose-compose';
import { RuneInfo } from './rune-info';
import { RuneLuckyReward } from './rune-lucky-reward';
import { RuneOrderLevelUp } from './rune-order-level-up';
import { RunePutOnDown } from './rune-put-on-down';
import type { RuneSlotParams } from './rune-slot';
import { RuneWash } from './rune-wash';
import { RuneWashConfirm } from './rune-wash-confirm';

/**
 * Opens the screens about runes.
 *
 * ```ts
 * const { CtrlRune } = DI.CtrlMgr;
 * CtrlRune.openRuneInfo(this.proxy, { rune, leftOrRight, monsterUniqueId, type: 0 });
 * CtrlRune.RuneOrderLevelUp.load(rune.runeUniqueId);
 * ```
 */
export class CtrlRune extends CtrlBehavior {
  declare static readonly instance: CtrlRune;

  readonly RunePutOnDown = this.createUI(RunePutOnDown);
  readonly RuneWash = this.createUI(RuneWash);
  readonly RuneWashConfirm = this.createUI(RuneWashConfirm);
  readonly RuneLuckyReward = this.createUI(RuneLuckyReward);
  readonly RuneOrderLevelUp = this.createUI(RuneOrderLevelUp);
  readonly RuneChooseCompose = this.createUI(RuneChooseCompose);

  /** Tells about a rune over the screen that shows it. */
  openRuneInfo(host: AnyProxy, params: RuneSlotParams): void {
    host.addPanel(RuneInfo, params);
  }
}

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlRune: CtrlRune;
  }
}
