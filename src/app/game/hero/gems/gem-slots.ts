/*
 * Draws the four gem slots of a mount and reports taps on them. It remembers the hero and the gem
 * ids of the last call to show, so the next call can tell a newly inserted gem from a mere change
 * of hero.
 */
import { DI } from '#app/controller/di';
import type { CmdMonsterVO } from '#app/generated/messages';
import { ResourceMgr } from '#engine/resource-mgr';
import type { Int64 } from '#framework/proto/int64';
import type { Component } from '#platform/ui/component';

const places = [1, 2, 3, 4];

/** Gem slots of a hero's mount. */
export class GemSlots {
  private heroId: Int64 = 0;
  private shown: readonly Int64[] = [];

  constructor(
    private readonly com: Component,
    open: (place: number) => void,
  ) {
    for (const place of places) com.tm(`btn_unlock_pos${place}`).setClick(() => open(place));
  }

  /**
   * Shows the gems. One that the same hero has just put on lights up.
   *
   * @param count - number of unlocked slots
   */
  show(hero: CmdMonsterVO, count: number): void {
    const { com } = this;
    const isSame = hero.monsterUniqueId === this.heroId;
    const canPutOn = DI.ModelMgr.ModelHero.getHeroGemCanPutOn(hero);
    // One entry per place, in the order of places, with undefined for an empty slot. The
    // comparison with shown relies on this order.
    const gems = places.map(place =>
      hero.gemstone?.tlCmdGemstoneInfo.find(({ location }) => location === place),
    );
    for (const [at, gem] of gems.entries()) {
      const place = places[at];
      const id = gem?.gemstoneUniqueId ?? 0;
      const icon = DI.Ref.RefMgrgemstoneRef.getRef('refId', gem?.gemstoneRefId)?.icon ?? '';
      com.tm(`ld_unlock_pos${place}`).icon = ResourceMgr.handlePath(icon);
      com.setSelectedPage(`解锁${place}`, place <= count);
      com.tm(`btn_unlock_pos${place}`).setSelectedPage('红点', canPutOn && !id && place <= count);
      // Plays only for a gem that was not in this slot at the last call. Turning to another hero
      // plays nothing.
      if (isSame && id && id !== this.shown[at]) com.tmt(`put_on${place}`).play();
    }
    // Stored after the loop, which still needs the previous values.
    this.heroId = hero.monsterUniqueId;
    this.shown = gems.map(gem => gem?.gemstoneUniqueId ?? 0);
  }
}
