/*
 * Lists the places for equipment, runes, books and weapons as data, and shows for a hero which of
 * them are locked. Each entry knows its child, its unlock condition and the window it opens, so
 * GearPlaces handles the lists with the same code. The constructor wires the taps, and show must
 * store a hero before one arrives. The lock is worked out anew for drawing and for a tap, from the
 * hero stored at that moment.
 */
import { DI } from '#app/controller/di';
import { NormalInfoType } from '#app/enum/help-text';
import type { CmdMonsterVO } from '#app/generated/messages';
import type { Component } from '#platform/ui/component';
import { equipmentTypes } from '../growth/gear-readiness';
import { bookStars, immortalStars, lockText, type Unlock, unlocks } from '../growth/unlocks';

/** A place of the screen where something that a hero wears belongs. */
interface GearPlace {
  /** The child that shows it, and the one in it that takes taps. */
  name: string;
  /**
   * If missing, the child itself takes the taps.
   */
  button?: string;
  unlock(): Unlock;
  open(hero: CmdMonsterVO): void;
}

const slots: readonly GearPlace[] = [
  ...equipmentTypes.map(type => ({
    name: `com_equip_${type}`,
    button: `btn_equip_${type}`,
    unlock: () => ({}),
    open: (hero: CmdMonsterVO) =>
      DI.CtrlMgr.CtrlEquip.EquipPutOnDown.load({ monsterUniqueId: hero, equipType: type }),
  })),
  ...[unlocks.leftRune, unlocks.rightRune].map((unlock, at) => ({
    name: `com_rune_${at + 1}`,
    button: `btn_rune_${at + 1}`,
    unlock,
    // The left rune has index 0 and is sent as 1, the right one as 2.
    open: ({ monsterUniqueId }: CmdMonsterVO) =>
      DI.CtrlMgr.CtrlRune.RunePutOnDown.load({ leftOrRight: at + 1, monsterUniqueId, type: 0 }),
  })),
];

const books: readonly GearPlace[] = [0, 1, 2].map(at => ({
  name: `war${at}`,
  // Reads the stars when called rather than while the module loads.
  unlock: () => ({ star: bookStars()[at] }),
  open: ({ monsterUniqueId, monsterRefId }) =>
    DI.CtrlMgr.CtrlHero.heroArtofwarGet.load([monsterUniqueId, at, monsterRefId]),
}));

/** From how many stars on he has a third place for books. */
const thirdBookStar = 12;

const weapons: readonly GearPlace[] = [0, 1, 2].map(at => ({
  name: `immportals_${at}`,
  unlock: () => ({ star: immortalStars()[at] }),
  open: ({ monsterUniqueId }) => DI.CtrlMgr.CtrlHero.openHeroImmortalsSelect(at + 1, monsterUniqueId),
}));

/** The places where a hero wears gear, books and immortal weapons, each with what opens it. */
export class GearPlaces {
  private hero!: CmdMonsterVO;

  constructor(private readonly com: Component) {
    for (const place of [...slots, ...books, ...weapons]) {
      const { name, button } = place;
      // Gives a path such as com_rune_1.btn_rune_1, or just war0 for a place without a button.
      com.tm2(button ? `${name}.${button}` : name).setClick(() => this.open(place));
    }
    const { CtrlNormal } = DI.CtrlMgr;
    com.tm('按钮_战法说明').setClick(() => CtrlNormal.showInfoDialog(NormalInfoType.zhanfashuoming));
    com.tm('按钮_神兵_说明').setClick(() => CtrlNormal.showInfoDialog(NormalInfoType.immortalsRule));
  }

  show(hero: CmdMonsterVO): void {
    this.hero = hero;
    this.com.setSelectedPage('战法位置', hero.star >= thirdBookStar ? '三' : '二');
    // Open slots get an empty label, while open places for books and weapons say that nothing is
    // equipped.
    for (const place of slots) this.showPlace(place, 'lb_lock', '');
    for (const place of [...books, ...weapons]) this.showPlace(place, 'lb_name', '未装备');
  }

  private showPlace({ name, unlock }: GearPlace, label: string, openText: string): void {
    const lock = lockText(this.hero, unlock());
    const place = this.com.tm2(name);
    // Page 0 is the locked one, page 1 the open one. What the hero wears plays no part.
    place.setSelectedIndex('状态', lock ? 0 : 1);
    place.tm(label).text = lock || openText;
  }

  private open({ unlock, open }: GearPlace): void {
    const lock = lockText(this.hero, unlock());
    if (lock) DI.showTip(lock);
    else open(this.hero);
  }
}
