import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import { CmdLeftOrRightVO } from '#app/generated/enums';
import { openedScreens } from '#app/utils/opened-screens';
import type { Int64 } from '#framework/proto/int64';
import type { AnyProxy } from '#framework/ui/ui-base-proxy';
import { RuneChooseCompose } from './rune-choose-compose';
import { RuneInfo } from './rune-info';
import { RuneLuckyReward } from './rune-lucky-reward';
import { RuneOrderLevelUp } from './rune-order-level-up';
import { RunePutOnDown } from './rune-put-on-down';
import { RuneInfoType, type RuneSlotParams } from './rune-slot';
import { RuneWash } from './rune-wash';
import { RuneWashConfirm } from './rune-wash-confirm';

/**
 * Opens the screens for runes.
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

  /** Opens the details of a rune above the screen that shows it. */
  openRuneInfo(host: AnyProxy, params: RuneSlotParams): void {
    host.addPanel(RuneInfo, params);
  }

  /** Opens the details of a rune from the list of rewards. It may no longer exist. */
  openWonRune(uniqueId: Int64): void {
    const rune = DI.ModelMgr.ModelRune.getRuneVo(uniqueId);
    const [host] = openedScreens().slice(-1);
    const params = { rune, leftOrRight: CmdLeftOrRightVO.none, monsterUniqueId: null };
    if (rune) this.openRuneInfo(host, { ...params, type: RuneInfoType.inReward });
    else DI.showTipFW('该道具已经分解!');
  }
}

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlRune: CtrlRune;
  }
}
