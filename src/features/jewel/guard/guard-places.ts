/*
 * Draws the four bead slots from the guard in the view and passes taps on unlocked slots to the
 * layer. Slots are numbered from 1, while `guardConditions` counts from 0, so code here converts
 * between the two. Selection and guard stay in the view; this class stores neither.
 */
import { DI } from '#app/controller/di';
import type { CmdPreciousBeadGuardSlot } from '#app/generated/messages';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import { StringUtil } from '#framework/string-util';
import { Component } from '#platform/ui/component';
import { guardConditions } from '../bead-effects';
import type { LayerJewelFourGuard } from './four-guard';

/**
 * The values are page indices of 解锁, so their order matters.
 */
enum State {
  locked,
  empty,
  filled,
}

/** The four slots for beads. */
export class GuardSlots {
  constructor(
    private readonly view: LayerJewelFourGuard,
    choose: (slot: number, beadId: Int64) => void,
  ) {
    guardConditions.forEach((_condition, at) => {
      this.placeOf(at + 1).setClick(() => {
        // Looked up at the time of the tap, so the same handler serves whichever hero is shown. A
        // locked slot, or a guard that isn't loaded yet, ignores the tap.
        const place = view.guard?.slot.find(({ slot }) => slot === at + 1);
        if (place?.unlock) choose(place.slot, place.beadUniqueId);
      });
    });
  }

  /** Sum of the scores of the hero's beads. */
  get score(): number {
    // An empty slot has no bead in the cache and adds 0.
    const beads = this.view.guard?.slot.map(({ beadUniqueId }) =>
      DI.CacheMgr.getCmdPreciousBeadVO(beadUniqueId),
    );
    return beads?.reduce((sum, bead) => sum + (bead?.score ?? 0), 0) ?? 0;
  }

  show(): void {
    for (const place of this.view.guard?.slot ?? []) this.showPlace(place);
  }

  private showPlace({ slot, unlock, beadUniqueId, beadRefId }: CmdPreciousBeadGuardSlot): void {
    const { ModelJewel } = DI.ModelMgr;
    const place = this.placeOf(slot);
    const state = beadUniqueId ? State.filled : State.empty;
    const kind = beadUniqueId ? ModelJewel.kindOf({ beadRefId }) : undefined;
    // A bead with slot 0 is worn by nobody. One such bead is enough for the badge on an empty
    // slot.
    const hasSpare = !beadUniqueId && DI.CacheMgr.getTlCmdPreciousBeadVO().some(bead => !bead.slot);
    place.setSelectedIndex('解锁', unlock ? state : State.locked);
    place.setSelectedPage('选中', slot === this.view.slot);
    // Locked slots get no badge. An empty one gets it for a spare bead, a filled one if its bead
    // can be enhanced.
    place.setSelectedPage('红点', unlock && (hasSpare || ModelJewel.checkJewelCanUp(beadUniqueId)));
    place.tm('icon').visible = !!kind;
    place.tm('icon').icon = kind?.icon ?? '';
    // Slot 2 takes its condition from `guardConditions[1]`; `num` is the number of enhancements
    // named in the text of a locked slot.
    const { num } = ModelJewel.setting(guardConditions[slot - 1]);
    place.tm('文本_描述').text = unlock
      ? FW.G_W(kind?.name ?? '')
      : StringUtil.format(FW.G_W('强化+{0}解锁'), num);
  }

  private placeOf(slot: number): Component {
    return this.view.com.tm2(`宝珠${slot}`, Component);
  }
}
