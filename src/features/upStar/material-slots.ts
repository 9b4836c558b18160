/*
 * Fills and draws the three material slots of the star hall. An entry leads to a row of
 * requirements, the row to places, and each place finds its picked heroes in `ModelHero` by key,
 * so the picks aren't held here. `begin` is for a new selection, because it drops the old picks,
 * while `show` only redraws what is stored. The getters split the picks into the two groups that
 * the upgrade request needs.
 */
import { DI } from '#app/controller/di';
import { starUpRow } from '#app/game/hero/growth/star-up-material';
import { indexOf, isMain, type StarUpSlot, slotsOf } from '#app/game/hero/growth/star-up-slots';
import { showNeededHero } from '#app/game/hero/materials/show-needed-hero';
import type { CmdMonsterStarMaterial, CmdMonsterVO } from '#app/generated/messages';
import { ViewHeroItem } from '#app/widgets/goods/view-hero-item';
import type { Int64 } from '#framework/proto/int64';
import type { Component } from '#platform/ui/component';
import { raisedIn, type UpStarEntry } from './up-star-entries';

const slotIndices = [0, 1, 2] as const;

/** Slots for the heroes that an upgrade consumes. `ModelHero` stores the selected ones. */
export class MaterialSlots {
  private entry: UpStarEntry | undefined;
  private places: readonly StarUpSlot[] = [];

  constructor(private readonly com: Component) {
    // The handlers are set once and look up the place when tapped, so they stay right after the
    // entry changes.
    for (const at of slotIndices) com.tm2(`btn_comAdd${at}`).setClick(() => this.openPicker(at));
  }

  /** Whether all slots are full. */
  get isCanUpStar(): boolean {
    // `every` is true for an empty array, so without the length check a selection without places
    // would count as full.
    return this.places.length > 0 && this.places.every(isFull);
  }

  get picked(): CmdMonsterVO[] {
    const { ModelHero } = DI.ModelMgr;
    // The fallback to an empty array makes `flatMap` drop an id that has no record.
    return this.places.flatMap(place => pickedFor(place).flatMap(id => ModelHero.getCmdHeroByUid(id) ?? []));
  }

  get mainStuff(): CmdMonsterStarMaterial[] {
    return this.places.filter(isMain).flatMap(materialOf);
  }

  get stuff(): CmdMonsterStarMaterial[] {
    return this.places.filter(place => !isMain(place)).flatMap(materialOf);
  }

  /** Clears the slots, then fills those with only one possible choice. */
  begin(entry: UpStarEntry | undefined): void {
    const { ModelHero } = DI.ModelMgr;
    // The store isn't tied to an entry, so old picks would otherwise appear in the new hero's
    // slots.
    ModelHero.clearTempMaterial();
    const hero = entry?.choosedMonUid && ModelHero.getCmdHeroByUid(entry.choosedMonUid);
    if (hero) {
      for (const [key, monsterUniqueId] of ModelHero.getHeroCanStarUp(hero).autoChooseUids) {
        if (monsterUniqueId.length) {
          // Key 0 is the main material and the others count from 1, while the index counts from 0
          // within each group. Keys 0, 1 and 2 thus give the indices 0, 0 and 1.
          ModelHero.saveTempMaterial({ index: Math.max(key - 1, 0), monsterUniqueId }, key);
        }
      }
    }
    this.show(entry);
  }

  show(entry = this.entry): void {
    const row = entry && starUpRow(raisedIn(entry));
    this.entry = entry;
    // Cut to the number of slot components, so that `isCanUpStar` can't wait for a place that has
    // no slot.
    this.places = row ? slotsOf(row).slice(0, slotIndices.length) : [];
    for (const at of slotIndices) this.showPlace(at, this.places[at]);
  }

  private showPlace(at: (typeof slotIndices)[number], place: StarUpSlot | undefined): void {
    const { com, entry } = this;
    const label = com.tm2(`lb_item${at}_name`);
    // A slot without a place hides all its parts; a row with two places leaves only slots 0 and 1
    // visible.
    for (const part of [`com_item${at}`, `com_itemB${at}`, `btn_comAdd${at}`, `lb_item${at}_name`]) {
      com.tm2(part).visible = !!place;
    }
    if (!place || !entry) return;
    const card = com.tm2(`com_item${at}.com`, ViewHeroItem);
    showNeededHero(card, place, pickedFor(place).length);
    // The name is shown below the slot instead.
    card.setSelectedPage('名字', '否');
    label.text = card.tm('lb_name').text;
    const { monsterRefId, choosedMonUid = 0 } = entry;
    card.grayed = !DI.ModelMgr.ModelHero.getChooseUpStarResHeros(
      isMain(place),
      place,
      choosedMonUid,
      indexOf(place),
      monsterRefId,
    ).length;
  }

  /** Marks slots that can be filled with available heroes. */
  showBadges(): void {
    for (const at of slotIndices) {
      const place = this.places[at];
      this.com.tm2(`com_item${at}`).setSelectedPage('红点', !!place && !isFull(place) && this.canFill(place));
    }
  }

  private canFill({ key }: StarUpSlot): boolean {
    const { ModelHero } = DI.ModelMgr;
    // The `!` holds because `places` is only filled together with an entry, and the caller has
    // checked the place.
    const hero = raisedIn(this.entry!);
    // Keys above 0 become an index from 0, so key 2 asks about index 1.
    const readiness = key
      ? ModelHero.getHeroCanStarUpStuff(hero, key - 1, true)
      : ModelHero.getHeroCanStarUpMainStuff(hero, true);
    return readiness.num > 0;
  }

  private openPicker(at: number): void {
    const { entry, places } = this;
    const need = places[at];
    if (!entry || !need) return;
    // Only opens the picker. The screen stores the result when `SELECT_UPSTAR_ITEMS` arrives.
    DI.CtrlMgr.CtrlHero.heroUpStarRes.load({
      key: isMain(need),
      need,
      id: entry.monsterRefId,
      index: indexOf(need),
      uid: entry.choosedMonUid ?? 0,
    });
  }
}

/**
 * Returns an array of none or one, so that callers can flatten it over several places.
 */
function materialOf({ key }: StarUpSlot): CmdMonsterStarMaterial[] {
  const material = DI.ModelMgr.ModelHero.getTempMaterial(key);
  return material ? [material] : [];
}

function pickedFor(place: StarUpSlot): readonly Int64[] {
  return materialOf(place).flatMap(({ monsterUniqueId }) => monsterUniqueId);
}

/**
 * Compares for equality, so more heroes than needed don't count as full either.
 */
function isFull(place: StarUpSlot): boolean {
  return pickedFor(place).length === place.number;
}
